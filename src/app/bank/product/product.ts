import { needed, type Outline } from '@bank/outline';

/** An account or another product of one of the user's companies. */
export interface Product {
  readonly id: string;
  /** "IMPACS" (current account), "SAVINGS", "TERM_DEPOSIT" or "MUTUAL_FUNDS". */
  readonly type?: string;
  /** The company's own name for the account. */
  readonly alias?: string | null;
  readonly description?: string;
  readonly shortDescription?: string;
  /** Account number with hyphens. */
  readonly identifier?: string;
  readonly currency: { readonly code?: string; readonly symbol?: string; readonly description?: string };
  readonly company: { readonly id: string; readonly name?: string };
}

/** Lists show a product below its company. One without its type or currency is shown too, but no money leaves it. */
export const PRODUCT: Outline<Product> = {
  id: needed(),
  currency: {},
  company: { id: needed() },
};

/** An account that money can leave or reach. Nobody pays in a currency that the bank hasn't named. */
export interface Account extends ProductWithBalances {
  readonly currency: { readonly code: string; readonly symbol: string; readonly description?: string };
}

export interface Balances {
  readonly available?: number;
  readonly accountable?: number;
  readonly status?: string;
}

/** The balances of one product. */
export interface ProductBalances {
  readonly id: string;
  readonly balances: Balances;
}

/** The record that the account pickers read from storage. */
export type ProductWithBalances = Product & ProductBalances;
