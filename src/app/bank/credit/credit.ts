import { needed, type Outline } from '@bank/outline';

export interface Credit {
  readonly creditNumber?: string;
  readonly creditProduct?: string;
  readonly creditCurrency: { readonly symbol?: string };
  readonly amountCapital?: number;
  /** Capital that the company still owes. */
  readonly creditBalance?: number;
  readonly creditSituation?: string;
  readonly nextCreditDate?: string;
}

export interface CreditList {
  readonly details: readonly Credit[];
}

export const CREDIT_LIST: Outline<CreditList> = {
  details: needed([{ creditCurrency: {} }]),
};

export interface CreditQuota {
  readonly number?: number;
  /** "YYYY-MM-DD" */
  readonly dueDate?: string;
  readonly quotaStatus?: string;
  readonly quotaAmount?: number;
  /** Part of the capital. */
  readonly meanQuota?: number;
  readonly totalInsurance?: number;
  readonly totalInterest?: number;
  /** Insurance that pays the credit when the customer dies. */
  readonly reliefInsurance?: number;
  readonly totalAmount?: number;
}

/** A credit with its quotas. The optional members are part of the answer for looking at it, not for paying it. */
export interface CreditDetail extends Credit {
  readonly creditNumber: string;
  readonly contractDate?: string;
  readonly scheduleDueDate?: string;
  readonly daysGrace?: number;
  readonly anualEffectiveRate?: number;
  /** The bank may leave them out. An empty list means that there are none. */
  readonly details?: readonly CreditQuota[];
}

export const CREDIT_DETAIL: Outline<Omit<CreditDetail, 'creditNumber'>> = { creditCurrency: {} };

export interface QuotaDetailRequest {
  readonly companyID: string;
  readonly creditNumber: string;
  readonly quotaNumber: number;
}

export interface QuotaDetail {
  readonly quotaNumber?: number;
  readonly quotaStatus?: string;
  readonly quotaDueDate?: string;
  readonly quotaDaysExpired?: number;
  readonly quotaAmount?: number;
  readonly quotaBalance?: number;
  readonly quotaCurrency: { readonly symbol?: string };
  readonly assetInsurance?: number;
  readonly multiriskSegment?: number;
  readonly originalInterest?: number;
  readonly compensatoryInterest?: number;
  readonly penaltyLatePayment?: number;
  readonly gracePeriod?: number;
  readonly totalToPay?: number;
}

export const QUOTA_DETAIL: Outline<QuotaDetail> = { quotaCurrency: {} };

export interface QuotaEmailRequest {
  readonly companyID: string;
  readonly creditNumber: string;
  readonly quotaNumber: string;
  readonly reliefInsurance?: number;
  readonly cancellationDate?: string;
  readonly meanQuota?: number;
  readonly creditCurrency?: string;
  readonly creditProduct?: string;
  readonly email: string;
  readonly subject: string;
}

/** The bank's confirmation that it received a payment. */
export interface SavedCreditPayment {
  readonly operationNumber: string;
  /** "YYYY-MM-DD HH:mm:ss" */
  readonly operationDateTime: string;
}

export interface CreditReceiptRequest {
  readonly companyID: string;
  readonly accountID: string;
  /** `operationNumber` of the payment. */
  readonly requestCode: string;
}
