import { bankTime } from '../bank-time.ts';

/** `count` moments of the current month, evenly spread and given in days before now. The newest is the first. */
export function thisMonth(count: number, now: number): number[] {
  const [, day = 1, hours = 0, minutes = 0] = /(\d\d) (\d\d):(\d\d)/.exec(bankTime(now))?.map(Number) ?? [];
  const monthSoFar = day - 1 + hours / 24 + minutes / 1440;
  return Array.from({ length: count }, (_, index) => (monthSoFar * (index + 0.5)) / count);
}
