import { rangeFrom } from './movement-range';

it.each([
  ['nine months back: six of them', '2026-03-10', '2026-12-25', '2026-09-10', '2026-09-10'],
  [
    'six months and some days back: the end moves, and may go back to today',
    '2026-06-20',
    '2026-12-25',
    '2026-12-20',
    '2026-12-25',
  ],
  ['a day short of seven months back', '2026-05-26', '2026-12-25', '2026-11-26', '2026-12-25'],
  ['seven months back', '2026-05-25', '2026-12-25', '2026-11-25', '2026-11-25'],
  ['a day that the last month lacks', '2025-12-31', '2026-12-25', '2026-06-30', '2026-06-30'],
  ['after the end', '2026-12-10', '2026-12-01', '2026-12-10', '2026-12-25'],
  ['within the range', '2026-12-01', '2026-12-25', '2026-12-25', '2026-12-25'],
])('changes the range for a first day %s', (_what, startDate, lastDay, endDate, latestEnd) => {
  expect(rangeFrom({ startDate, endDate: lastDay }, '2026-12-25')).toEqual({ endDate, latestEnd });
});
