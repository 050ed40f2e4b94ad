import { convert } from './exchange.ts';
import { CURRENCIES, fromCents, type CurrencyCode, type Money } from './money.ts';
import { TARIFFS } from './seed/abroad.ts';

/** In cents of the sent currency. One part of the fees is for the clearing house, one for this bank. */
const CCE_TERMS = {
  PEN: { clearingHouse: 100, own: 250, freeUpTo: 50_000, immediateUpTo: 3_000_000, upTo: 42_000_000 },
  USD: { clearingHouse: 30, own: 90, freeUpTo: 15_000, immediateUpTo: 1_000_000, upTo: 7_500_000 },
} as const;

export const BCR_FEES = { PEN: 1_600, USD: 500 } as const;
const BCR_MIN_CENTS = { PEN: 500_000, USD: 200_000 } as const;

const solesOrDollars = (currency: CurrencyCode) => (currency === 'PEN' ? 'PEN' : 'USD');

/** Fee of a transfer through the clearing house. Small immediate transfers are free. */
export function clearingFee({ cents, currency }: Money, isImmediate: boolean) {
  const { clearingHouse, own, freeUpTo } = CCE_TERMS[solesOrDollars(currency)];
  const isFree = isImmediate && cents <= freeUpTo;
  return isFree ? { clearingHouse: 0, own: 0, total: 0 } : { clearingHouse, own, total: clearingHouse + own };
}

/** Why the clearing house refuses the amount; undefined when it accepts it. */
export function aboveClearingLimit({ cents, currency }: Money, isImmediate: boolean): string | undefined {
  const { immediateUpTo, upTo } = CCE_TERMS[solesOrDollars(currency)];
  const limit = isImmediate ? immediateUpTo : upTo;
  if (cents <= limit) return undefined;
  return `El monto máximo es ${CURRENCIES[currency].symbol} ${(limit / 100).toLocaleString('en-US')}.00`;
}

/** The central bank's fee, or why this way isn't possible. The app looks for certain words in the reason. */
export function bcrFee(isReached: boolean, { cents, currency }: Money, charge: CurrencyCode) {
  const refused = (message: string) => ({ amount: 0, message });
  if (!isReached) return refused('');
  if (cents < BCR_MIN_CENTS[solesOrDollars(currency)]) return refused('El monto mínimo es S/ 5,000 o $ 2,000');
  if (currency !== charge) return refused('La moneda de la operación no es la de la cuenta de cargo');
  return { amount: fromCents(BCR_FEES[solesOrDollars(currency)]), message: '' };
}

/** Fee of a transfer abroad, in cents of the charge account's currency. */
export function abroadFee(amount: Money, charge: CurrencyCode, rate: number): number {
  const dollars = convert(amount, 'USD', rate).cents;
  const { part, price } = TARIFFS.find(({ upTo }) => dollars <= upTo * 100) ?? TARIFFS[0];
  const fee = { cents: Math.round(dollars * part) + price * 100, currency: 'USD' } as const;
  return convert(fee, charge === 'PEN' ? 'PEN' : 'USD', rate).cents;
}
