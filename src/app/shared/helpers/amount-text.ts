import { formatNumber } from '@angular/common';

/** An amount as forms and requests hold it: two decimals, no commas. Empty for a text that is no number. */
export function amountText(amount: string | number | null | undefined): string {
  const value = Number(String(amount ?? '').replaceAll(',', ''));
  // The app's own language swaps point and comma.
  return Number.isNaN(value) ? '' : formatNumber(value, 'en-US', '1.2-2').replaceAll(',', '');
}
