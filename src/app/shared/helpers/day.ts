import { FORMAT_DDMMYYYY, FORMAT_YYYYMMDD } from '../tables/date-format.constants';
import { DateHelper, type DateValue } from './date.helper';

/** The phone's local day as requests need it, "YYYY-MM-DD"; empty for an unreadable date. */
export function dayText(date: DateValue): string {
  return DateHelper.dateToString(date, FORMAT_YYYYMMDD, FORMAT_YYYYMMDD);
}

/** A day written "YYYY-MM-DD" as the user reads it, "DD/MM/YYYY". */
export function shownDay(day: string): string {
  return DateHelper.dateToString(day, FORMAT_YYYYMMDD, FORMAT_DDMMYYYY);
}

/** Last day of the month of a day written "YYYY-MM-DD". */
export function monthEnd(day: string): string {
  const [year = 0, month = 0] = day.split('-').map(Number);
  return dayText(new Date(year, month, 0));
}

/** The same day in another month. In a shorter month it is the last day. */
export function addMonths(day: string, months: number): string {
  const [year = 0, month = 0, date = 0] = day.split('-').map(Number);
  const lastDate = new Date(year, month + months, 0).getDate();
  return dayText(new Date(year, month - 1 + months, Math.min(date, lastDate)));
}

/** Both days are included. They are written "YYYY-MM-DD", so that they can be compared as texts. */
export interface DateRange {
  readonly startDate: string;
  readonly endDate: string;
}

/** How the end of a range follows a new start, and the latest end that the user can choose then. */
export type RangeRule = (range: DateRange, today: string) => { readonly endDate: string; readonly latestEnd: string };

export interface PeriodFilter {
  readonly startDate?: Date | string | null;
  readonly endDate?: Date | string | null;
}

/**
 * The days that a history covers. Without an end, it covers the month of the start; the current month ends today.
 * Comparing the month's number is enough: the histories offer only the last twelve months.
 */
export function historyPeriod({ startDate, endDate }: PeriodFilter): { startDate: string; endDate: string } {
  const today = dayText(new Date());
  const start = startDate ? dayText(startDate) : today;
  const currentMonth = start.slice(5, 7) === today.slice(5, 7);
  return { startDate: start, endDate: endDate ? dayText(endDate) : currentMonth ? today : monthEnd(start) };
}
