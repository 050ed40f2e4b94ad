import { amountText } from '@shared/helpers/amount-text';

/** Converts an amount between dollars and soles. `rate` is the price of a dollar. */
export function convertAmount(amount: string, from: 'USD' | 'PEN', rate: number): string {
  const result = from === 'USD' ? Number(amount) * rate : Number(amount) / rate;
  // Fifteen digits, because 1.15 × 3.9 is 4.484999999999999 here, which would lose a cent.
  return amountText(result.toPrecision(15));
}
