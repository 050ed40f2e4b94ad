import { formatDate } from '@angular/common';
import { inject, Injectable, LOCALE_ID, Pipe, PipeTransform } from '@angular/core';
import { dayText } from '@shared/helpers/day';

/** Shows a date of the bank: "15 may 2026". A missing or unreadable one reads "-". */
@Injectable({ providedIn: 'root' })
@Pipe({ name: 'day' })
export class DayPipe implements PipeTransform {
  private readonly locale = inject(LOCALE_ID);

  transform(value: string | null | undefined, pattern: string): string {
    const day = dayText(value ?? '');
    return day ? formatDate(day, pattern, this.locale) : '-';
  }
}
