/** Company that takes payments through the bank. */
export interface PayableCompany {
  readonly companyServiceCode: string;
  readonly sectorCode: string;
  readonly companyServiceName: string;
}

export interface PayableService {
  readonly serviceCode: string;
  readonly serviceName: string;
  readonly sectorCode: string;
  readonly message?: string | null;
  /** "1": customer codes are filled up with zeros on the left to `debtorLength`. */
  readonly autocomplete: string;
  readonly debtorLength: number;
}

/** Customer of a service whose debts are asked for. */
export interface DebtRequest {
  readonly companyServiceCode: string;
  readonly sectorCode: string;
  readonly serviceCode: string;
  readonly debtorCode: string;
  readonly productChargeId: string;
}

export interface Installment {
  /** Place in the order of due dates; the oldest is 1. */
  readonly orderNumber: number;
  readonly feeId: string;
  /** Code that the user sees. */
  readonly fee: string;
  readonly expirationDate: string;
  /** "N": overdue, and payable only at the company. */
  readonly expirationIndicator: 'S' | 'N';
  /** "S": to be paid in the order of due dates. */
  readonly successivePaymentIndicator: 'S' | 'N';
  /** "ADMIT": a part of it can be paid. */
  readonly feePartialIndicator: string;
  /** "NO_DATA" or "MASTER": the user types the amount. */
  readonly collectionType: string;
  readonly total: number;
  readonly payableAmount: number;
  /** Below 0 a discount, above 0 a charge for paying late. */
  readonly discount: number;
  readonly currency: { readonly code: string; readonly symbol: string };
  readonly debtorName: string;
}

export interface FrequentPaymentRequest {
  readonly companyServiceCode: string;
  readonly debtorCode: string;
  readonly frequentPaymentName: string;
  readonly sectorCode: string;
  readonly serviceCode: string;
}

/** A service payment that the company keeps under a name. */
export interface FrequentPayment extends FrequentPaymentRequest {
  readonly frequentId: string;
  readonly companyServiceName: string;
  readonly serviceName: string;
}
