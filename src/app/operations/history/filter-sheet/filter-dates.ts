import { addMonths, type RangeRule } from '@shared/helpers/day';

const MAX_MONTHS = 6;

const earlier = (one: string, other: string): string => (one < other ? one : other);

/** A range has six months at most and ends today at the latest. The end changes only if it has to. */
export const historyRange: RangeRule = ({ startDate, endDate }, today) => {
  const latestEnd = earlier(addMonths(startDate, MAX_MONTHS), today);
  return { endDate: endDate <= startDate ? startDate : earlier(endDate, latestEnd), latestEnd };
};
