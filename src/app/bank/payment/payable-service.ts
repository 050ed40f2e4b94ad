/** A company that receives payments through the bank. */
export interface PayableCompany {
  readonly companyServiceCode: string;
  readonly sectorCode: string;
  /** Missing when a frequent payment doesn't tell it. */
  readonly companyServiceName?: string;
}

export interface PayableService {
  readonly serviceCode: string;
  readonly sectorCode: string;
  readonly serviceName?: string;
  readonly message?: string | null;
  /** "1": customer codes get zeros on the left, up to `debtorLength`. */
  readonly autocomplete?: string;
  readonly debtorLength?: number;
}

/** Asks for the debts of a service's customer. */
export interface DebtRequest {
  readonly companyServiceCode: string;
  readonly sectorCode: string;
  readonly serviceCode: string;
  readonly debtorCode: string;
  readonly productChargeId: string;
}

export interface Installment {
  /** Position by due date; the oldest is 1. */
  readonly orderNumber?: number;
  readonly feeId?: string;
  /** Code that the user sees. */
  readonly fee?: string;
  readonly expirationDate?: string;
  /** "N": overdue, so it can only be paid at the company. */
  readonly expirationIndicator?: 'S' | 'N';
  /** "S": older debts must be paid first. */
  readonly successivePaymentIndicator?: 'S' | 'N';
  /** "ADMIT": the user may pay a part of it. */
  readonly feePartialIndicator?: string;
  /** "NO_DATA" or "MASTER": the user types the amount. */
  readonly collectionType?: string;
  readonly total?: number;
  readonly payableAmount?: number;
  /** Negative: a discount. Positive: a charge for late payment. */
  readonly discount?: number;
  readonly currency: { readonly code?: string; readonly symbol?: string };
  readonly debtorName?: string;
}

export interface FrequentPaymentRequest {
  readonly companyServiceCode: string;
  readonly debtorCode: string;
  readonly frequentPaymentName: string;
  readonly sectorCode: string;
  readonly serviceCode: string;
}

/** A service payment that the company has saved under a name. */
export interface FrequentPayment extends Partial<FrequentPaymentRequest> {
  /** Only to delete it. */
  readonly frequentId?: string | number;
  readonly companyServiceName?: string;
  readonly serviceName?: string;
}

/** One with all codes that the bank needs to find its bills. */
export type PayableFrequent = FrequentPayment & Omit<FrequentPaymentRequest, 'frequentPaymentName'>;

export const isPayable = (frequent: FrequentPayment): frequent is PayableFrequent =>
  Boolean(frequent.companyServiceCode && frequent.sectorCode && frequent.serviceCode && frequent.debtorCode);
