const DAY = 86_400_000;
const LIMA_BEHIND_UTC = 5 * 3_600_000;

/** "YYYY-MM-DD HH:mm:ss" on the bank's own clock, which is Lima's whatever this machine's zone is. */
export const bankTime = (moment: number, daysAgo = 0): string =>
  new Date(moment - daysAgo * DAY - LIMA_BEHIND_UTC).toISOString().slice(0, 19).replace('T', ' ');

/** "YYYY-MM-DD" on the same clock. */
export const bankDay = (moment: number, daysAgo = 0): string => bankTime(moment, daysAgo).slice(0, 10);

/** Whole days from one day to another. */
export const daysBetween = (from: string, to: string): number => Math.round((Date.parse(to) - Date.parse(from)) / DAY);
