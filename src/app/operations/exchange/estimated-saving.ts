import type { PublicRate } from '@bank/exchange/exchange-quote';

/**
 * What the company saves compared with the public rate, in the currency that it gives. `amount` is in that currency. With
 * a "sale", the bank sells dollars.
 */
export function estimatedSaving(
  operation: 'purchase' | 'sale',
  amount: number,
  rate: number,
  everybodys: PublicRate | undefined,
): number {
  const normal = Number(everybodys?.[operation]);
  if (!normal) return 0;
  const gain = operation === 'sale' ? normal / rate : rate / normal;
  return Math.max(0, amount * gain - amount);
}
