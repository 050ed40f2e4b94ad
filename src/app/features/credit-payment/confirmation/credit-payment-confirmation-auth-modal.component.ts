/*
 * Sends a credit payment once the user has approved it with the password, and gives the outcome to
 * the page that opened the sheet. `save` joins the request from the input with the approval,
 * stores what was sent together with the bank's answer, and reports the try to telemetry. The
 * answer then goes on through the sheet's base class, and the result holds just success or the
 * refusal.
 */
import { Component, inject, input } from '@angular/core';
import { catchError, concatMap } from 'rxjs';
import type { ApiAnswer, ApiFailure, ApiRefusal } from '@bank/api-answer';
import type { SavedCreditPayment } from '@bank/credit/credit';
import { CreditPaymentService } from '@bank/credit/credit-payment.service';
import type { Amount } from '@bank/operation';
import { ConfirmFormComponent } from '@operations/confirm-sheet/confirm-form.component';
import { type Approval, ConfirmSheet } from '@operations/confirm-sheet/confirm-sheet';
import { TelemetryProviderUsecase } from '@phone/monitoring/telemetry-provider.usecase';
import { CODE_INVALID_PASSWORD_CORE } from '@shared/texts/code-error.constants';
import { CreditPaymentData } from '../credit-payment-data';
import { PaymentChecksService } from '../payment-checks.service';
import { type CreditPaymentRequest, operationOf, type SentCreditPayment } from './credit-payment-request';

export interface CreditPaymentResult {
  readonly success: boolean;
  /**
   * Set by `refused` alone; a successful result has none.
   */
  readonly refusal?: ApiRefusal;
}

/** Confirms a credit payment. It needs only the web password. */
@Component({
  selector: 'qno-credit-payment-confirmation-auth-modal',
  imports: [ConfirmFormComponent],
  template: '<qno-confirm-form [sheet]="this" />',
})
export class CreditPaymentConfirmationAuthModalComponent extends ConfirmSheet<SavedCreditPayment, CreditPaymentResult> {
  private readonly credits = inject(CreditPaymentService);
  private readonly checks = inject(PaymentChecksService);
  private readonly data = inject(CreditPaymentData);
  private readonly telemetry = inject(TelemetryProviderUsecase);

  readonly request = input.required<CreditPaymentRequest>();
  protected override readonly needsMonitor = false;

  override needsToken(): boolean {
    return false;
  }

  protected override payment(): Amount {
    return this.request().transaction;
  }

  /**
   * The confirmation page looks up unknown outcomes by the same `operationOf` text, so both must
   * go on using that function.
   */
  protected override operation(): string {
    return operationOf(this.request());
  }

  protected override save({ password, device }: Approval) {
    const request = { ...this.request(), credentials: { keyboard: null, password }, evidenceData: device };
    // Stored after every try, also when the sheet is already closed.
    return this.credits.creditPaymentSaveHmac(request).pipe(
      this.checks.holdCredit(request.details.creditNumber),
      catchError(async (failure: ApiFailure) => {
        // A failed try is stored with `null`, which also replaces the answer of an earlier try.
        await this.keep(request, null);
        this.reportFailure(failure.error);
        // Without this the handler's `undefined` would go on as a value, and the next step would
        // treat the failure as an answer.
        throw failure;
      }),
      concatMap(async (answer) => {
        // This step comes after `catchError`, so an error while storing a good answer isn't
        // recorded as a failed payment. The sheet receives the answer once it is stored.
        await this.keep(request, answer);
        this.report({ trackingId: answer.trackingId, success: true });
        return answer;
      }),
    );
  }

  protected override async saved(): Promise<CreditPaymentResult> {
    // The bank's answer isn't passed on here, because `save` has already stored it.
    return { success: true };
  }

  protected override refused(refusal: ApiRefusal): CreditPaymentResult {
    return { success: false, refusal };
  }

  /** Without the password. */
  private async keep(request: SentCreditPayment, saveResponse: ApiAnswer<SavedCreditPayment> | null): Promise<void> {
    const saveRequest = { ...request, credentials: this.request().credentials };
    await this.data.keep({ saveRequest, saveResponse });
  }

  private reportFailure(refusal?: ApiRefusal | null): void {
    // A wrong password sends no event. A failure without a refusal still does, with the code and
    // tracking id undefined.
    if (refusal?.errorCode === CODE_INVALID_PASSWORD_CORE) return;
    this.report({ error: refusal?.errorCode, trackingId: refusal?.trackingId, success: false });
  }

  private report(attributes: object): void {
    this.telemetry.sendBizEvent('TransactionalZOV', { eventName: 'CREDITS_PAYMENT', attributes });
  }
}
