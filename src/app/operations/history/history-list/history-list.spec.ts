/*
 * Checks how `HistoryList` orders its requests and what it shows after each answer. Every call of
 * `ask` is recorded with a `Subject`, so a test decides when, in which order and whether an answer
 * arrives. The clock is fixed because the months and the default date range depend on today.
 */
import { TestBed } from '@angular/core/testing';
import { Subject } from 'rxjs';
import { GlobalHandleService } from '@session/errors/global-handle.service';
import { Visit } from '@ui/page/visit';
import { HistoryList, type HistoryQuery } from './history-list';

/**
 * In order of sending. Index 0 is the request that `begin` makes in `beforeEach`, so a test's own
 * requests start at 1.
 */
let asked: { readonly query: HistoryQuery; readonly answer: Subject<readonly string[]> }[];
let hasAccount: boolean;
let history: HistoryList<string>;
const handleError = vi.fn();

beforeEach(() => {
  // Must come before the list is created, which reads the date for its months. The 31st also tests
  // that going back one month stops at the shorter month's end.
  vi.useFakeTimers({ now: new Date('2026-03-31T10:00:00') });
  asked = [];
  hasAccount = true;
  const visit = new Visit();
  visit.begin();
  TestBed.configureTestingModule({ providers: [{ provide: GlobalHandleService, useValue: { handleError } }] });
  history = TestBed.runInInjectionContext(
    () =>
      new HistoryList<string>({
        visit,
        ask: (query) => {
          const answer = new Subject<readonly string[]>();
          asked.push({ query, answer });
          // The query is recorded in both cases, but without an account nobody subscribes to the
          // answer.
          return hasAccount ? answer : undefined;
        },
      }),
  );
  history.begin();
});
afterEach(() => vi.useRealTimers());

it('shows only the rows of the last choice, also when an earlier answer comes later', () => {
  history.showMonth('02');
  // The request for February has already cancelled the one for March, so the late answer below
  // reaches no subscriber.
  asked[1]?.answer.next(['February']);
  asked[0]?.answer.next(['March']);
  expect([history.month(), history.rows()]).toEqual(['02', ['February']]);
});

it.each(['a failure', 'a company without accounts'])('removes the old rows after %s', (what) => {
  asked[0]?.answer.next(['March']);
  hasAccount = what === 'a failure';
  history.reload();
  // Without an account this error has no subscriber and changes nothing. That is why `hasFailed`
  // is expected to equal `hasAccount`.
  asked[1]?.answer.error(new Error('503'));
  expect([history.rows(), history.isLoading(), history.hasFailed()]).toEqual([[], false, hasAccount]);
});

it('removes the filters one by one, then shows the current month', () => {
  history.applyFilter({ startDate: '2025-12-01', endDate: '2026-01-31', searchType: 'UNAUTHORIZED', status: 'LOCKED' });
  expect(history.filters().map(({ text }) => text)).toEqual(['No autorizadas', 'Bloqueada', '01/12/25 - 31/01/26']);
  for (const filter of ['date', 'status', 'searchType']) history.removeFilter(filter);
  // Skips the first request, from `begin`. After the filtered one, there is one for each removed
  // filter.
  const [, filtered, ...wider] = asked.map(({ query }) => query);
  const march = { startDate: '2026-03-01', endDate: '2026-03-31', searchType: 'AUTHORIZED', status: null };
  expect(filtered).toMatchObject({ searchType: 'UNAUTHORIZED', status: 'LOCKED' });
  // Without its date filter, the list covers one month up to today: 2026-03-31 gives 2026-02-28,
  // as February has no 31st. Removing the last filter goes back to the whole current month.
  expect(wider).toEqual([
    { startDate: '2026-02-28', endDate: '2026-03-31', searchType: 'UNAUTHORIZED', status: 'LOCKED' },
    { startDate: '2026-02-28', endDate: '2026-03-31', searchType: 'UNAUTHORIZED', status: null },
    march,
  ]);
  expect([history.filters(), history.month()]).toEqual([[], '03']);
});
