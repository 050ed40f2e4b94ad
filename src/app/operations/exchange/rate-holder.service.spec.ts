import { HttpErrorResponse } from '@angular/common/http';
import { TestBed } from '@angular/core/testing';
import { type Event, NavigationEnd, Router } from '@angular/router';
import { NEVER, of, Subject, throwError } from 'rxjs';
import { MoneyExchangeService } from '@bank/exchange/money-exchange.service';
import { SessionEndService } from '@session/session-end.service';
import { RateHolderService } from './rate-holder.service';

const QUOTE = '/quote';
const CONFIRM = '/confirm';
const refusal = (errorCode?: string) => new HttpErrorResponse({ status: 400, error: { errorCode } });

let holder: RateHolderService;
let released: unknown[];
let router: { url: string; events: Subject<Event> };
let sessionEnd: { lastRequests: Set<(token: string) => unknown>; isLeaving: boolean };

beforeEach(() => {
  vi.useFakeTimers();
  released = [];
  router = { url: QUOTE, events: new Subject() };
  sessionEnd = { lastRequests: new Set(), isLeaving: false };
  const unlockReserve = (...request: unknown[]) => of(released.push(request));
  TestBed.configureTestingModule({
    providers: [
      { provide: MoneyExchangeService, useValue: { unlockReserve } },
      { provide: Router, useValue: router },
      { provide: SessionEndService, useValue: sessionEnd },
    ],
  });
  holder = TestBed.inject(RateHolderService);
});
afterEach(() => vi.useRealTimers());

function open(url: string): void {
  router.url = url;
  router.events.next(new NavigationEnd(1, url, url));
}

const reservation = { companyId: 'C1', pages: [CONFIRM, '/accounts'] };
const reserved = of({ trackingId: '1', data: { reserveId: 'R1' } });
function reserve(): void {
  holder.reserve(reserved, reservation).subscribe();
  open(CONFIRM);
}
const save = (answer: Subject<unknown> | typeof NEVER | ReturnType<typeof throwError>) =>
  holder.spend(answer).subscribe({ error: () => undefined });

it.each([
  ['once, when the user leaves', () => undefined, 1],
  ['while the save is out', () => save(NEVER), 0],
  ['after a success', () => save(new Subject()), 0],
  ['when nobody knows whether the save succeeded', () => save(throwError(() => refusal())), 0],
  ['after a refusal, such as a wrong password', () => save(throwError(() => refusal('InvalidPassword.core'))), 1],
  ['after a success that is a refusal', () => holder.spend(of(false), (isSigned) => !isSigned).subscribe(), 1],
  ['that has expired at the bank', () => save(throwError(() => refusal('MoneyExchange.006'))), 0],
  ['that has expired on the phone', () => vi.advanceTimersByTime(300_000), 0],
])('releases a rate %s: %#', (_when, happen, times) => {
  reserve();
  open('/accounts');
  open(CONFIRM);
  happen();
  expect(released).toEqual([]);
  open('/home');
  open(QUOTE);
  expect(released).toHaveLength(times);
});

it.each([
  ['releases a rate', 0, [[{ companyId: 'C1' }, undefined]]],
  ['leaves an expired rate, which may be a colleague’s,', 300_000, []],
] as const)('%s that arrives after the user has gone back', (_what, wait, gone) => {
  const answer = new Subject<{ trackingId: string; data: object }>();
  const asked = holder.reserve(answer, reservation).subscribe();
  asked.unsubscribe();
  vi.advanceTimersByTime(wait);
  expect(released).toEqual([]);
  answer.next({ trackingId: '1', data: {} });
  expect(released).toEqual(gone);
});

/** The user leaves both. The answers come later. */
const leftBehind = {
  'arrives late': () => {
    const late = new Subject<{ trackingId: string; data: object }>();
    holder.reserve(late, reservation).subscribe().unsubscribe();
    return () => late.next({ trackingId: '1', data: {} });
  },
  'is refused late': () => {
    const late = new Subject();
    reserve();
    save(late);
    return () => late.error(refusal('Account.blocked'));
  },
};

it.each([
  ['arrives late', 'the same company, which the later one has replaced', 'C1', []],
  ['arrives late', 'another company', 'C2', [[{ companyId: 'C1' }, undefined]]],
  ['is refused late', 'the same company, which the later one has replaced', 'C1', []],
  ['is refused late', 'another company', 'C2', [[{ companyId: 'C1' }, undefined]]],
] as const)('keeps the rate of a user who has reserved again, when the first one %s: for %s', (...row) => {
  const [how, , companyId, gone] = row;
  const answer = leftBehind[how]();
  open('/transfer');
  holder.reserve(reserved, { companyId, pages: ['/transfer'] }).subscribe();
  answer();
  expect(released).toEqual(gone);
  open('/home');
  expect(released).toEqual([...gone, [{ companyId }, undefined]]);
});

it.each(['arrives late', 'is refused late'] as const)(
  'releases a rate that %s, after a later one was refused',
  (how) => {
    const answer = leftBehind[how]();
    open(QUOTE);
    const refused = throwError(() => refusal('MoneyExchange.003'));
    holder.reserve(refused, reservation).subscribe({ error: () => undefined });
    answer();
    expect(released).toEqual([[{ companyId: 'C1' }, undefined]]);
  },
);

it('releases a rate that the bank has reserved with an incomplete answer', () => {
  const incomplete = new HttpErrorResponse({ status: 200, error: {} });
  holder
    .reserve(
      throwError(() => incomplete),
      reservation,
    )
    .subscribe({ error: () => undefined });
  expect(released).toEqual([[{ companyId: 'C1' }, undefined]]);
});

it('releases a rate whose save is refused after the user has left', () => {
  const answer = new Subject();
  reserve();
  // A page's requests end with it.
  save(answer).unsubscribe();
  open('/home');
  answer.error(refusal('Account.blocked'));
  expect(released).toHaveLength(1);
});

it('releases the rate with the token of the session that ends', () => {
  const signOut = () => sessionEnd.lastRequests.forEach((request) => request('T'));
  signOut();
  expect(released).toEqual([]);
  reserve();
  signOut();
  sessionEnd.isLeaving = true;
  open('/login');
  expect(released).toEqual([[{ companyId: 'C1' }, 'T']]);
});
