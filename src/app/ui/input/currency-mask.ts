import { formatNumber } from '@angular/common';

/** Amounts are typed cents first: each digit enters at the right end, 1, 2, 3 and 4 give 12.34. */
export class CurrencyMask {
  /** The amount to show for the text of a field that was just edited. */
  static detectAmount(text: string): string {
    return /\d/.test(text) ? CurrencyMask.fixAmount(text) : '';
  }

  /** The amount to show for what a form holds: 1234.5 gives 1,234.50. */
  static showAmount(held: string): string {
    // The app's own language swaps point and comma.
    return held.trim() && Number.isFinite(Number(held)) ? formatNumber(Number(held), 'en-US', '1.2-2') : held;
  }

  private static fixAmount(text: string): string {
    const digits = text.replace(/\D/g, '').replace(/^0+/, '').padStart(3, '0');
    const soles = digits.slice(0, -2).replace(/\B(?=(\d{3})+$)/g, ',');
    return `${soles}.${digits.slice(-2)}`;
  }
}
