import { addMonths, type RangeRule } from '@shared/helpers/day';

/** Longest range in months. */
const MAX_MONTHS = 6;

/**
 * Moves the end of a range when its start changes, so that the range is not longer than six months. `latestEnd` is the
 * latest end that the user can choose afterwards. The bank wants it to be today for a start up to seven months ago.
 */
export const rangeFrom: RangeRule = ({ startDate, endDate }, today) => {
  const longest = addMonths(startDate, MAX_MONTHS);
  return {
    endDate: endDate <= startDate ? startDate : endDate < longest ? endDate : longest,
    latestEnd: today < addMonths(startDate, MAX_MONTHS + 1) ? today : longest,
  };
};
