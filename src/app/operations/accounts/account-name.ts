import type { Product } from '@bank/product/product';

/** The name that the user gave to an account, or else its kind. */
export const accountName = ({ alias, shortDescription }: Pick<Product, 'alias' | 'shortDescription'>): string =>
  alias || `Cuenta ${shortDescription}`;
