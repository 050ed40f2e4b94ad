import { inject, Injectable } from '@angular/core';
import { forkJoin, type Observable } from 'rxjs';
import type { ApiAnswer } from '@bank/api-answer';
import { GlobalHandleService } from '@session/errors/global-handle.service';
import { AlertType } from '@shared/texts/alert.types';
import { MESSAGE_TRANSFER } from '@shared/texts/message-transfer.constants';
import { AlertService } from '@ui/dialogs/alert.service';
import { LoadingService } from '@ui/dialogs/loading.service';
import type { Visit } from '@ui/page/visit';

/** Checks a transfer with the bank before the confirmation, and asks the user about a duplicate. */
@Injectable({ providedIn: 'root' })
export class TransferChecksService {
  private readonly alertService = inject(AlertService);
  private readonly globalHandle = inject(GlobalHandleService);
  private readonly loading = inject(LoadingService);

  /**
   * False if the bank refuses (the user gets a message), if the user cancels because of a recent equal transfer, or if
   * the page was left. The requests in `others` only have to succeed.
   */
  async mayGoOn(
    visit: Visit,
    duplicate: Observable<ApiAnswer<{ readonly duplicate: boolean }>>,
    ...others: readonly Observable<unknown>[]
  ): Promise<boolean> {
    try {
      const answers = await visit.ask(forkJoin([duplicate, ...others]));
      return answers !== undefined && (!answers[0].data.duplicate || (await this.wantsTwice()));
    } catch (failure) {
      void this.globalHandle.handleError(failure, true);
      return false;
    }
  }

  private async wantsTwice(): Promise<boolean> {
    const { role } = await this.alertService.dialogShow({
      ...MESSAGE_TRANSFER.duplicatedTransfer,
      type: AlertType.warning,
    });
    if (role !== 'primary') return false;
    await this.loading.show();
    return true;
  }
}
