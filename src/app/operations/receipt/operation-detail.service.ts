import { inject, Injectable } from '@angular/core';
import { finalize, forkJoin, type Observable, switchMap } from 'rxjs';
import type { ApiAnswer } from '@bank/api-answer';
import type { OperationTracker } from '@bank/operation';
import { GlobalHandleService } from '@session/errors/global-handle.service';
import { LoadingService } from '@ui/dialogs/loading.service';
import type { Visit } from '@ui/page/visit';

interface DetailRequests<Detail> {
  readonly detail: Observable<ApiAnswer<Detail>>;
  readonly tracker: Observable<ApiAnswer<OperationTracker>>;
}

/** Null when the bank doesn't know the state of the operation. */
export const trackerOf = ({ trackingId, data }: ApiAnswer<OperationTracker>): OperationTracker | null =>
  trackingId ? data : null;

/** Loads the details of a sent operation for receipts and histories. */
@Injectable({ providedIn: 'root' })
export class OperationDetailService {
  private readonly globalHandle = inject(GlobalHandleService);
  private readonly loading = inject(LoadingService);

  /**
   * Asks for the detail and the newest state, then calls `open`. The loading overlay also catches further taps. An
   * answer without a detail counts as a failure.
   */
  async load<Detail>(
    visit: Visit,
    { detail, tracker }: DetailRequests<Detail>,
    open: (detail: Detail, tracker: OperationTracker | null) => unknown,
  ): Promise<void> {
    await this.loading.show();
    forkJoin([detail, tracker])
      .pipe(
        visit.whileShown(),
        switchMap(async ([{ data }, state]) => (data ? open(data, trackerOf(state)) : this.fail({}))),
        finalize(() => void this.loading.dismiss()),
      )
      .subscribe({ error: (failure: unknown) => void this.fail(failure) });
  }

  /** For an operation in a history. One whose number the bank has left out can't be asked for, and the user is told. */
  async loadListed<Detail>(
    visit: Visit,
    number: string | undefined,
    requestsFor: (number: string) => DetailRequests<Detail>,
    open: (detail: Detail, tracker: OperationTracker | null) => unknown,
  ): Promise<void> {
    await (number ? this.load(visit, requestsFor(number), open) : this.fail({}));
  }

  private async fail(failure: unknown): Promise<void> {
    await this.globalHandle.handleError(failure, true);
  }
}
