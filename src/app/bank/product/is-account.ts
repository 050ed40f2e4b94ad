import { PRODUCT_TYPE } from '@shared/tables/product-type.constants';
import type { Product } from './product';

const ACCOUNT_TYPES: readonly string[] = [PRODUCT_TYPE.impacs.value, PRODUCT_TYPE.saving.value];

/** Only accounts can send and receive money. Deposits and funds can't. */
export function isAccount({ type }: Product): boolean {
  return ACCOUNT_TYPES.includes(type);
}
