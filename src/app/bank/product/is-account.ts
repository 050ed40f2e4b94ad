import { PRODUCT_TYPE } from '@shared/tables/product-type.constants';
import type { Product } from './product';

const ACCOUNT_TYPES: readonly string[] = [PRODUCT_TYPE.impacs.value, PRODUCT_TYPE.saving.value];

/** Money moves from and to accounts only: deposits and funds are products to look at. */
export function isAccount({ type }: Product): boolean {
  return ACCOUNT_TYPES.includes(type);
}
