import type { ShownAmount } from '@bank/operation';

/** Data of a tax form. */
export interface SunatDebt {
  readonly amount: number;
  readonly currency: string;
  readonly companyName?: string;
  readonly identityDocument: { readonly documentType?: string; readonly numberDocument?: string };
}

/** One line of the history of tax payments. */
export interface SunatOperation extends ShownAmount {
  readonly requestNumber?: string;
  /** "YYYY-MM-DD HH:mm:ss" */
  readonly requestDate?: string;
}

/** Data for the receipt of a tax payment. */
export interface SunatPaymentDetail {
  /** SUNAT's number for the payment. */
  readonly codeDebtor?: string;
  readonly orderNumber?: string | null;
  readonly companyName?: string;
  readonly chargeAccount: {
    readonly typeAccount?: string;
    readonly currencyName?: string;
    readonly accountNumber?: string;
    readonly productChargeId?: string;
  };
  readonly transactionAmount: ShownAmount;
  readonly requestNumber?: string;
  readonly requestDate?: string;
  readonly description?: string | null;
}
