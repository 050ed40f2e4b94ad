export type CurrencyCode = 'PEN' | 'USD' | 'EUR' | 'GBP';

export interface Currency {
  readonly code: CurrencyCode;
  readonly symbol: string;
  readonly description: string;
}

export interface Money {
  readonly cents: number;
  readonly currency: CurrencyCode;
}

export const CURRENCIES: Readonly<Record<CurrencyCode, Currency>> = {
  PEN: { code: 'PEN', symbol: 'S/', description: 'Soles' },
  USD: { code: 'USD', symbol: '$', description: 'Dólares' },
  EUR: { code: 'EUR', symbol: '€', description: 'Euros' },
  GBP: { code: 'GBP', symbol: '£', description: 'Libras esterlinas' },
};

/** Converts a number or text to cents, rounding by the written digits. Gives NaN for anything else. */
export function toCents(amount: unknown): number {
  const [, whole, decimals = ''] = /^(\d{1,12})(?:\.(\d+))?$/.exec(String(amount)) ?? [];
  if (whole === undefined) return NaN;
  const digits = decimals.padEnd(3, '0');
  return Number(whole) * 100 + Number(digits.slice(0, 2)) + Number(digits.charAt(2) >= '5');
}

export const fromCents = (cents: number): number => cents / 100;

const sumOf = (amounts: readonly number[]): number => amounts.reduce((sum, amount) => sum + amount, 0);

/** Sum of a member of all records. */
export const total = <T>(records: readonly T[], cents: (record: T) => number): number => sumOf(records.map(cents));

/** An amount for an answer. */
export const shown = ({ cents, currency }: Money) => ({ amount: fromCents(cents), currency: CURRENCIES[currency] });
