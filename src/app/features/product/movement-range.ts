import { addMonths } from '@shared/helpers/day';

/** Months that a range of movements may span. */
const LONGEST = 6;

export interface DateRange {
  readonly startDate: string;
  readonly endDate: string;
}

/**
 * The last day that a new first day allows. `latestEnd` is how far the user may move it back then: up to today if the
 * range began less than seven months ago, although that may be longer than six.
 */
export function rangeFrom({ startDate, endDate }: DateRange, today: string): { endDate: string; latestEnd: string } {
  const longest = addMonths(startDate, LONGEST);
  return {
    endDate: endDate <= startDate ? startDate : endDate < longest ? endDate : longest,
    latestEnd: today < addMonths(startDate, LONGEST + 1) ? today : longest,
  };
}
