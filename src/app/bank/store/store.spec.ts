/*
 * Checks the home and transfer stores with their real reducers and effects, against services that
 * answer only when a test says so. A test dispatches actions, answers the recorded calls by their
 * position, and compares the selected state or the names of the calls. This makes it possible to
 * answer late, after a reset or after a newer request. Transfer requests reach the services with a
 * delay because their client is loaded lazily, so those tests wait before they answer.
 */
import { TestBed } from '@angular/core/testing';
import { provideEffects } from '@ngrx/effects';
import { provideStore, Store } from '@ngrx/store';
import { Subject } from 'rxjs';
import { CustomerService } from '@bank/customer/customer.service';
import type { CompanyRateRequest } from '@bank/exchange/company-rate';
import { OnboardingService } from '@bank/onboarding/onboarding.service';
import { ProductService } from '@bank/product/product.service';
import { TransferService } from '@bank/transfer/transfer.service';
import * as home from './home.actions';
import { HomeEffects } from './home.effects';
import { homeReducer, selectBalances, selectExchangeRate, selectProducts, selectTutorial } from './home.reducer';
import * as transfer from './transfer.actions';
import { TransferEffects } from './transfer.effects';
import { selectCountries, selectFrequent, transferReducer } from './transfer.reducer';

/**
 * Names of the service methods that the effects call. An effect that calls a method not listed
 * here would fail, because the fake client wouldn't have it.
 */
const REQUESTS = [
  'tutorialRequest',
  'products',
  'balances',
  'exchangeRate',
  'frequentThirdTransfers',
  'frequentOwnTransfers',
  'frequentTransferAbroad',
  'getCountries',
];

/** A bank that answers when the test wants it. `calls` contains the requests in their order. */
function setUp() {
  // The position in this list is the number that `answer` takes. Calls are recorded when the
  // method is called, even if their result is dropped later.
  const calls: { name: string; answer: Subject<unknown> }[] = [];
  const ask = (name: string) => () => {
    const answer = new Subject<unknown>();
    calls.push({ name, answer });
    return answer;
  };
  // One object stands in for all four services, which works because their method names don't
  // overlap.
  const client = Object.fromEntries(REQUESTS.map((name) => [name, ask(name)]));
  TestBed.configureTestingModule({
    providers: [
      provideStore({ homeReducer, transferReducer }),
      provideEffects(HomeEffects, TransferEffects),
      ...[CustomerService, OnboardingService, ProductService, TransferService].map((service) => ({
        provide: service,
        useValue: client,
      })),
    ],
  });
  const store = TestBed.inject(Store);
  // Completing matters as much as the value: forkJoin in the transfer effects emits only when all
  // its calls have completed. If there is no call at that position, nothing happens, so a test
  // must wait with `asked` before it answers a transfer request.
  const answer = (at: number, data: unknown) => {
    calls[at]?.answer.next({ trackingId: 't', data });
    calls[at]?.answer.complete();
  };
  /** The client of an area is loaded with its first request. */
  const asked = (times: number) => vi.waitFor(() => expect(calls).toHaveLength(times));
  return { store, calls, answer, asked, names: () => calls.map(({ name }) => name) };
}

/** Long enough to notice a request that must not be sent. */
const settled = () => new Promise((later) => setTimeout(later));

/**
 * The cast leaves out the rest of the request, since the effect itself reads only `companyID`.
 */
const rateOf = (companyID: string) => home.exchangeByCompanyRequest({ payload: { companyID } as CompanyRateRequest });
/**
 * Exactly the two members that failureRecord keeps.
 */
const REFUSED = { status: 500, error: { errorCode: 'x', trackingId: 't' } };

// Company A's answer comes while B is loading. It must change nothing, so the part still shows B
// as loading; only the second answer fills it.
it('keeps only the rate of the last requested company', () => {
  const { store, answer } = setUp();
  const rate = store.selectSignal(selectExchangeRate);
  store.dispatch(rateOf('A'));
  store.dispatch(rateOf('B'));
  answer(0, 'rate of A');
  expect(rate()).toEqual({ loading: true, loaded: false, companyID: 'B' });
  answer(1, 'rate of B');
  expect(rate()).toEqual({ data: 'rate of B', loading: false, loaded: true, companyID: 'B' });
});

it('reports a failure, and sends the next request', () => {
  const { store, calls, answer } = setUp();
  const balances = store.selectSignal(selectBalances);
  store.dispatch(home.balancesRequest({ products: ['1'] }));
  // The extra `headers` must not reach the store, so the state is compared with REFUSED alone.
  calls[0]?.answer.error({ ...REFUSED, headers: 'of the HTTP layer' });
  expect(balances()).toEqual({ error: REFUSED, loading: false, loaded: true });
  // Works only if the first failure hasn't ended the effect.
  store.dispatch(home.balancesRequest({ products: ['1'] }));
  answer(1, []);
  expect(balances()).toEqual({ data: [], loading: false, loaded: true });
});

// Each row holds a label, the selector of a part, the action that requests it and the action that
// resets it. A new part that must be emptied for the next user belongs in this table.
it.each([
  ['products', selectProducts, home.productRequest(), home.productReset()],
  ['balances', selectBalances, home.balancesRequest({ products: ['1'] }), home.balancesReset()],
  ['rate', selectExchangeRate, rateOf('A'), home.exchangeByCompanyReset()],
  [
    'frequent transfers',
    selectFrequent,
    transfer.frequentTransferRequest({ validate: '1' }),
    transfer.frequentTransferReset({ validate: 'all' }),
  ],
])('drops %s that arrive after a reset, so that the next user never sees them', async (_what, part, request, reset) => {
  const { store, answer, asked } = setUp();
  store.dispatch(request);
  // Without this wait the reset would come before the lazily loaded client was asked, and there
  // would be no call to answer late.
  await asked(1);
  store.dispatch(reset);
  answer(0, 'of the last user');
  // Searches the whole part as text, so the old answer is found in whatever member it might have
  // landed.
  expect(JSON.stringify(store.selectSignal<object>(part)())).not.toContain('last user');
});

// Tutorial and countries are requested twice but sent once, while products are sent both times.
// The answers go by position: 0 for the tutorial, 1 for the countries, 2 for the first products.
it('requests only what it does not have yet', async () => {
  const { store, answer, asked, names } = setUp();
  store.dispatch(home.tutorialRequest());
  answer(0, { tutorialDone: true });
  store.dispatch(home.tutorialRequest());
  store.dispatch(transfer.countriesRequest());
  await asked(2);
  answer(1, []);
  // The empty list counts as loaded, so this sends nothing.
  store.dispatch(transfer.countriesRequest());
  store.dispatch(home.productRequest());
  answer(2, ['old']);
  store.dispatch(home.productRequest());
  // A countries request sent by mistake would appear only after the lazy client has resolved, so
  // the names are compared after a pause.
  await settled();

  expect(names()).toEqual(['tutorialRequest', 'getCountries', 'products', 'products']);
  expect(store.selectSignal(selectTutorial)().data).toEqual({ tutorialDone: true });
  expect(store.selectSignal(selectCountries)().data).toEqual([]);
  // The second products request is still unanswered here. The old list stays, and the part doesn't
  // show as loading.
  expect(store.selectSignal(selectProducts)()).toEqual({ data: ['old'], loading: false, loaded: true });
});

// Follows the three kinds through a full load, a request that isn't needed, and the reset and
// reload of one kind.
it('keeps frequent transfers by kind', async () => {
  const { store, answer, asked, names } = setUp();
  const frequent = store.selectSignal(selectFrequent);
  store.dispatch(transfer.frequentTransferRequest({ validate: 'all' }));
  await asked(3);
  // The calls are made in the order third, own, abroad, so positions 0, 1 and 2 match this list.
  [['third'], ['own'], ['abroad']].forEach((list, at) => answer(at, list));
  const list = (kind: string) => ({ trackingId: 't', data: [kind] });
  expect(frequent().data).toEqual({ third: list('third'), own: list('own'), abroad: list('abroad') });

  // All three kinds are held, so the number of calls must stay at three.
  store.dispatch(transfer.frequentTransferRequest({ validate: '2' }));
  await settled();
  expect(names()).toHaveLength(3);

  // Only "2" is emptied. The missing kind lets the next request through, and its answer, the call
  // at position 3, is merged with the two kinds that were kept.
  store.dispatch(transfer.frequentTransferReset({ validate: '2' }));
  expect(frequent()).toMatchObject({ data: { third: list('third'), own: undefined }, loaded: false });
  store.dispatch(transfer.frequentTransferRequest({ validate: '2' }));
  await asked(4);
  answer(3, ['new']);
  expect(frequent().data).toEqual({ third: list('third'), own: list('new'), abroad: list('abroad') });
});
