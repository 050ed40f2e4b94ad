import type { ApiAnswer } from '@bank/api-answer';
import type { PayableCredit } from '@bank/credit/credit';
import type { Account } from '@bank/product/product';
import { type DeviceEvidence, EMPTY_AUTHORIZATION } from '@bank/save-operation';
import { CURRENCY } from '@shared/tables/currency.constants';
import type { SelectedQuota } from '../payable-quotas';

/** What the user has chosen. Values of later steps are missing. */
export interface ChosenPayment {
  readonly creditDetail?: ApiAnswer<PayableCredit>;
  readonly chargeAccount?: Account;
  readonly totalToPay?: number;
  readonly selectedQuotas: readonly SelectedQuota[];
}

interface CompletePayment extends Required<ChosenPayment> {
  readonly creditDetail: ApiAnswer<PayableCredit & { readonly amountCapital: number }>;
}

/**
 * False when a step is missing, for example when the confirmation was opened by its address, or when the bank has left
 * out the credit's capital, which is part of the signature.
 */
export const isComplete = (payment: ChosenPayment): payment is CompletePayment =>
  payment.creditDetail?.data.amountCapital != null &&
  !!payment.chargeAccount &&
  payment.totalToPay != null &&
  !!payment.selectedQuotas.length;

/**
 * The request for a credit payment. The sheet adds the password and the phone. Amounts and dates must not be changed:
 * the bank compares them with its own.
 */
export function buildSaveRequest({ creditDetail, chargeAccount, selectedQuotas, totalToPay }: CompletePayment) {
  const { amountCapital, creditBalance, creditNumber, creditProduct, creditSituation, nextCreditDate } =
    creditDetail.data;
  return {
    authorization: EMPTY_AUTHORIZATION,
    chargeCompany: { idCompany: chargeAccount.company.id },
    chargeProduct: { idProduct: chargeAccount.id },
    credentials: { keyboard: null, password: '' },
    detailQuotas: selectedQuotas,
    details: { amountCapital, creditBalance, creditNumber, creditProduct, creditSituation, nextCreditDate },
    transaction: { amount: totalToPay, currency: CURRENCY.pen.value },
  };
}
export type CreditPaymentRequest = ReturnType<typeof buildSaveRequest>;

export interface SentCreditPayment extends CreditPaymentRequest {
  readonly evidenceData: DeviceEvidence;
}

/** Identifies a payment by its credit, without the amount: a credit accepts only one payment at a time. */
export const operationOf = ({ details }: CreditPaymentRequest): string => `Crédito ${details.creditNumber}`;
