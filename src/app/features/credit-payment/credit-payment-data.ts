import { Injectable } from '@angular/core';
import type { ApiAnswer } from '@bank/api-answer';
import type { CreditList, PayableCredit, SavedCreditPayment } from '@bank/credit/credit';
import type { Account } from '@bank/product/product';
import { CREDIT_PAYMENT_DATA } from '@phone/storage/flow-keys.constants';
import { FlowData } from '@session/flow-data';
import type { ChosenPayment, SentCreditPayment } from './confirmation/credit-payment-request';
import type { SelectedQuota } from './payable-quotas';

interface CreditPayment {
  /** The credits that the company can pay. */
  readonly inquiryResponse: ApiAnswer<CreditList>;
  readonly creditDetail: ApiAnswer<PayableCredit>;
  readonly selectedQuotas: readonly SelectedQuota[];
  readonly chargeAccount: Account;
  readonly totalToPay: number;
  readonly saveRequest: SentCreditPayment;
  /** Missing when the bank has refused the payment. */
  readonly saveResponse: ApiAnswer<SavedCreditPayment>;
}

/** What the pages of a credit payment share. */
@Injectable({ providedIn: 'root' })
export class CreditPaymentData extends FlowData<CreditPayment> {
  protected readonly keys = CREDIT_PAYMENT_DATA;

  /** For the confirmation and the receipt. */
  async chosen(): Promise<ChosenPayment> {
    const payment = await this.read('creditDetail', 'chargeAccount', 'totalToPay', 'selectedQuotas');
    return { ...payment, selectedQuotas: payment.selectedQuotas ?? [] };
  }

  /** Keeps the list of credits. */
  forgetPayment(): Promise<void> {
    return this.forget('creditDetail', 'selectedQuotas', 'chargeAccount', 'totalToPay', 'saveRequest', 'saveResponse');
  }
}
