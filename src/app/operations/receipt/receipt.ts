import { inject, signal } from '@angular/core';
import { NavController } from '@ionic/angular/nav-controller';
import { filter, map, type Observable, of, switchMap, tap } from 'rxjs';
import type { ApiAnswer } from '@bank/api-answer';
import type { OperationTracker, ReceiptImage } from '@bank/operation';
import { PhoneReviewService } from '@phone/phone-review.service';
import { DataService } from '@session/data.service';
import { mainRoutesConst } from '@shared/routes/main-routes.constants';
import { pageVisit } from '@ui/page/page-visit';
import { OperationDetailService, trackerOf } from './operation-detail.service';
import { ReceiptPictureService } from './receipt-picture.service';

/**
 * State of a receipt: "tracked" when the bank has given the state of the operation, "untracked" when it hasn't, "empty"
 * when the flow's data is missing.
 */
export type ReceiptStage = 'loading' | 'tracked' | 'untracked' | 'empty';

interface ReceiptOptions<Saved> {
  /** `code` of the page's route. */
  readonly code: string;
  /**
   * Reads the data that the flow has stored for its receipt. Called at each load, because it may be a new operation.
   */
  readonly read: () => Promise<Saved | null | undefined>;
  /** Address where the flow begins. The page leads there when there is nothing to show. */
  readonly start: string;
  /** Asks the bank for the state of the operation. */
  readonly track?: (saved: Saved) => Observable<ApiAnswer<OperationTracker>>;
  /** Whether "Ver más" also updates the shown state. */
  readonly renewsState?: boolean;
  /** Whether the user is asked for a review of the app. */
  readonly asksReview?: boolean;
  /** Whether the phone's back button opens the home. Otherwise it does nothing. */
  readonly backHome?: boolean;
}

interface ReceiptPicture {
  /** Missing when something that it needs isn't known. The user then reads that it failed. */
  readonly request: Observable<ApiAnswer<ReceiptImage>> | undefined;
  /** File name without its extension. */
  readonly name: string | number;
}

/**
 * Loads a receipt each time that it is shown, with the state of the operation. It also opens the detail and shares the
 * picture. A page creates one in a field and passes it to `qno-receipt`:
 *
 *     protected readonly receipt = new Receipt({
 *       code: mainRoutesConst.operation.payConstancy.data.code,
 *       read: () => this.readPayment(),
 *       track: (payment) => this.transferService.trackerDetail(requestOf(payment)),
 *       start: payServiceRoutesConst.payServiceTypes.fullPath,
 *     });
 *
 * A late answer of an earlier load is ignored, and so is an answer after the page was left. Flows open their receipt
 * with `ReceiptOpenerService`.
 */
export class Receipt<Saved> {
  private readonly review = inject(PhoneReviewService);
  private readonly pictures = inject(ReceiptPictureService);
  private readonly dataService = inject(DataService);
  private readonly details = inject(OperationDetailService);
  private readonly nav = inject(NavController);
  private readonly visit = pageVisit({
    enter: () => this.load(),
    back: () => this.options.backHome && this.nav.navigateRoot(mainRoutesConst.home.fullPath),
  });

  readonly saved = signal<Saved | undefined>(undefined);
  readonly stage = signal<ReceiptStage>('loading');
  /** One of `OPERATION_STATUS`, or another state of the bank. */
  readonly state = signal<string | undefined>(undefined);

  constructor(private readonly options: ReceiptOptions<Saved>) {}

  /** For "Ver más": loads the detail and the newest state, then opens the sheet. */
  async openDetail<Detail>(
    ask: (saved: Saved) => Observable<ApiAnswer<Detail>>,
    open: (saved: Saved, detail: Detail, tracker: OperationTracker | null) => unknown,
  ): Promise<void> {
    const saved = this.saved();
    const tracker = saved && this.options.track?.(saved);
    if (!tracker) return;
    await this.details.load(this.visit, { detail: ask(saved), tracker }, (detail, newest) => {
      this.stage.set(newest ? 'tracked' : 'untracked');
      // Without a first state, the receipt would lose its heading and amount.
      if (this.options.renewsState || !this.state()) this.state.set(newest?.step3?.status);
      return open(saved, detail, newest);
    });
  }

  /** For "Compartir constancia": shares the bank's picture. */
  async share(pictureOf: (saved: Saved) => ReceiptPicture): Promise<void> {
    const saved = this.saved();
    const picture = saved && pictureOf(saved);
    await this.pictures.share(picture?.request, picture?.name);
  }

  /**
   * The route's guard publishes the page's code each time that it opens. The value is kept, so the page gets it later.
   */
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
        if (tracker === undefined) return this.showNothing();
        this.stage.set(tracker ? 'tracked' : 'untracked');
        this.state.set(tracker?.step3?.status);
        if (this.options.asksReview) void this.review.request();
      });
  }

  private showNothing(): void {
    this.stage.set('empty');
    void this.nav.navigateRoot(this.options.start);
  }

  private clear(): void {
    this.saved.set(undefined);
    this.state.set(undefined);
    this.stage.set('loading');
  }

  /** Null when the bank doesn't know the state. */
  private track(saved: Saved): Observable<OperationTracker | null> {
    const { track } = this.options;
    return track ? track(saved).pipe(map(trackerOf)) : of(null);
  }
}
