/*
 * Checks the days of the two newest months, also across a new year, and that twelve different
 * months are listed.
 */
import { lastTwelveMonths } from './months';

afterEach(() => vi.useRealTimers());

it.each([
  ['2026-03-31', true, ['Marzo', '2026-03-01', '2026-03-31'], ['Febrero', '2026-02-01', '2026-02-28']],
  ['2026-05-15', true, ['Mayo', '2026-05-01', '2026-05-15'], ['Abril', '2026-04-01', '2026-04-30']],
  ['2026-05-15', false, ['Mayo', '2026-05-01', '2026-05-31'], ['Abril', '2026-04-01', '2026-04-30']],
  ['2028-01-01', true, ['Enero', '2028-01-01', '2028-01-01'], ['Diciembre', '2027-12-01', '2027-12-31']],
])('lists the months up to %s, each with its days', (today, upToToday, ...newest) => {
  // Local time late in the evening: west of Greenwich, a conversion to UTC would already give the
  // next day.
  vi.useFakeTimers({ now: new Date(`${today}T23:30:00`) });
  const months = lastTwelveMonths({ upToToday });
  expect(months.slice(0, 2).map(({ text, firstDay, lastDay }) => [text, firstDay, lastDay])).toEqual(newest);
  expect(new Set(months.map(({ value }) => value)).size).toBe(12);
});
