/** One line of the history of service payments. */
export interface PaymentOperation {
  readonly requestNumber: string;
  /** "YYYY-MM-DD HH:mm:ss" */
  readonly requestDate: string;
  readonly solesAmount: number;
  readonly dollarsAmount: number;
}

interface PaidInstallment {
  /** Empty for an entry that stands for no installment. */
  readonly feeCode: string;
  readonly expirationDate: string;
  readonly lateFeeDiscount: number;
  readonly currency: { readonly symbol: string };
  readonly payMode: string;
  readonly totalAmount: number;
  readonly paymentAmount: number;
  readonly status: string;
  readonly reason?: string | null;
  /** "0": paid without data of the debt. */
  readonly collectionType: string;
}

/** A service payment as its receipt shows it. */
export interface PaymentDetail {
  readonly paymentBillDetails: readonly {
    readonly companyServiceName: string;
    readonly serviceName: string;
    readonly debtorCode: string;
    readonly solesAmount: number;
    readonly dollarsAmount: number;
    readonly paymentBillDetailList: readonly PaidInstallment[];
  }[];
  /** Exchange rate that was used, if any, and its currency. */
  readonly amount?: number;
  readonly symbol?: string;
  readonly chargeProduct: {
    readonly companyName: string;
    readonly productName: string;
    readonly currency: { readonly description: string };
    readonly account: string;
  };
  readonly paymentBill: { readonly requestName?: string | null };
}

/** Report of the history that the bank sends by e-mail. */
export interface PaymentReportRequest {
  readonly productChargeIds: readonly string[];
  readonly email: string;
  readonly sendMail: number;
  readonly requestName: string;
  readonly status?: string;
  readonly inquiryType: string;
  readonly searchType: string;
  readonly reportType: number;
  readonly startDate: string;
  readonly endDate: string;
}
