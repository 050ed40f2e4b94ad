import { inject, signal } from '@angular/core';
import { NavController } from '@ionic/angular/nav-controller';
import { filter, finalize, forkJoin, map, type Observable, of, switchMap, tap } from 'rxjs';
import type { ApiAnswer } from '@bank/api-answer';
import type { OperationTracker, ReceiptImage } from '@bank/operation';
import { PhoneReviewService } from '@phone/phone-review.service';
import { DataService } from '@session/data.service';
import { GlobalHandleService } from '@session/errors/global-handle.service';
import { mainRoutesConst } from '@shared/routes/main-routes.constants';
import { LoadingService } from '@ui/dialogs/loading.service';
import { pageVisit } from '@ui/page/page-visit';
import { ReceiptPictureService } from './receipt-picture.service';

/**
 * How far a receipt is: "tracked" when the bank has told where the operation stands, "untracked" when it could not or was
 * not asked, "empty" when the flow's records are gone.
 */
export type ReceiptStage = 'loading' | 'tracked' | 'untracked' | 'empty';

interface ReceiptOptions<Saved> {
  /** `code` of the page's route. */
  readonly code: string;
  /** Reads what the flow has stored for its receipt, at every load: the next operation may end on the same page. */
  readonly read: () => Promise<Saved | null | undefined>;
  /** Asks the bank where the operation stands. */
  readonly track?: (saved: Saved) => Observable<ApiAnswer<OperationTracker>>;
  /** "Ver más" also renews the state that is shown. Elsewhere that one stays as it was loaded. */
  readonly renewsState?: boolean;
  /** Asks for a review of the app after each load. */
  readonly asksReview?: boolean;
  /** The phone's back button leads home. Without this it does nothing. */
  readonly backHome?: boolean;
}

interface DetailSheet<Saved, Detail> {
  /** Keeps what the sheet reads; the tracker is null when the bank has none. */
  readonly keep: (detail: Detail, tracker: OperationTracker | null) => unknown;
  readonly open: (saved: Saved, detail: Detail) => unknown;
}

interface ReceiptPicture {
  readonly request: Observable<ApiAnswer<ReceiptImage>>;
  /** Of the file, without its ending. */
  readonly name: string | number;
}

/**
 * What all receipts do: load each time they are shown, follow the operation's state, open its detail, share its picture.
 * A page makes one in a field and hands it to `qno-receipt`, which draws it:
 *
 *     protected readonly receipt = new Receipt({
 *       code: mainRoutesConst.operation.payConstancy.data.code,
 *       read: () => this.readPayment(),
 *       track: (payment) => this.transferService.trackerDetail(requestOf(payment)),
 *     });
 *
 * An answer counts only for the load that asked for it, and no longer once the page is left. Flows open their receipt
 * with `ReceiptOpenerService`.
 */
export class Receipt<Saved> {
  private readonly review = inject(PhoneReviewService);
  private readonly pictures = inject(ReceiptPictureService);
  private readonly dataService = inject(DataService);
  private readonly globalHandle = inject(GlobalHandleService);
  private readonly loading = inject(LoadingService);
  private readonly nav = inject(NavController);
  private readonly visit = pageVisit({
    enter: () => this.load(),
    back: () => this.options.backHome && this.nav.navigateRoot(mainRoutesConst.home.fullPath),
  });

  readonly saved = signal<Saved | undefined>(undefined);
  readonly stage = signal<ReceiptStage>('loading');
  /** One of `OPERATION_STATUS`, or whatever else the bank has told. */
  readonly state = signal<string | undefined>(undefined);

  constructor(private readonly options: ReceiptOptions<Saved>) {}

  /** "Ver más": asks for the detail and for the newest state together, then opens the sheet. */
  async openDetail<Detail>(
    ask: (saved: Saved) => Observable<ApiAnswer<Detail>>,
    { keep, open }: DetailSheet<Saved, Detail>,
  ): Promise<void> {
    const saved = this.saved();
    if (!saved) return;
    await this.loading.show();
    forkJoin([ask(saved), this.track(saved)])
      .pipe(
        this.visit.whileShown(),
        switchMap(async ([{ data }, tracker]) => {
          this.stage.set(tracker ? 'tracked' : 'untracked');
          if (this.options.renewsState) this.state.set(tracker?.step3?.status);
          await keep(data, tracker);
          if (this.visit.isShown) await open(saved, data);
        }),
        finalize(() => void this.loading.dismiss()),
      )
      .subscribe({ error: (failure: unknown) => void this.globalHandle.handleError(failure, true) });
  }

  /** "Compartir constancia": hands the bank's picture to the phone's other apps. */
  async share(pictureOf: (saved: Saved) => ReceiptPicture): Promise<void> {
    const saved = this.saved();
    if (!saved) return;
    const { request, name } = pictureOf(saved);
    await this.pictures.share(request.pipe(this.visit.whileShown()), name);
  }

  /** The router's guard says the code each time it opens the page: before the page is there to hear it. */
  private load(): void {
    this.dataService
      .ngInitSub()
      .pipe(
        filter((code) => code === this.options.code),
        tap(() => this.clear()),
        switchMap(() => this.options.read()),
        tap((saved) => this.saved.set(saved ?? undefined)),
        switchMap((saved) => (saved ? this.track(saved) : of(undefined))),
        this.visit.whileShown(),
      )
      .subscribe((tracker) => {
        if (tracker === undefined) return this.stage.set('empty');
        this.stage.set(tracker ? 'tracked' : 'untracked');
        this.state.set(tracker?.step3?.status);
        if (this.options.asksReview) void this.review.request();
      });
  }

  private clear(): void {
    this.saved.set(undefined);
    this.state.set(undefined);
    this.stage.set('loading');
  }

  /** Null where the bank has no track of the operation. */
  private track(saved: Saved): Observable<OperationTracker | null> {
    const { track } = this.options;
    return track ? track(saved).pipe(map(({ trackingId, data }) => (trackingId ? data : null))) : of(null);
  }
}
