import { addMonths } from '@shared/helpers/day';
import type { DateRange } from '../history-list/history-list';

const MOST_MONTHS = 6;

const earlier = (one: string, other: string): string => (one < other ? one : other);

/** A range covers six months at most, and no days to come. */
export const latestEnd = (startDate: string, today: string): string =>
  earlier(addMonths(startDate, MOST_MONTHS), today);

/** The range that begins on a newly chosen day. An end that no longer fits moves as little as it can. */
export function rangeFrom(startDate: string, endDate: string, today: string): DateRange {
  if (endDate <= startDate) return { startDate, endDate: startDate };
  return { startDate, endDate: earlier(endDate, latestEnd(startDate, today)) };
}
