import type { Ledger } from './ledger.ts';
import type { CurrencyCode } from './money.ts';
import type { Product } from './records.ts';
import { NEIGHBOURS, type Holder } from './seed/recipients.ts';

export interface Account extends Holder {
  readonly number: string;
  readonly currency: CurrencyCode;
  readonly productCode: 'CURRENT' | 'SAVINGS';
  /** Only for companies that use the app, so that they see the money arrive. */
  readonly product?: Product;
}

/** In details. The app adds "Cuenta" before it. */
export const kindName = (isCurrent: boolean): string => (isCurrent ? 'Corriente' : 'Ahorros');

export const digits = (number: unknown): string => String(number).replace(/\D/g, '');

/** An account of this bank, with or without the hyphen in its number. */
export function accountNumbered(ledger: Ledger, number: unknown): Account | undefined {
  const isAsked = (known: string): boolean => digits(known) === digits(number);
  const product = ledger.products.find(({ identifier }) => isAsked(identifier));
  if (!product) {
    const other = NEIGHBOURS.find(({ account }) => isAsked(account));
    return other && { ...other, number: other.account };
  }
  const company = ledger.companies.find(({ id }) => id === product.companyId);
  if (!company || !['IMPACS', 'SAVINGS'].includes(product.type)) return undefined;
  return {
    name: company.name,
    documentType: 'RUC',
    document: company.documentNumber,
    number: product.identifier,
    currency: product.currency.code,
    productCode: product.type === 'IMPACS' ? 'CURRENT' : 'SAVINGS',
    product,
  };
}

/** The CCI of an account, which other banks use. */
export function cciOf({ identifier }: Product): string {
  const [office = '', number = ''] = identifier.split('-');
  return `099-${office}-00${number}-${String((Number(number) % 89) + 10)}`;
}
