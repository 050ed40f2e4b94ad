import { Injectable, Pipe, PipeTransform } from '@angular/core';
import { DateHelper, DateValue } from '@shared/helpers/date.helper';

/** Shows a date and time of the bank. A missing or unreadable one reads "-". */
@Injectable({ providedIn: 'root' })
@Pipe({ name: 'formatDate' })
export class FormatDatePipe implements PipeTransform {
  transform(value: DateValue, format?: string | null): string {
    return DateHelper.dateToString(value, '', format || 'DD/MM/YYYY - h:mm:ss a', '-');
  }
}
