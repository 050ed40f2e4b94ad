import { type DeviceEvidence, EMPTY_AUTHORIZATION } from '@bank/save-operation';
import { CURRENCY } from '@shared/tables/currency.constants';
import type { StoredPayment } from '../stored-payment.service';

/** What the sheet adds to a payment: the password, and the phone that it was typed on. */
interface Confirmed {
  readonly password: string;
  readonly device: DeviceEvidence;
}

/**
 * The payment as the bank takes it. Amounts and dates stay as they came: the bank compares them, and they are signed.
 */
export function creditPaymentRequest(payment: CompletePayment, { password, device }: Confirmed) {
  const { creditDetail, chargeAccount, selectedQuotas, totalToPay } = payment;
  const { amountCapital, creditBalance, creditNumber, creditProduct, creditSituation, nextCreditDate } =
    creditDetail.data;
  return {
    authorization: EMPTY_AUTHORIZATION,
    chargeCompany: { idCompany: chargeAccount.company.id },
    chargeProduct: { idProduct: chargeAccount.id },
    credentials: { keyboard: null, password },
    detailQuotas: selectedQuotas,
    details: { amountCapital, creditBalance, creditNumber, creditProduct, creditSituation, nextCreditDate },
    transaction: { amount: totalToPay, currency: CURRENCY.pen.value },
    evidenceData: device,
  };
}
export type CreditPaymentRequest = ReturnType<typeof creditPaymentRequest>;

/**
 * A credit takes one payment at a time, whatever its amount: while the end of one is unknown, none follows before the bank
 * has been asked.
 */
export const operationOf = ({ creditDetail }: CompletePayment): string => `Crédito ${creditDetail.data.creditNumber}`;

export type CompletePayment = StoredPayment & {
  readonly creditDetail: NonNullable<StoredPayment['creditDetail']>;
  readonly chargeAccount: NonNullable<StoredPayment['chargeAccount']>;
};

/** A payment lacks something when its confirmation is opened out of turn. */
export const isComplete = (payment: StoredPayment): payment is CompletePayment =>
  Boolean(payment.creditDetail && payment.chargeAccount && payment.selectedQuotas.length);
