import { TestBed } from '@angular/core/testing';
import { NEVER } from 'rxjs';
import type { AuthorizationItem } from '@bank/authorization/authorization';
import type { AuthorizationRequest } from '@bank/authorization/authorization-request';
import { AuthorizationService } from '@bank/authorization/authorization.service';
import { GlobalHandleService } from '@session/errors/global-handle.service';
import { AlertService } from '@ui/dialogs/alert.service';
import { Visit } from '@ui/page/visit';
import { InboxList } from './inbox-list';
import { rowOf } from './selection';

/** The companies whose requests the list has asked for. */
const asked: (string | undefined)[] = [];
const authorizationsByCompany = ({ companyId }: AuthorizationRequest) => {
  asked.push(companyId);
  return NEVER;
};

function inboxList(): InboxList {
  const visit = new Visit();
  visit.begin();
  TestBed.configureTestingModule({
    providers: [
      { provide: AuthorizationService, useValue: { authorizationsByCompany } },
      { provide: GlobalHandleService, useValue: {} },
      { provide: AlertService, useValue: { dialogShow: async () => ({}) } },
    ],
  });
  return TestBed.runInInjectionContext(() => new InboxList({ visit, hasExchange: true }));
}

it('keeps a company that the user chooses in the first second', () => {
  vi.useFakeTimers();
  const list = inboxList();
  const all = { companyId: '0', type: 'TRANSACTIONAL', isPending: true } as const;
  list.begin(all);
  list.load({ ...all, companyId: 'C2' });
  vi.advanceTimersByTime(1000);
  vi.useRealTimers();
  expect(asked).toEqual(['C2']);
});

/** "x" stands for an exchange, "?" for a request without its number, "." for any other one. */
it.each([
  ['an exchange and another request', '.x', [1, 0], [1]],
  ['another request and an exchange', '.x', [0, 1], [0]],
  ['a request without its number and another one', '?.', [0, 1], [1]],
  ['the last three of 42', '.'.repeat(42), Array.from({ length: 42 }, (_, index) => index), [...Array(40).keys()]],
])('takes only what the bank accepts when rows are tapped at the same instant: %s', (_what, kinds, taps, expected) => {
  const list = inboxList();
  const rows = [...kinds].map((kind, index) =>
    rowOf({ requestNumber: kind === '?' ? '' : `${index}`, processOnlyOne: kind === 'x' } as AuthorizationItem),
  );
  list.rows.set(rows);
  // The page has not been drawn again, so the taps still name the first rows.
  for (const tapped of taps) if (rows[tapped]) list.toggle(rows[tapped]);
  expect(list.selected().map(({ requestNumber }) => Number(requestNumber))).toEqual(expected);
  // Their boxes must lose the tick.
  const refused = list.rows().flatMap(({ refusals }, index) => (refusals ? [index] : []));
  expect(refused).toEqual(taps.filter((tapped) => !expected.includes(tapped)));
});
