const DAY = 86_400_000;
const LIMA_BEHIND_UTC = 5 * 3_600_000;

/** "YYYY-MM-DD HH:mm:ss" on the bank's own clock, which is Lima's whatever this machine's zone is. */
export const bankTime = (moment: number, daysAgo = 0): string =>
  new Date(moment - daysAgo * DAY - LIMA_BEHIND_UTC).toISOString().slice(0, 19).replace('T', ' ');

/** "YYYY-MM-DD" on the same clock. */
export const bankDay = (moment: number, daysAgo = 0): string => bankTime(moment, daysAgo).slice(0, 10);

/** Noon of a day in the month so many months before the moment; day 0 is the last of the month before that. */
export function noonOf(moment: number, monthsAgo: number, day: number): number {
  const [year = 0, month = 0] = bankDay(moment).split('-').map(Number);
  return Date.UTC(year, month - 1 - monthsAgo, day, 12) + LIMA_BEHIND_UTC;
}

/** Whole days from one day to another. */
export const daysBetween = (from: string, to: string): number => Math.round((Date.parse(to) - Date.parse(from)) / DAY);
