import { TestBed } from '@angular/core/testing';
import type { AuthorizationItem } from '@bank/authorization/authorization';
import { AuthorizationService } from '@bank/authorization/authorization.service';
import { GlobalHandleService } from '@session/errors/global-handle.service';
import { AlertService } from '@ui/dialogs/alert.service';
import { Visit } from '@ui/page/visit';
import { InboxList } from './inbox-list';
import { rowOf } from './selection';

/** "x" stands for an exchange, "." for any other request. */
it.each([
  ['an exchange and another request', '.x', [1, 0], [1]],
  ['another request and an exchange', '.x', [0, 1], [0]],
  ['the last three of 42', '.'.repeat(42), Array.from({ length: 42 }, (_, index) => index), [...Array(40).keys()]],
])('takes only what the bank accepts when rows are tapped at the same instant: %s', (_what, kinds, taps, expected) => {
  const unused = [AuthorizationService, GlobalHandleService];
  TestBed.configureTestingModule({
    providers: [
      ...unused.map((provide) => ({ provide, useValue: {} })),
      { provide: AlertService, useValue: { dialogShow: async () => ({}) } },
    ],
  });
  const list = TestBed.runInInjectionContext(() => new InboxList({ visit: new Visit(), hasExchange: true }));
  const rows = [...kinds].map((kind, index) =>
    rowOf({ requestNumber: `${index}`, processOnlyOne: kind === 'x' } as AuthorizationItem),
  );
  list.rows.set(rows);
  // The page has not been drawn again, so the taps still name the first rows.
  for (const tapped of taps) if (rows[tapped]) list.toggle(rows[tapped]);
  expect(list.selected().map(({ requestNumber }) => Number(requestNumber))).toEqual(expected);
  // Their boxes must lose the tick.
  const refused = list.rows().flatMap(({ refusals }, index) => (refusals ? [index] : []));
  expect(refused).toEqual(taps.filter((tapped) => !expected.includes(tapped)));
});
