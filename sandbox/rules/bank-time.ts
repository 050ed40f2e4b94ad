const DAY_MS = 86_400_000;
const LIMA_BEHIND_UTC_MS = 5 * 3_600_000;

/** "YYYY-MM-DD HH:mm:ss" in Lima's time zone, whatever this machine's zone is. */
export const bankTime = (moment: number, daysAgo = 0): string =>
  new Date(moment - daysAgo * DAY_MS - LIMA_BEHIND_UTC_MS).toISOString().slice(0, 19).replace('T', ' ');

/** "YYYY-MM-DD" in the same time zone. */
export const bankDay = (moment: number, daysAgo = 0): string => bankTime(moment, daysAgo).slice(0, 10);

/** Noon of a day, some months before the given moment. Day 0 is the last day of the month before. */
export function noonOf(moment: number, monthsAgo: number, day: number): number {
  const [year = 0, month = 0] = bankDay(moment).split('-').map(Number);
  return Date.UTC(year, month - 1 - monthsAgo, day, 12) + LIMA_BEHIND_UTC_MS;
}

/** Whole days from one day to another. */
export const daysBetween = (from: string, to: string): number =>
  Math.round((Date.parse(to) - Date.parse(from)) / DAY_MS);
