import type { Outline } from '@bank/outline';
import type { Balances, Product } from './product';

/** Data for a product's own page. */
export interface ProductDetail extends Omit<Product, 'company'> {
  readonly company: Partial<Product['company']>;
  readonly balances: Balances & { readonly cancellations?: number };
  readonly situation?: { readonly code?: string };
  /** Depends on the kind of product. */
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

export const PRODUCT_DETAIL: Outline<Omit<ProductDetail, 'id'>> = {
  currency: {},
  company: {},
  balances: {},
  extraInfo: {},
};

/** Device-risk data, sent when the user opens an account. */
export interface ProductMonitor {
  readonly monitor: string;
  readonly sendPM: boolean;
}
