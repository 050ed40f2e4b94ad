import { formatNumber } from '@angular/common';
import { Injectable, Pipe, PipeTransform } from '@angular/core';

export interface MoneyOptions {
  readonly currency?: string | null;
  readonly decimal?: number | null;
  /** Classes for negative amounts and for all others. */
  readonly negativeClass?: string | null;
  readonly positiveClass?: string | null;
  /** Gives markup for `[innerHTML]` instead of plain text. */
  readonly html?: boolean | null;
}

/**
 * Formats amounts: "-S/ 1,234.50". A missing amount reads "-", and so does one whose currency is missing: it must not
 * look like soles. Inject the pipe for amounts within a sentence.
 */
@Injectable({ providedIn: 'root' })
@Pipe({ name: 'money' })
export class MoneyPipe implements PipeTransform {
  transform(value: number | string | null | undefined, options: MoneyOptions = {}): string {
    if (value == null || ('currency' in options && options.currency == null)) return '-';
    const amount = Number(value) || 0;
    const decimal = options.decimal ?? 2;
    // In Spanish, Angular would swap point and comma.
    const digits = formatNumber(Math.abs(amount), 'en-US', `1.${decimal}-${decimal}`);
    const text = `${amount < 0 ? '-' : ''}${options.currency ?? 'S/'} ${digits}`;
    if (!options.html) return text;
    return `<span class="${(amount < 0 ? options.negativeClass : options.positiveClass) ?? ''}">${text}</span>`;
  }
}
