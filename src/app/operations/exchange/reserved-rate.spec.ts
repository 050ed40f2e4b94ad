import { Injectable } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { Router } from '@angular/router';
import { NavController } from '@ionic/angular/nav-controller';
import { type Observable, of, Subject, throwError } from 'rxjs';
import { MoneyExchangeService } from '@bank/exchange/money-exchange.service';
import { GlobalHandleService } from '@session/errors/global-handle.service';
import { SessionEndService } from '@session/session-end.service';
import { AlertService } from '@ui/dialogs/alert.service';
import { LoadingService } from '@ui/dialogs/loading.service';
import { type RateOffer, type RenewedRate, ReservedRate } from './reserved-rate';

const TIME_OVER = 'Deberás volver a cotizar';
type Comparison = RateOffer<number>['comparison'];
const EARLIER = new Date('2026-03-02T10:00:00Z');
const LATER = new Date('2026-03-02T10:05:00Z');

/** A flow with plain numbers as quotes. */
@Injectable()
class Flow extends ReservedRate<number> {
  readonly happened: string[] = [];
  comparison: Comparison = 'BETTER';
  answers: { quote: Observable<number>; reserve: Observable<RenewedRate>; signature?: Observable<boolean> } = {
    quote: of(3.7),
    reserve: of({ rate: 3.7, arrivedAt: LATER }),
  };

  protected readonly pages = ['/confirm'];
  protected readonly words = { decline: 'No, volver', back: 'Regresar' };
  protected quote = () => this.answers.quote;
  protected compare = (quote: number) =>
    of({ comparison: this.comparison, quote, operation: 'VENTA' as const, rate: quote });
  protected take = (quote: number) => this.happened.push(`took ${quote}`);
  protected reserve = () => this.answers.reserve;
  protected override checkSignature = () => this.answers.signature;
  protected override exceedsLimits = () => this.happened.push('over the limits');
  protected dropQuote = async () => void this.happened.push('dropped the quote');
  protected goBack = async () => void this.happened.push('back');

  userReserves(): void {
    this.begin(EARLIER);
  }
}

const shown: { title?: string; message?: string; answer(role: 'primary' | 'secondary'): void }[] = [];
const told: unknown[] = [];
const ended = new Subject<void>();
let url = '/confirm';
let flow: Flow;

beforeEach(() => {
  vi.useFakeTimers();
  url = '/confirm';
  shown.length = told.length = 0;
  const dialogShow = (dialog: object) =>
    new Promise((answer) => shown.push({ ...dialog, answer: (role) => answer({ role }) }));
  TestBed.configureTestingModule({
    providers: [
      Flow,
      { provide: Router, useValue: Object.defineProperty({}, 'url', { get: () => url }) },
      { provide: NavController, useValue: { navigateRoot: async (page: string) => flow.happened.push(page) } },
      { provide: AlertService, useValue: { dialogShow } },
      { provide: LoadingService, useValue: { show: async () => undefined, dismiss: async () => undefined } },
      { provide: SessionEndService, useValue: { ended$: ended, lastRequests: new Set() } },
      { provide: MoneyExchangeService, useValue: { unlockReserve: () => of({}) } },
      { provide: GlobalHandleService, useValue: { handleError: async (failure: unknown) => told.push(failure) > 0 } },
    ],
  });
  flow = TestBed.inject(Flow);
  flow.userReserves();
});

afterEach(() => {
  document.body.innerHTML = '';
  vi.useRealTimers();
});

const settle = () => vi.advanceTimersByTimeAsync(0);
async function end(onScreen?: boolean) {
  void flow.onTimerEnded(onScreen);
  await settle();
}
async function answer(role: 'primary' | 'secondary') {
  shown.at(-1)?.answer(role);
  await settle();
}

it('offers the current rate once, then the user has to quote again', async () => {
  await end();
  expect(shown[0]?.message).toContain('VENTA: <b>3.7</b>');
  await answer('primary');
  expect(flow.happened).toEqual(['took 3.7']);
  expect(flow.currentDate()).toBe(LATER);

  await end();
  expect(shown[1]?.message).toContain(TIME_OVER);
  await answer('primary');
  expect(flow.happened).toEqual(['took 3.7', 'dropped the quote', 'back']);
});

it('waits 30 seconds for an answer, then closes only its own dialog', async () => {
  const closed: string[] = [];
  document.body.innerHTML = '<ion-alert id="other"></ion-alert><ion-alert id="offer" class="rate-offer"></ion-alert>';
  for (const alert of document.body.children) Object.assign(alert, { dismiss: async () => closed.push(alert.id) });
  await end();
  await vi.advanceTimersByTimeAsync(30_000);
  expect(shown).toHaveLength(1);
  await vi.advanceTimersByTimeAsync(1000);
  expect([closed, shown[1]?.message]).toEqual([['offer'], expect.stringContaining(TIME_OVER)]);
  await answer('secondary');
  expect(flow.happened).toEqual(['dropped the quote', 'main/home']);
});

it.each([
  ['secondary', ['took 3.7', 'dropped the quote', 'back']],
  ['primary', ['took 3.7']],
] as const)('asks again when the rate moved while the user read the offer: %s', async (role, happened) => {
  flow.answers = { ...flow.answers, reserve: of({ rate: 3.8, arrivedAt: LATER }) };
  await end();
  await answer('primary');
  expect(shown[1]?.message).toContain('3.8');
  await answer(role);
  expect(flow.happened).toEqual(happened);
});

it.each([
  ['is enough', of(true), ['took 3.7'], LATER, true],
  ['is no longer enough', of(false), ['took 3.7'], EARLIER, false],
  [
    'cannot send so much',
    throwError(() => ({ error: { errorCode: 'intranet.endorsement.emptylist.0001' } })),
    ['took 3.7', 'over the limits'],
    EARLIER,
    true,
  ],
])('checks again who has to sign: the user’s signature %s', async (_case, signature, happened, from, isSingle) => {
  flow.answers = { ...flow.answers, signature };
  await end();
  await answer('primary');
  expect([flow.happened, flow.currentDate(), flow.isSingleSignature()]).toEqual([happened, from, isSingle]);
});

it.each([true, false])('handles the end of the rate only after a running request (on screen: %s)', async (onScreen) => {
  flow.showAlerts = false;
  await end(onScreen);
  await vi.advanceTimersByTimeAsync(60_000);
  expect([shown, flow.happened]).toEqual([[], []]);

  flow.showAlerts = true;
  await vi.advanceTimersByTimeAsync(500);
  expect([shown.length, flow.happened]).toEqual(onScreen ? [1, []] : [0, ['dropped the quote', 'back']]);
});

it('ignores the end of the rate when the request succeeds', async () => {
  flow.showAlerts = false;
  await end();
  flow.clearVariables();
  flow.showAlerts = true;
  await vi.advanceTimersByTimeAsync(60_000);
  expect(shown).toEqual([]);
});

it.each([
  ['MoneyExchange.005', 'operaciones diarias', 0],
  ['MoneyExchange.003', 'En curso', 0],
  ['ServerError', undefined, 1],
])('shows why there is no new rate, then the user has to quote again: %s', async (errorCode, title, others) => {
  const failure = { error: { errorCode, shortMessage: 'En curso' } };
  flow.answers = { ...flow.answers, reserve: throwError(() => failure) };
  await end();
  await answer('primary');
  if (title) {
    expect(shown[1]?.title).toContain(title);
    await answer('primary');
  }
  expect(told).toHaveLength(others);
  expect(flow.happened).toEqual(['took 3.7', 'dropped the quote', 'back']);
});

it.each([
  ['on another page', () => (url = '/main/home')],
  ['after a sign-out', () => ended.next()],
  ['in a new transfer', () => flow.clearVariables()],
])('asks nothing %s', async (_where, leave) => {
  const quote = new Subject<number>();
  flow.answers = { ...flow.answers, quote };
  await end();
  leave();
  quote.next(3.7);
  await vi.advanceTimersByTimeAsync(60_000);
  expect(shown).toEqual([]);
});

it('warns the user before it releases the rate', async () => {
  void flow.leave('Regresar');
  await answer('secondary');
  expect(flow.happened).toEqual([]);
  void flow.leave('Regresar');
  await answer('primary');
  expect([flow.happened, flow.currentDate()]).toEqual([['dropped the quote', 'back'], undefined]);
});

it.each([
  ['stays', 'secondary', 2, []],
  ['goes back', 'primary', 1, ['dropped the quote', 'back']],
] as const)(
  'handles the end of the rate after the warning only if the user %s',
  async (_case, role, dialogs, steps) => {
    void flow.leave('Regresar');
    await end();
    expect(shown).toHaveLength(1);
    await answer(role);
    await vi.advanceTimersByTimeAsync(1000);
    expect([shown.length, flow.happened]).toEqual([dialogs, steps]);
  },
);
