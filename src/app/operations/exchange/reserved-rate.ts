import { inject, signal } from '@angular/core';
import { Router } from '@angular/router';
import { NavController } from '@ionic/angular/nav-controller';
import { type Observable, type Subscription } from 'rxjs';
import type { ApiAnswer, ApiFailure } from '@bank/api-answer';
import type { RateComparison } from '@bank/exchange/exchange-quote';
import { GlobalHandleService } from '@session/errors/global-handle.service';
import { RefusalService } from '@session/errors/refusal.service';
import { SessionEndService } from '@session/session-end.service';
import { escapeHtml } from '@shared/helpers/fill-text';
import { mainRoutesConst } from '@shared/routes/main-routes.constants';
import { EXCHANGE_RATE_VALIDITY_MINUTES, TIME_WITHOUT_RENEWING_RESERVE } from '@shared/tables/money-exchange.constants';
import { AlertType } from '@shared/texts/alert.types';
import { CODE_ERROR } from '@shared/texts/code-error.constants';
import { MESSAGE_EXCHANGE } from '@shared/texts/message-exchange.constants';
import { AlertService } from '@ui/dialogs/alert.service';
import { LoadingService } from '@ui/dialogs/loading.service';
import { OverlayService } from '@ui/dialogs/overlay.service';
import { rateDialog } from './rate-dialog';
import { type Arrived, RateHolderService } from './rate-holder.service';

/** The countdown shows 30 seconds down to 0, so it takes one second more. */
const ANSWER_WAIT_MS = (TIME_WITHOUT_RENEWING_RESERVE + 1) * 1000;
/** After a failure, the confirmation sheet first closes, and its page shows the error. */
const SHEET_CLOSES_MS = 500;
const OFFER_CLASS = 'rate-offer';

/** With these errors the company can't exchange money today. Trying again doesn't help. */
const NO_EXCHANGE_NOW: readonly (string | undefined)[] = [
  CODE_ERROR.errorCodeOperationsAllowedPerDay,
  CODE_ERROR.errorCurrencyExchangeInProgress,
];

/** A new rate for the same amount. */
export interface RateOffer<Quote> {
  readonly comparison: RateComparison['result'];
  readonly quote: Quote;
  readonly operation: 'VENTA' | 'COMPRA';
  readonly rate: string | number;
}

/** The rate that the bank has reserved after the first one expired. */
export type RenewedRate = Arrived<{ readonly rate: string | number }>;

/** Texts that depend on the flow. */
export interface RateWords {
  /** Second button of the dialog with a new rate. */
  readonly decline: string;
  /** First button of the dialog after the time has ended. */
  readonly back: string;
  /** Text of that dialog, if the flow has its own. */
  readonly timeOut?: string;
}

/**
 * The exchange rate that the bank reserves while the user confirms. It is the base for the service of each flow with
 * such a rate.
 *
 * The quote page reserves the first rate, which calls `begin`. The confirmation page shows `qno-progress-bar` with
 * `currentDate` and `durationTime`, and calls `onTimerEnded` at its end. After the first end, the user is offered the
 * current rate and has 30 seconds to answer. After the second end, or without an answer, the flow starts again with a
 * quote.
 *
 * Nothing may interrupt an operation that is being sent: pass the service as `flow` to the confirmation sheet, which
 * then switches `showAlerts` off. If the rate expires during the request, this is handled after a failure and ignored
 * after a success. Switch `showAlerts` on when the confirmation page is shown, and off while the page shows an error.
 */
export abstract class ReservedRate<Quote> {
  protected readonly globalHandle = inject(GlobalHandleService);
  protected readonly nav = inject(NavController);
  protected readonly alertService = inject(AlertService);
  private readonly loading = inject(LoadingService);
  private readonly overlays = inject(OverlayService);
  private readonly refusals = inject(RefusalService);
  private readonly router = inject(Router);
  private readonly holder = inject(RateHolderService);

  /** When the reserved rate arrived. */
  readonly currentDate = signal<Date | undefined>(undefined);
  readonly durationTime = EXCHANGE_RATE_VALIDITY_MINUTES;
  /** The user's signature is enough. Only then the bank reserves a rate. */
  readonly isSingleSignature = signal(true);

  private ends = 0;
  private canInterrupt = true;
  /** The rate expired during a request. The value is the `onScreen` of that end. */
  private putOff?: boolean;
  private pending?: Subscription;
  private answerWait?: ReturnType<typeof setTimeout>;

  /** Addresses of the pages on which dialogs may open. */
  protected abstract readonly pages: readonly string[];
  protected abstract readonly words: RateWords;
  /** Asks for the current rate of the same amount. */
  protected abstract quote(): Observable<Quote>;
  /** Compares the two rates. */
  protected abstract compare(quote: Quote): Observable<RateOffer<Quote>>;
  /** Replaces the old rate by the accepted one. */
  protected abstract take(quote: Quote): void;
  /** Reserves the current rate, which may already differ from the accepted one. */
  protected abstract reserve(): Observable<RenewedRate>;
  /** Deletes the rate and its amounts. */
  protected abstract dropQuote(): Promise<void>;
  /** Opens the quote page, or the first page of the flow. */
  protected abstract goBack(): Promise<unknown>;

  /** Whether the user's signature is still enough. With a new rate, the amount may be higher. */
  protected checkSignature?(offer: RateOffer<Quote>): Observable<boolean> | undefined;
  /** Called when others have to sign. The bank then reserves no rate. */
  protected othersMustSign?(): void;
  /** Called when the amount is too high for the company at the new rate. */
  protected exceedsLimits?(): void;

  constructor() {
    inject(SessionEndService).ended$.subscribe(() => this.stop());
  }

  /** False once the user has left the confirmation. A link may lead back there, but the bank has released the rate. */
  get isHeld(): boolean {
    return this.holder.isHeldFor(this.pages);
  }

  /** Whether the end of the rate may interrupt the user. Off while an operation is being sent. */
  get showAlerts(): boolean {
    return this.canInterrupt;
  }
  set showAlerts(allowed: boolean) {
    this.canInterrupt = allowed;
    if (allowed && this.putOff !== undefined) setTimeout(() => this.takeUp(), SHEET_CLOSES_MS);
  }

  /** Starts with a new quote of the user. It can be replaced once when it expires. */
  protected begin(arrivedAt: Date | undefined): void {
    this.ends = 0;
    this.putOff = undefined;
    this.currentDate.set(arrivedAt);
  }

  /** Deletes the rate and cancels its requests. Call it when a new operation begins. */
  clearVariables(): void {
    this.stop();
    this.begin(undefined);
    this.isSingleSignature.set(true);
  }

  /** Sends a reservation. Its rate is released when the user leaves `pages`. */
  protected hold<Reservation>(
    request: Observable<ApiAnswer<Reservation>>,
    companyId: string | undefined,
  ): Observable<Arrived<Reservation>> {
    return this.holder.reserve(request, { companyId, pages: this.pages });
  }

  /** For going back from the confirmation. It warns the user, because the next rate may be worse. */
  async leave(backLabel: string): Promise<void> {
    // If the rate expires now, a second dialog would lead the user back too.
    this.showAlerts = false;
    const { role } = await this.alertService.dialogShow({
      ...MESSAGE_EXCHANGE.moneyExchangePreferentialRateMayChange,
      type: AlertType.alert,
      buttonFirstLabel: backLabel,
    });
    if (role !== 'primary') {
      this.showAlerts = true;
      return;
    }
    await this.releaseAndReturn();
  }

  /** Goes back from the confirmation without a question. */
  async releaseAndReturn(): Promise<void> {
    await this.loading.show();
    this.stop();
    this.pending = this.holder.release().subscribe({
      next: () => void this.leaveReleased(),
      // If this fails, the rate expires by itself.
      error: (failure: ApiFailure) => void this.leaveReleased(failure),
    });
  }

  /** Back to the page where the user asks for another quote. */
  async removeStorageWhenReturningToTheQuote(): Promise<void> {
    await this.dropQuote();
    await this.goBack();
  }

  /** Asks whether the user also wants the rate that has replaced the accepted one. */
  async agrees(rate: string | number, decline: string = MESSAGE_EXCHANGE.exchangeRateValidity.buttonSecondLabel) {
    const { role } = await this.alertService.dialogShow({
      ...MESSAGE_EXCHANGE.exchangeRateValidity,
      type: AlertType.alert,
      message: `Nueva oferta vigente: <br><b>${escapeHtml(String(rate))}</b>`,
      buttonSecondLabel: decline,
    });
    return role === 'primary';
  }

  /** `onScreen` is false when the rate expired before the user came back to the app. */
  async onTimerEnded(onScreen = true): Promise<void> {
    if (!this.canInterrupt) {
      this.putOff = onScreen;
      return;
    }
    if (!this.isShown) return;
    await this.overlays.closeSheets();
    if (!onScreen) {
      await this.overlays.closeDialogs();
      await this.removeStorageWhenReturningToTheQuote();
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

  /** Shows why there is no rate. Answers whether the session continues, and whether trying again may help. */
  async tellRefusal(failure: ApiFailure): Promise<{ readonly goesOn: boolean; readonly mayTryAgain: boolean }> {
    const { errorCode, trackingId } = failure.error ?? {};
    if (!NO_EXCHANGE_NOW.includes(errorCode)) {
      return { goesOn: await this.globalHandle.handleError(failure, true), mayTryAgain: true };
    }
    if (errorCode === CODE_ERROR.errorCodeOperationsAllowedPerDay) {
      await this.alertService.dialogShow({ ...MESSAGE_EXCHANGE.errorCodeOperationsAllowedPerDay, trackingId });
    } else await this.refusals.tell(failure, { type: AlertType.alert });
    return { goesOn: true, mayTryAgain: false };
  }

  private async leaveReleased(failure?: ApiFailure): Promise<void> {
    await this.loading.dismiss();
    if (failure && !(await this.globalHandle.handleError(failure, true))) return;
    this.clearVariables();
    await this.removeStorageWhenReturningToTheQuote();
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
    if (role === 'secondary') return this.removeStorageWhenReturningToTheQuote();
    await this.loading.show();
    this.take(offer.quote);
    const signature = this.checkSignature?.(offer);
    if (!signature) return this.renew(offer);
    this.pending = signature.subscribe({
      next: (isEnough) => this.onSignature(isEnough, offer),
      error: (failure: ApiFailure) => void this.onSignatureFailure(failure),
    });
  }

  private onSignature(isEnough: boolean, offer: RateOffer<Quote>): void {
    this.isSingleSignature.set(isEnough);
    if (isEnough) return this.renew(offer);
    void this.loading.dismiss();
    this.othersMustSign?.();
  }

  private async onSignatureFailure(failure: ApiFailure): Promise<void> {
    const goesOn = await this.globalHandle.handleError(failure, true);
    if (goesOn && failure.error?.errorCode === CODE_ERROR.errorExceedsTransactionalLimits) this.exceedsLimits?.();
  }

  private renew({ rate: accepted }: RateOffer<Quote>): void {
    this.pending = this.reserve().subscribe({
      next: (held) => void this.show(held, accepted),
      error: (failure: ApiFailure) => void this.giveUp(failure),
    });
  }

  /** While the user was thinking about the offer, the dollar may have moved again. */
  private async show({ rate, arrivedAt }: RenewedRate, accepted: string | number): Promise<void> {
    this.currentDate.set(arrivedAt);
    await this.loading.dismiss();
    if (rate === accepted || !this.isShown) return;
    if (!(await this.agrees(rate, this.words.decline))) await this.releaseAndReturn();
  }

  private async giveUp(failure: ApiFailure): Promise<void> {
    const { goesOn } = await this.tellRefusal(failure);
    if (goesOn) await this.removeStorageWhenReturningToTheQuote();
  }

  private async endWait(): Promise<void> {
    await document.querySelector<HTMLIonAlertElement>(`ion-alert.${OFFER_CLASS}`)?.dismiss();
    await this.tellTimeOut();
  }

  private async tellTimeOut(): Promise<void> {
    if (!this.isShown) return;
    await this.loading.dismiss();
    const { back, timeOut = MESSAGE_EXCHANGE.moneyExchangeTimerOut.message } = this.words;
    const { role } = await this.alertService.dialogShow({
      ...MESSAGE_EXCHANGE.moneyExchangeTimerOut,
      type: AlertType.alert,
      message: timeOut,
      buttonFirstLabel: back,
    });
    if (role === 'primary') return this.removeStorageWhenReturningToTheQuote();
    await this.dropQuote();
    await this.nav.navigateRoot(mainRoutesConst.home.fullPath);
  }

  private stop(): void {
    this.pending?.unsubscribe();
    clearTimeout(this.answerWait);
  }
}
