import type { Outline } from '@bank/outline';

/** One line of the history of service payments. */
export interface PaymentOperation {
  readonly requestNumber?: string;
  /** "YYYY-MM-DD HH:mm:ss" */
  readonly requestDate?: string;
  readonly solesAmount?: number;
  readonly dollarsAmount?: number;
}

export interface PaidInstallment {
  /** Empty when the entry is no installment. */
  readonly feeCode?: string;
  readonly expirationDate?: string;
  readonly lateFeeDiscount?: number;
  readonly currency: { readonly symbol?: string };
  readonly payMode?: string;
  readonly totalAmount?: number;
  readonly paymentAmount?: number;
  readonly status?: string;
  readonly reason?: string | null;
  /** "0": the payment was made without the data of a debt. */
  readonly collectionType?: string;
}

/** Data for the receipt of a service payment. */
export interface PaymentDetail {
  readonly paymentBillDetails: readonly {
    readonly companyServiceName?: string;
    readonly serviceName?: string;
    readonly debtorCode?: string;
    readonly solesAmount?: number;
    readonly dollarsAmount?: number;
    readonly paymentBillDetailList: readonly PaidInstallment[];
  }[];
  /** The exchange rate and its currency, if one was used. */
  readonly amount?: number;
  readonly symbol?: string;
  readonly chargeProduct: {
    readonly companyName?: string;
    readonly productName?: string;
    readonly currency: { readonly description?: string };
    readonly account?: string;
  };
  readonly paymentBill: { readonly requestName?: string | null };
}

export const PAYMENT_DETAIL: Outline<PaymentDetail> = {
  paymentBillDetails: [{ paymentBillDetailList: [{ currency: {} }] }],
  chargeProduct: { currency: {} },
  paymentBill: {},
};

/** Asks the bank to send the history by e-mail. */
export interface SharePaymentHistoryRequest {
  readonly productChargeIds: readonly string[];
  readonly email: string;
  readonly sendMail: number;
  readonly requestName: string;
  readonly status?: string | null;
  readonly inquiryType: string;
  readonly searchType: string;
  readonly reportType: number;
  readonly startDate: string;
  readonly endDate: string;
}
