import type { Balances, Product } from './product';

/** A product with all that its own page shows. */
export interface ProductDetail extends Product {
  readonly balances: Balances & { readonly cancellations?: number };
  readonly situation?: { readonly code: string };
  /** Each kind of product has its own. */
  readonly extraInfo?: {
    readonly cci?: string;
    readonly interestRate?: number;
    readonly checkDeposit?: number;
    readonly totalRetentions?: number;
    readonly projectedInterest?: number;
    readonly depositPeriodDays?: number;
    readonly nextExpireDate?: string;
    readonly nroRenovations?: number;
    readonly quotaValue?: number;
    readonly quotaNumber?: number;
  };
}

/** Device-risk data that goes with a look at an account. */
export interface ProductMonitor {
  readonly monitor: string;
  readonly sendPM: boolean;
}
