import type { Product } from './product';

/** The company's name for a product, or the bank's name. */
export function productName({ alias, description }: Pick<Product, 'alias' | 'description'>): string | undefined {
  return alias || (description === 'Cuenta de Ahorros' ? 'Cuenta Ahorros' : description);
}
