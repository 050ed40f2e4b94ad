import { addMonths } from '@shared/helpers/day';
import type { DateRange } from '../history-list/history-list';

const MAX_MONTHS = 6;

const earlier = (one: string, other: string): string => (one < other ? one : other);

/** Latest end of a range: six months after the start, but not after today. */
export const latestEnd = (startDate: string, today: string): string => earlier(addMonths(startDate, MAX_MONTHS), today);

/** The range after the user has chosen a new start. The end changes only if it has to. */
export function rangeFrom(startDate: string, endDate: string, today: string): DateRange {
  if (endDate <= startDate) return { startDate, endDate: startDate };
  return { startDate, endDate: earlier(endDate, latestEnd(startDate, today)) };
}
