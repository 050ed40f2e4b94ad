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
  readonly defaultOptions = { currency: 'S/', decimal: 2, negativeClass: '', positiveClass: '', html: false };

  transform(value: number | string | null | undefined, options: MoneyOptions = {}): string {
    if (value == null || ('currency' in options && options.currency == null)) return '-';
    const given = Object.fromEntries(Object.entries(options).filter(([, option]) => option != null));
    const { currency, decimal, negativeClass, positiveClass, html } = { ...this.defaultOptions, ...given };
    const amount = Number(value) || 0;
    // In Spanish, Angular would swap point and comma.
    const digits = formatNumber(Math.abs(amount), 'en-US', `1.${decimal}-${decimal}`);
    // "- 5.00" would read like a positive amount behind a dash.
    const text = amount < 0 ? `-${currency && `${currency} `}${digits}` : `${currency} ${digits}`;
    return html ? `<span class="${amount < 0 ? negativeClass : positiveClass}">${text}</span>` : text;
  }
}
