/*
 * Runs the loader against the real home store, its reducer and effects, with a fake bank behind
 * them, so a load goes out as dispatched actions and comes back through the selectors. The tests
 * compare what the caller gets with what remains in storage under `products`. The mocks are
 * shared, so they are reset before each test. The balances then have no default answer: a test
 * that gets as far as requesting them has to set one.
 */
import { HttpErrorResponse } from '@angular/common/http';
import { TestBed } from '@angular/core/testing';
import { Router } from '@angular/router';
import { provideEffects } from '@ngrx/effects';
import { provideStore, Store } from '@ngrx/store';
import { NEVER, of, Subject, throwError } from 'rxjs';
import { CustomerService } from '@bank/customer/customer.service';
import { OnboardingService } from '@bank/onboarding/onboarding.service';
import { ProductService } from '@bank/product/product.service';
import { SentOperations } from '@bank/sent-operations';
import { balancesRequest, balancesReset } from '@bank/store/home.actions';
import { HomeEffects } from '@bank/store/home.effects';
import { homeReducer } from '@bank/store/home.reducer';
import { StorageService } from '@phone/storage/storage.service';
import { GlobalHandleService } from '@session/errors/global-handle.service';
import { SessionEndService } from '@session/session-end.service';
import { AlertService } from '@ui/dialogs/alert.service';
import { LoadProductsBalancesService } from './load-products-balances.service';

const products = [{ id: 'A', shortDescription: 'Corriente' }, { id: 'B' }];
const balance = { available: 150.5, accountable: 160, status: '01' };
const unknown = {};
const refusal = { status: 500, error: { errorCode: 'x' } };
const answer = (data: unknown) => of({ trackingId: '1', data });

const bank = { products: vi.fn(), balances: vi.fn() };
const navigate = vi.fn();
const handleError = vi.fn();
const ended$ = new Subject<void>();
let loader: LoadProductsBalancesService;
const stored = () => TestBed.inject(StorageService).get('products');

beforeEach(async () => {
  vi.resetAllMocks();
  bank.products.mockReturnValue(answer(products));
  handleError.mockResolvedValue(true);
  TestBed.configureTestingModule({
    providers: [
      provideStore({ homeReducer }),
      provideEffects(HomeEffects),
      { provide: ProductService, useValue: bank },
      { provide: OnboardingService, useValue: {} },
      { provide: CustomerService, useValue: {} },
      { provide: Router, useValue: { navigate } },
      { provide: GlobalHandleService, useValue: { handleError } },
      { provide: SessionEndService, useValue: { ended$ } },
      { provide: AlertService, useValue: { dialogShow: async () => ({ role: 'primary' }) } },
    ],
  });
  loader = TestBed.inject(LoadProductsBalancesService);
  await TestBed.inject(StorageService).set('token', {});
});

// The first of two entries for one product counts. A name in the balances replaces the product's
// own. `null` and `{}` aren't lists, but they aren't failures either, so the products are still
// stored. Product B has no entry in any case, so its balances stay unknown.
it.each([
  ['one balance', [{ id: 'A', shortDescription: 'Nueva', balances: balance }], ['Nueva', balance]],
  [
    'two for one product',
    [
      { id: 'A', balances: balance },
      { id: 'A', balances: unknown },
    ],
    ['Corriente', balance],
  ],
  ['null', null, ['Corriente', unknown]],
  ['no list', {}, ['Corriente', unknown]],
])('stores the products with their balances when the bank answers %s', async (_what, data, [name, balances]) => {
  bank.balances.mockReturnValue(answer(data));
  const merged = [
    { id: 'A', shortDescription: name, balances },
    { id: 'B', balances: unknown },
  ];
  expect(await loader.loadProducts()).toEqual(merged);
  expect(bank.balances).toHaveBeenCalledWith(['A', 'B']);
  expect(await stored()).toEqual(merged);
});

it.each([
  ['there are no products', () => bank.products.mockReturnValue(answer([])), true],
  ['the products fail', () => bank.products.mockReturnValue(throwError(() => refusal)), true],
  ['the balances fail', () => bank.balances.mockReturnValue(throwError(() => refusal)), true],
  [
    'the session has ended',
    () => {
      bank.products.mockReturnValue(throwError(() => refusal));
      // With `false` from the error handler, the loader must not navigate.
      handleError.mockResolvedValue(false);
    },
    false,
  ],
])('answers an empty list when %s', async (_why, arrange, goesHome) => {
  arrange();
  expect(await loader.loadProducts()).toEqual([]);
  // `loadProducts` answers without waiting for the dialog or the navigation. The timer fires after
  // the pending promises, so both have had their turn by then.
  await new Promise((later) => setTimeout(later));
  expect(navigate.mock.calls).toEqual(goesHome ? [[['main/home']]] : []);
  // This also holds when only the balances fail: the products are then known, but they aren't
  // stored.
  expect(await stored()).toBeUndefined();
});

// The failure is what `SentOperations` reports, and undefined means that the payment succeeded.
// Status 0 leaves the outcome unknown, so money may have moved. After a refusal it hasn't, and the
// stored balances are still right.
it.each([
  ['forgets the balances after a payment', undefined, unknown],
  ['forgets them too when its answer was lost', new HttpErrorResponse({ status: 0 }), unknown],
  ['keeps them after a refusal', new HttpErrorResponse({ status: 400, error: { errorCode: 'x' } }), balance],
])('%s', async (_what, failure, balances) => {
  bank.balances.mockReturnValue(answer([{ id: 'A', balances: balance }]));
  await loader.loadProducts();
  TestBed.inject(SentOperations).next(failure);
  await new Promise((later) => setTimeout(later));
  expect(await stored()).toEqual([
    { ...products[0], balances },
    { ...products[1], balances: unknown },
  ]);
});

it('takes no balances that were asked for before a payment: they may still contain its money', async () => {
  const late = new Subject();
  bank.balances.mockReturnValue(late);
  const loading = loader.loadProducts();
  // The payment has to come after this request. The loader notes its payment count, here 0, just
  // before it asks. The payment makes it 1, and because the two differ, the late balances are
  // dropped. With an earlier payment, both would be 1 and the balances would count.
  await vi.waitFor(() => expect(bank.balances).toHaveBeenCalledOnce());
  TestBed.inject(SentOperations).next(undefined);
  late.next({ trackingId: '', data: [{ id: 'A', balances: balance }] });
  expect(await loading).toEqual(products.map((product) => ({ ...product, balances: unknown })));
});

it('requests the products until the bank has answered once, and the balances each time', async () => {
  bank.products.mockReturnValueOnce(throwError(() => refusal));
  bank.balances.mockReturnValue(answer([]));
  // The failed load leaves no products in the store and never gets to the balances. The second
  // load requests both, and the third finds the products and requests only the balances, which
  // makes two calls of each.
  expect(await loader.loadProducts()).toEqual([]);
  expect(await loader.loadProducts()).toHaveLength(2);
  expect(await loader.loadProducts()).toHaveLength(2);
  expect(bank.products).toHaveBeenCalledTimes(2);
  expect(bank.balances).toHaveBeenCalledTimes(2);
});

it('never mixes the products of one user with the balances of the next', async () => {
  // The first request never answers, so this load is still waiting when the session ends.
  bank.balances.mockReturnValueOnce(NEVER).mockReturnValue(answer([]));
  const loading = loader.loadProducts();
  await vi.waitFor(() => expect(bank.balances).toHaveBeenCalledOnce());
  ended$.next();
  const store = TestBed.inject(Store);
  // These stand for the next user's load. A first load that still listened to the store would take
  // this answer for its own, and would store the earlier user's products with it.
  store.dispatch(balancesReset());
  store.dispatch(balancesRequest({ products: [] }));
  expect(await loading).toEqual([]);
  expect(await stored()).toBeUndefined();
});
