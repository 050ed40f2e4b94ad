import { formatDate } from '@angular/common';
import { inject, Injectable, LOCALE_ID, Pipe, PipeTransform } from '@angular/core';
import { dayText } from '@shared/helpers/day';

/** A day of the bank by Angular's pattern: "15 may 2026". Nothing without a day, "-" for one that can't be read. */
@Injectable({ providedIn: 'root' })
@Pipe({ name: 'day' })
export class DayPipe implements PipeTransform {
  private readonly locale = inject(LOCALE_ID);

  transform(value: string | null | undefined, pattern: string): string {
    if (!value) return '';
    const day = dayText(value);
    return day ? formatDate(day, pattern, this.locale) : '-';
  }
}
