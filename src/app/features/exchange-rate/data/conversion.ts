import { amountText } from '@shared/helpers/amount-text';
import { exactResult } from '@shared/helpers/exact-result';

/** Converts an amount between dollars and soles. `rate` is the price of a dollar. */
export function convertAmount(amount: string, from: 'USD' | 'PEN', rate: number): string {
  return amountText(exactResult(from === 'USD' ? Number(amount) * rate : Number(amount) / rate));
}
