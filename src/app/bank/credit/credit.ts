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

/** A credit to look at, with its schedule. */
export interface CreditDetail extends Credit {
  readonly creditNumber: string;
  readonly contractDate?: string;
  readonly scheduleDueDate?: string;
  readonly daysGrace?: number;
  readonly anualEffectiveRate?: number;
  /** The bank may leave them out. An empty list means that there are none. */
  readonly details?: readonly CreditQuota[];
}

/** A credit to pay, with the quotas that can be paid. */
export interface PayableCredit extends Credit {
  readonly creditNumber: string;
  readonly details: readonly CreditQuota[];
}

type WithoutNumber<T> = Outline<Omit<T, 'creditNumber'>>;

export const CREDIT_DETAIL: WithoutNumber<CreditDetail> = { creditCurrency: {} };
/** Without the list, a credit would look as if it were paid. */
export const PAYABLE_CREDIT: WithoutNumber<PayableCredit> = { creditCurrency: {}, details: needed([{}]) };

export interface QuotaDetailRequest {
  readonly companyID?: string;
  readonly creditNumber: string;
  readonly quotaNumber: number;
}

export interface QuotaDetail {
  readonly quotaNumber: number;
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

export const QUOTA_DETAIL: Outline<Omit<QuotaDetail, 'quotaNumber'>> = { quotaCurrency: {} };

export interface QuotaEmailRequest {
  readonly companyID?: string;
  readonly creditNumber?: string;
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
  readonly operationDateTime?: string;
}

export interface CreditReceiptRequest {
  readonly companyID: string;
  readonly accountID: string;
  /** `operationNumber` of the payment. */
  readonly requestCode: string;
}
