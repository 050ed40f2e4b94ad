import { formatNumber } from '@angular/common';

/** Formats an amount for forms and requests: two decimals, no commas. Empty when the text is no number. */
export function amountText(amount: string | number | null | undefined): string {
  const value = Number(String(amount ?? '').replaceAll(',', ''));
  // In Spanish, Angular would swap point and comma.
  return Number.isNaN(value) ? '' : formatNumber(value, 'en-US', '1.2-2').replaceAll(',', '');
}
