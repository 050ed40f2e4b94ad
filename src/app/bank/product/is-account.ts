import { PRODUCT_TYPE } from '@shared/tables/product-type.constants';
import type { Account, Product } from './product';

const ACCOUNT_TYPES: readonly string[] = [PRODUCT_TYPE.impacs.value, PRODUCT_TYPE.saving.value];

/** Only accounts can send and receive money. Deposits and funds can't. */
export function isAccount({ type = '' }: Pick<Product, 'type'>): boolean {
  return ACCOUNT_TYPES.includes(type);
}

/** For exchanges. An unknown currency may be another one: the account pickers then say that it is missing. */
export const hasTwoCurrencies = (products: readonly Pick<Product, 'id' | 'currency'>[]): boolean =>
  new Set(products.map(({ id, currency }) => currency.code || id)).size > 1;

/** Whether money can leave or reach the account. One without its currency is only shown. */
export function isUsableAccount<Known extends Product>(product: Known): product is Known & Account {
  const { code, symbol } = product.currency;
  return isAccount(product) && !!(code && symbol);
}
