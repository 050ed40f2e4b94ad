import { ValidateHelper } from '@shared/helpers/validate.helper';
import type { Product, ProductBalances, ProductWithBalances } from './product';

const NO_BALANCES = { available: 0, accountable: 0, status: '00' } as const;

/** Adds the balances to the products. A product without a balance gets 0. */
export function withBalances(
  products: readonly Product[],
  balances: readonly ProductBalances[] | null | undefined,
): ProductWithBalances[] {
  const entries = ValidateHelper.toArray(balances);
  return products.map((product) => ({
    ...product,
    balances: NO_BALANCES,
    ...entries.find(({ id }) => id === product.id),
  }));
}
