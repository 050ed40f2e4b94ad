import { FORMAT_HHMMSS } from '../tables/date-format.constants';
import type { TransferScheduleRow } from '../texts/transfer-schedules.constants';
import { DateHelper } from './date.helper';

export class ScheduleHelper {
  /** `start` and `end`, written "HH:mm:ss", don't count as between. */
  static isBetween(now: Date, start: string, end: string): boolean {
    const time = DateHelper.dateToString(now, '', FORMAT_HHMMSS);
    return start < time && time < end;
  }

  /** When money sent now reaches the other bank; empty at the few moments that no row covers. */
  static creditingTime(rows: readonly TransferScheduleRow[], now: Date): string {
    const row = rows.find(
      ({ validDate, shippingStart, shippingEnd, twoDays, shippingStartNext = '', shippingEndNext = '' }) =>
        validDate.includes(`${now.getDay()}`) &&
        (ScheduleHelper.isBetween(now, shippingStart, shippingEnd) ||
          (twoDays && ScheduleHelper.isBetween(now, shippingStartNext, shippingEndNext))),
    );
    return row?.subscription ?? '';
  }
}
