import { ValidateHelper } from '@shared/helpers/validate.helper';
import type { Product, ProductBalances, ProductWithBalances } from './product';

/** Adds the balances to the products. They stay unknown where the bank leaves them out. */
export function withBalances(
  products: readonly Product[],
  balances: readonly ProductBalances[] | null | undefined,
): ProductWithBalances[] {
  const entries = ValidateHelper.toArray(balances);
  return products.map((product) => ({
    ...product,
    balances: {},
    ...entries.find(({ id }) => id === product.id),
  }));
}
