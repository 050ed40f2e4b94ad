import { inject, signal } from '@angular/core';
import { Router } from '@angular/router';
import { NavController } from '@ionic/angular/nav-controller';
import { type Observable, type Subscription } from 'rxjs';
import type { ApiFailure } from '@bank/api-answer';
import type { RateComparison } from '@bank/exchange/exchange-quote';
import { MoneyExchangeService } from '@bank/exchange/money-exchange.service';
import { GlobalHandleService } from '@session/errors/global-handle.service';
import { SessionEndService } from '@session/session-end.service';
import type { DateValue } from '@shared/helpers/date.helper';
import { mainRoutesConst } from '@shared/routes/main-routes.constants';
import { EXCHANGE_RATE_VALIDITY_MINUTES, TIME_WITHOUT_RENEWING_RESERVE } from '@shared/tables/money-exchange.constants';
import { AlertType, type MessageEntry } from '@shared/texts/alert.types';
import { CODE_ERROR } from '@shared/texts/code-error.constants';
import { MESSAGE_EXCHANGE } from '@shared/texts/message-exchange.constants';
import { AlertService } from '@ui/dialogs/alert.service';
import { LoadingService } from '@ui/dialogs/loading.service';
import { OverlayService } from '@ui/dialogs/overlay.service';
import { rateDialog } from './rate-dialog';

/** The bank's 30 seconds are counted down to 0; the second after that ends the wait. */
const ANSWER_WAIT_MS = (TIME_WITHOUT_RENEWING_RESERVE + 1) * 1000;
/** After a failed save the sheet hands the failure to its page, which tells it before anything else happens. */
const SHEET_CLOSES_MS = 500;
const OFFER_CLASS = 'rate-offer';

/** Why the bank lets a company exchange nothing for now; no other try of today helps. */
const NO_EXCHANGE_NOW: readonly (string | undefined)[] = [
  CODE_ERROR.errorCodeOperationsAllowedPerDay,
  CODE_ERROR.errorCurrencyExchangeInProgress,
];

/** A new rate for the same money, seen by the customer. */
export interface RateOffer<Quote> {
  readonly comparison: RateComparison['result'];
  readonly quote: Quote;
  readonly operation: 'VENTA' | 'COMPRA';
  readonly rate: string | number;
}

/** Words in which the flows differ. */
export interface RateWords {
  /** Second button of an offer. */
  readonly decline: string;
  /** First button once the time is over. */
  readonly back: string;
  /** Text of that dialog, where the flow has one of its own. */
  readonly timeOut?: string;
}

/**
 * The exchange rate that the bank holds for a company while the user confirms, for every flow that has one. A flow's
 * service extends this class and says what it does in its own way.
 *
 * The page that quotes has the first rate reserved, which calls `begin`. The confirmation shows `qno-progress-bar` with `currentDate`
 * and `durationTime` and hands its end to `onTimerEnded`. At the first end the user is offered the rate of now and has
 * 30 seconds to answer; after the second, or without an answer, the flow has to quote again.
 *
 * Money may be on its way while an operation is saved, so nothing interrupts that: give the service to the confirmation
 * sheet as its `flow`, which switches `showAlerts`. An end that comes meanwhile is taken up when the save fails, and
 * forgotten when it succeeds. Switch `showAlerts` on when the confirmation is shown, and off while the page tells a
 * failure.
 */
export abstract class ReservedRate<Quote> {
  protected readonly globalHandle = inject(GlobalHandleService);
  protected readonly nav = inject(NavController);
  private readonly alertService = inject(AlertService);
  private readonly loading = inject(LoadingService);
  private readonly overlays = inject(OverlayService);
  private readonly router = inject(Router);
  private readonly moneyExchange = inject(MoneyExchangeService);

  /** When the bank began to hold the rate. */
  readonly currentDate = signal<DateValue>(undefined);
  readonly durationTime = EXCHANGE_RATE_VALIDITY_MINUTES;
  /** The user's signature is enough. Only then does the bank hold a rate. */
  readonly isSingleSignature = signal(true);

  private ends = 0;
  private canInterrupt = true;
  /** An end that came during a save: whether it came on screen. */
  private putOff?: boolean;
  private pending?: Subscription;
  private answerWait?: ReturnType<typeof setTimeout>;

  /** Addresses on which the user may be asked. */
  protected abstract readonly pages: readonly string[];
  protected abstract readonly words: RateWords;
  /** The company that exchanges money: the bank holds one rate for each. */
  protected abstract get companyId(): string;
  /** The rate of now for the same money. */
  protected abstract quote(): Observable<Quote>;
  /** The bank compares the two rates, or the app does. */
  protected abstract compare(quote: Quote): Observable<RateOffer<Quote>>;
  /** Puts an accepted rate in the place of the old one. */
  protected abstract take(quote: Quote): void;
  /** Has the bank hold the rate that was taken. Answers when that began. */
  protected abstract reserve(): Observable<DateValue>;
  /** Drops the rate and its amounts: the user quotes again, or gives up. */
  protected abstract dropQuote(): Promise<void>;
  /** Opens the page on which this flow quotes, or begins. */
  protected abstract goBack(): Promise<unknown>;

  /** Whether the user's signature is still enough, where a new rate can charge more. */
  protected checkSignature?(offer: RateOffer<Quote>): Observable<boolean> | undefined;
  /** It no longer is: the bank holds no rate, others have to sign. */
  protected othersMustSign?(): void;
  /** At the new rate the amount is more than the company may send. */
  protected exceedsLimits?(): void;

  constructor() {
    inject(SessionEndService).ended$.subscribe(() => this.stop());
  }

  /** Whether the end of the rate may interrupt the user: off while an operation is being saved. */
  get showAlerts(): boolean {
    return this.canInterrupt;
  }
  set showAlerts(allowed: boolean) {
    this.canInterrupt = allowed;
    if (allowed && this.putOff !== undefined) setTimeout(() => this.takeUp(), SHEET_CLOSES_MS);
  }

  /** A rate that the user asked for, not one that followed another: it may run out and be renewed once. */
  protected begin(reservedAt: DateValue): void {
    this.ends = 0;
    this.putOff = undefined;
    this.currentDate.set(reservedAt);
  }

  /** Forgets the rate and whatever is under way with it: wherever an operation begins. */
  clearVariables(): void {
    this.stop();
    this.begin(undefined);
    this.isSingleSignature.set(true);
  }

  /** Lets another user of the company exchange money. */
  release(): Observable<unknown> {
    return this.moneyExchange.unlockReserve({ companyId: this.companyId });
  }

  /** The way back from a confirmation: the user is warned, since another rate may be a worse one. */
  async leave(backLabel: string): Promise<void> {
    const { role } = await this.alertService.dialogShow({
      ...MESSAGE_EXCHANGE.moneyExchangePreferentialRateMayChange,
      type: AlertType.alert,
      buttonFirstLabel: backLabel,
    });
    if (role !== 'primary') return;
    await this.loading.show();
    this.stop();
    this.pending = this.release().subscribe({
      next: () => void this.leaveReleased(),
      // The bank lets go of the rate by itself, a little later.
      error: (failure: ApiFailure) => void this.leaveReleased(failure),
    });
  }

  /** `onScreen` is false when the user came back to the app and found the rate over. */
  async onTimerEnded(onScreen = true): Promise<void> {
    if (!this.canInterrupt) {
      this.putOff = onScreen;
      return;
    }
    if (!this.isShown) return;
    await this.overlays.closeSheets();
    if (!onScreen) {
      await this.overlays.closeDialogs();
      await this.returnToQuote();
    } else if (++this.ends > 1) {
      await this.tellTimeOut();
    } else {
      await this.loading.show();
      this.pending = this.quote().subscribe({
        next: (quote) => this.judge(quote),
        error: (failure: ApiFailure) => void this.giveUp(failure),
      });
    }
  }

  /** Tells why the bank holds no rate. Answers whether the session goes on, and whether another try may help. */
  async tellRefusal(failure: ApiFailure): Promise<{ readonly goesOn: boolean; readonly mayTryAgain: boolean }> {
    const { errorCode, shortMessage, message } = failure.error ?? {};
    if (!NO_EXCHANGE_NOW.includes(errorCode)) {
      return { goesOn: await this.globalHandle.handleError(failure, true), mayTryAgain: true };
    }
    const dialog: MessageEntry =
      errorCode === CODE_ERROR.errorCodeOperationsAllowedPerDay
        ? MESSAGE_EXCHANGE.errorCodeOperationsAllowedPerDay
        : { type: AlertType.alert, title: shortMessage, message };
    await this.alertService.dialogShow(dialog);
    return { goesOn: true, mayTryAgain: false };
  }

  private async leaveReleased(failure?: ApiFailure): Promise<void> {
    await this.loading.dismiss();
    if (failure && !(await this.globalHandle.handleError(failure, true))) return;
    this.clearVariables();
    await this.returnToQuote();
  }

  private get isShown(): boolean {
    return this.pages.includes(this.router.url);
  }

  private takeUp(): void {
    if (!this.canInterrupt || this.putOff === undefined) return;
    const onScreen = this.putOff;
    this.putOff = undefined;
    void this.onTimerEnded(onScreen);
  }

  private judge(quote: Quote): void {
    this.pending = this.compare(quote).subscribe({
      next: (offer) => void this.offer(offer),
      error: (failure: ApiFailure) => void this.globalHandle.handleError(failure, true),
    });
  }

  private async offer(offer: RateOffer<Quote>): Promise<void> {
    await this.loading.dismiss();
    if (!this.isShown) return;
    this.answerWait = setTimeout(() => void this.endWait(), ANSWER_WAIT_MS);
    const { role } = await this.alertService.dialogShow({
      ...rateDialog(offer.comparison, offer, this.words.decline),
      css: OFFER_CLASS,
    });
    clearTimeout(this.answerWait);
    if (role === 'secondary') return this.returnToQuote();
    await this.loading.show();
    this.take(offer.quote);
    const signature = this.checkSignature?.(offer);
    if (!signature) return this.renew();
    this.pending = signature.subscribe({
      next: (isEnough) => this.onSignature(isEnough),
      error: (failure: ApiFailure) => void this.onSignatureFailure(failure),
    });
  }

  private onSignature(isEnough: boolean): void {
    this.isSingleSignature.set(isEnough);
    if (isEnough) return this.renew();
    void this.loading.dismiss();
    this.othersMustSign?.();
  }

  private async onSignatureFailure(failure: ApiFailure): Promise<void> {
    const goesOn = await this.globalHandle.handleError(failure, true);
    if (goesOn && failure.error?.errorCode === CODE_ERROR.errorExceedsTransactionalLimits) this.exceedsLimits?.();
  }

  private renew(): void {
    this.pending = this.reserve().subscribe({
      next: (reservedAt) => {
        this.currentDate.set(reservedAt);
        void this.loading.dismiss();
      },
      error: (failure: ApiFailure) => void this.giveUp(failure),
    });
  }

  private async giveUp(failure: ApiFailure): Promise<void> {
    const { goesOn } = await this.tellRefusal(failure);
    if (goesOn) await this.returnToQuote();
  }

  private async endWait(): Promise<void> {
    await document.querySelector<HTMLIonAlertElement>(`ion-alert.${OFFER_CLASS}`)?.dismiss();
    await this.tellTimeOut();
  }

  private async tellTimeOut(): Promise<void> {
    await this.loading.dismiss();
    if (!this.isShown) return;
    const { back, timeOut = MESSAGE_EXCHANGE.moneyExchangeTimerOut.message } = this.words;
    const { role } = await this.alertService.dialogShow({
      ...MESSAGE_EXCHANGE.moneyExchangeTimerOut,
      type: AlertType.alert,
      message: timeOut,
      buttonFirstLabel: back,
    });
    if (role === 'primary') return this.returnToQuote();
    await this.dropQuote();
    await this.nav.navigateRoot(mainRoutesConst.home.fullPath);
  }

  private async returnToQuote(): Promise<void> {
    await this.dropQuote();
    await this.goBack();
  }

  private stop(): void {
    this.pending?.unsubscribe();
    clearTimeout(this.answerWait);
  }
}
