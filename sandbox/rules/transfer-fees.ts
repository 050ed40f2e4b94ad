import { convert } from './exchange.ts';
import { CURRENCIES, fromCents, type CurrencyCode, type Money } from './money.ts';
import { TARIFFS } from './seed/abroad.ts';

/** In cents of the sent currency: one part for the clearing house, one for this bank. */
export const CCE_FEES = { PEN: { clearingHouse: 100, own: 250 }, USD: { clearingHouse: 30, own: 90 } } as const;
export const IMMEDIATE_MAX_CENTS = 3_000_000;

export const BCR_FEES = { PEN: 1_600, USD: 500 } as const;
const BCR_MIN_CENTS = 500_000;

/** The central bank's fee, or why this way isn't possible. The app looks for certain words in the reason. */
export function bcrFee(isReached: boolean, { cents, currency }: Money, charge: CurrencyCode) {
  const refused = (message: string) => ({ amount: 0, message });
  if (!isReached) return refused('');
  if (cents < BCR_MIN_CENTS) return refused(`El monto mínimo es ${CURRENCIES[currency].symbol} 5,000`);
  if (currency !== charge) return refused('La moneda de la operación no es la de la cuenta de cargo');
  return { amount: fromCents(BCR_FEES[currency === 'PEN' ? 'PEN' : 'USD']), message: '' };
}

/** Fee of a transfer abroad, in cents of the charge account's currency. */
export function abroadFee(amount: Money, charge: CurrencyCode, rate: number): number {
  const dollars = convert(amount, 'USD', rate).cents;
  const { part, price } = TARIFFS.find(({ upTo }) => dollars <= upTo * 100) ?? TARIFFS[0];
  const fee = { cents: Math.round(dollars * part) + price * 100, currency: 'USD' } as const;
  return convert(fee, charge === 'PEN' ? 'PEN' : 'USD', rate).cents;
}
