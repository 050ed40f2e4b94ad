import { addMonths, dayText } from '@shared/helpers/day';

/** Months that a range of movements may span. */
const LONGEST = 6;

/**
 * What a new first day does to the last one, which moves into the longest range. `latestEnd` is how far the user may then
 * move it back: up to today while the range began less than seven months ago, although that may exceed the longest.
 */
export function rangeFrom(startDate: string, endDate: string): { endDate: string; latestEnd: string } {
  const today = dayText(new Date());
  const longest = addMonths(startDate, LONGEST);
  return {
    endDate: endDate <= startDate ? startDate : endDate < longest ? endDate : longest,
    latestEnd: today < addMonths(startDate, LONGEST + 1) ? today : longest,
  };
}
