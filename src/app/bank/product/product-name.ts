import type { Product } from './product';

/** The name that the company gave a product, or the bank's own. */
export function productName({ alias, description }: Pick<Product, 'alias' | 'description'>): string {
  return alias || (description === 'Cuenta de Ahorros' ? 'Cuenta Ahorros' : description);
}
