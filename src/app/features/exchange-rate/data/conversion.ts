import type { PublicRate } from '@bank/exchange/exchange-quote';
import { amountText } from '@shared/helpers/amount-text';
import type { ExchangeOperation } from '../exchange';

/** Converts an amount between dollars and soles. `rate` is the price of a dollar. */
export function convertAmount(amount: string, from: 'USD' | 'PEN', rate: number): string {
  const result = from === 'USD' ? Number(amount) * rate : Number(amount) / rate;
  // Fifteen digits, because 1.15 × 3.9 is 4.484999999999999 here, which would lose a cent.
  return amountText(result.toPrecision(15));
}

/** What the company saves compared with the normal rate, in the currency that it gives. */
export function estimatedSaving(
  operation: ExchangeOperation,
  amount: number,
  rate: number,
  normal: PublicRate | undefined,
): number {
  if (!normal) return 0;
  const gain = operation === 'sale' ? normal.sale / rate : rate / normal.purchase;
  return Math.max(0, amount * gain - amount);
}
