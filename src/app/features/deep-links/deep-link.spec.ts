/*
 * Follows a link from the listener to the navigation, with both deep-link services and the store
 * real, and with fakes for the bank, the storage, the dialogs and the router. A link enters
 * through `follow`, which the listener registers in `init`; the tests for the time after sign-in
 * call `redirect` directly. Each navigation lands in `opened`, which the tests compare with the
 * expected page. The fakes are shared, so `beforeEach` puts them back to a signed-in user with two
 * companies and accounts in two currencies.
 */
import { TestBed } from '@angular/core/testing';
import { Router } from '@angular/router';
import { NavController } from '@ionic/angular/nav-controller';
import { provideEffects } from '@ngrx/effects';
import { provideStore } from '@ngrx/store';
import { of, Subject, throwError } from 'rxjs';
import { AnalitycUsecase } from '@analytics/analityc.usecase';
import { CustomerService } from '@bank/customer/customer.service';
import { MoneyExchangeService } from '@bank/exchange/money-exchange.service';
import { OnboardingService } from '@bank/onboarding/onboarding.service';
import { ProductService } from '@bank/product/product.service';
import { HomeEffects } from '@bank/store/home.effects';
import { homeReducer } from '@bank/store/home.reducer';
import { MoneyExchangeGeneralService } from '@features/money-exchange/money-exchange-general.service';
import { PhoneAppService } from '@phone/phone-app.service';
import { PlatformService } from '@phone/platform.service';
import { EncryptionService } from '@phone/storage/encryption.service';
import { StorageService } from '@phone/storage/storage.service';
import { GlobalHandleService } from '@session/errors/global-handle.service';
import { SessionEndService } from '@session/session-end.service';
import { MemoryStorage } from '@session/session.testing';
import { AlertService } from '@ui/dialogs/alert.service';
import { LoadingService } from '@ui/dialogs/loading.service';
import { DeepLinkService } from './deep-link-opener.service';
import { DeepLinksService } from './deep-link-listener.service';

const soles = { id: 'A', currency: { code: 'PEN' } };
const dollars = { id: 'B', currency: { code: 'USD' } };
/**
 * C1 comes first, so it is the one taken when no shown company is stored.
 */
const companies = [
  { id: 'C1', documentNumber: '201' },
  { id: 'C2', documentNumber: '202' },
];
const refusal = { status: 500, error: { errorCode: 'x' } };
const answer = (data: unknown) => of({ trackingId: '1', data });

/**
 * One object takes the place of three bank services, so a test changes an answer in one place.
 */
const bank = { products: vi.fn(), balances: vi.fn(), exchangeRate: vi.fn() };
const warn = vi.fn();
const handlePageError = vi.fn();
const redirectionDeepLink = vi.fn();
/**
 * The listener reads `url` anew for each link, so a test sets it before `follow`. The fake
 * navigation doesn't change it.
 */
const router = { url: '/' };
const opened: unknown[] = [];
let storage: MemoryStorage;
let customer: object | null;
let ended$: Subject<void>;
let sessionEnd: { ended$: Subject<void>; isLeaving: boolean; lastRequests: Set<unknown> };
let follow: (link: string) => void;

/**
 * Gives pending promises time to run, for tests that expect nothing to happen. The 20 ms are
 * shorter than the 500 ms between two checks of a busy screen, so this works only while the screen
 * is free.
 */
const settled = () => new Promise((later) => setTimeout(later, 20));
/**
 * Compares the whole list, so a second navigation before the check would fail it too.
 */
const opens = (page: unknown) => vi.waitFor(() => expect(opened).toEqual([page]));

beforeEach(async () => {
  // This also removes the results of the mocks, so each one that a test relies on is set again
  // below.
  vi.resetAllMocks();
  router.url = '/main/home';
  opened.length = 0;
  storage = new MemoryStorage();
  for (const [key, value] of Object.entries({
    token: {},
    companies,
    products: [soles, dollars],
    permission: ['THIRD_TRANSFER'],
  }))
    storage.values.set(key, value);
  // The fake decryption reads this variable at each call, so a test can still change the user
  // after the setup.
  customer = { passwordActive: true };
  ended$ = new Subject();
  sessionEnd = { ended$, isLeaving: false, lastRequests: new Set() };
  warn.mockResolvedValue({ role: 'primary' });
  handlePageError.mockResolvedValue(true);
  // The bank answers with soles only, while soles and dollars are stored. This way a test can tell
  // loaded accounts from stored ones.
  bank.products.mockReturnValue(answer([soles]));
  bank.balances.mockReturnValue(answer(null));
  bank.exchangeRate.mockReturnValue(answer({ sale: 3.7 }));
  TestBed.configureTestingModule({
    providers: [
      provideStore({ homeReducer }),
      provideEffects(HomeEffects),
      ...[ProductService, CustomerService, MoneyExchangeService].map((provide) => ({ provide, useValue: bank })),
      { provide: OnboardingService, useValue: {} },
      { provide: StorageService, useValue: storage },
      { provide: EncryptionService, useValue: { decryptData: async () => customer } },
      { provide: PlatformService, useValue: { ready: async () => undefined } },
      {
        provide: PhoneAppService,
        useValue: { onUrlOpen: (listener: typeof follow) => (follow = listener), removeAllListeners: () => undefined },
      },
      { provide: AnalitycUsecase, useValue: { redirectionDeepLink } },
      { provide: AlertService, useValue: { warn } },
      { provide: GlobalHandleService, useValue: { handlePageError } },
      { provide: SessionEndService, useValue: sessionEnd },
      { provide: LoadingService, useValue: { show: async () => undefined, dismiss: async () => undefined } },
      { provide: Router, useValue: router },
      { provide: NavController, useValue: { navigateRoot: async (page: unknown) => opened.push(page) } },
    ],
  });
  TestBed.inject(DeepLinksService).init();
  // `ready` is already resolved, so one turn is enough for the listener to reach `follow`. Without
  // it, a test could call undefined or the listener of the test before.
  await Promise.resolve();
});

it.each([
  ['before the first page', '/', 'quenora://app/login/TRANSFER', 'TRANSFER'],
  ['before the first page, without a name', '/', 'quenora://app', undefined],
  ['during a second factor', '/multi-company', 'https://bank.example/login/CHANGE?utm=mail', 'CHANGE'],
])('opens sign-in first for a user who is not signed in: %s', async (_when, url, link, target) => {
  router.url = url;
  // While the app starts, the profile of an earlier session is still stored.
  customer = url === '/multi-company' ? null : { passwordActive: true };
  follow(link);
  await opens(target ? ['login', target] : 'login');
  expect(warn).not.toHaveBeenCalled();
  expect(storage.values.get('login_id')).toBe(target);
});

it.each([
  ['shown', '/login', false],
  ['shown for an earlier link', '/login/TRANSFER', false],
  ['about to open, because the session is ending', '/main/home', true],
])('leaves the sign-in page alone when it is %s', async (_when, url, isLeaving) => {
  router.url = url;
  sessionEnd.isLeaving = isLeaving;
  customer = null;
  // The part after the name is dropped here, because sign-in takes only index 4.
  follow('quenora://app/login/TIN/x');
  // The name is stored before the listener decides about the navigation. Once it is there,
  // `settled` leaves time for an unwanted page to show up.
  await vi.waitFor(() => expect(storage.values.get('login_id')).toBe('TIN'));
  await settled();
  expect(opened).toEqual([]);
});

describe('takes a signed-in user who agrees', () => {
  // The third column is a function because the table is built before `beforeEach` creates the
  // storage. For a signed-in user everything after "login/" is the name, so "TRANSFER/x" is
  // unknown and opens the home, as does "constructor", which objects inherit.
  it.each([
    ['TRANSFER', 'transfer/home/home/THIRD'],
    ['TIN', 'transfer/third/destination'],
    ['TIN', 'transfer/home/home/THIRD', () => storage.values.set('permission', ['OWN_TRANSFER'])],
    ['CHANGE', 'exchange-rate'],
    ['CHANGE', 'main/operation/list', () => storage.values.set('products', [soles, soles])],
    // The bank has left out the other currency.
    ['CHANGE', 'exchange-rate', () => storage.values.set('products', [soles, { id: 'C', currency: {} }])],
    ['OPERATE', 'main/operation/list'],
    ['EXCHANGE', 'money-exchange/quote'],
    ['HOME', 'main/home'],
    ['constructor', 'main/home'],
    ['TRANSFER/x', 'main/home'],
  ])('from %s to %s', async (target, page, arrange?: () => void) => {
    arrange?.();
    follow(`quenora://app/login/${target}?a=b`);
    await opens(page);
    // The stored products are enough, so `direction` doesn't load them again.
    expect(bank.products).not.toHaveBeenCalled();
  });

  it('to a page with the accounts of the shown company, which the home was still loading', async () => {
    // Without stored products, `direction` has to go through `redirect`.
    storage.values.delete('products');
    storage.values.set('company_selected_home', 'C2');
    // Both currencies must now come from the bank: the default answer, soles only, would open the
    // list of operations.
    bank.products.mockReturnValue(answer([soles, dollars]));
    follow('quenora://app/login/CHANGE');
    await opens('exchange-rate');
    expect(storage.values.get('company_selected')).toBe('C2');
  });

  it('to a new exchange, without the amount that another company has left', async () => {
    storage.values.set('exchange_rate_start_amount', 500);
    follow('quenora://app/login/CHANGE');
    await opens('exchange-rate');
    expect(storage.values.has('exchange_rate_start_amount')).toBe(false);
  });

  it('to an open quote as it is: the page still needs to know that others have to sign', async () => {
    // The opener gets this same instance, so a call of `clearVariables` would act on the signal
    // held here.
    const { isSingleSignature } = TestBed.inject(MoneyExchangeGeneralService);
    isSingleSignature.set(false);
    router.url = '/money-exchange/quote';
    follow('quenora://app/login/EXCHANGE');
    await vi.waitFor(() => expect(warn).toHaveBeenCalled());
    await settled();
    expect(isSingleSignature()).toBe(false);
  });

  it('nowhere when the user may not operate yet', async () => {
    customer = { passwordActive: false };
    follow('quenora://app/login/TRANSFER');
    customer = { passwordActive: true };
    storage.values.delete('companies');
    follow('quenora://app/login/TRANSFER');
    await settled();
    // Both links still ask the user, because password and companies are checked only after the
    // user agrees.
    expect(warn).toHaveBeenCalledTimes(2);
    expect(opened).toEqual([]);
  });
});

it('does nothing when the user does not agree', async () => {
  warn.mockResolvedValue({ role: 'secondary' });
  follow('quenora://app/login/TRANSFER?a=b');
  await settled();
  expect(opened).toEqual([]);
  // Analytics gets the link before the question is asked, so a refusal doesn't matter. The link is
  // split at "?".
  expect(redirectionDeepLink).toHaveBeenCalledExactlyOnceWith({
    urlDeepLink: 'quenora://app/login/TRANSFER?a=b',
    pageDeepLink: 'quenora://app/login/TRANSFER',
    pageParameter: 'a=b',
    pageURL: '/main/home',
  });
});

it('closes the sheets of the page before, but not the inactivity dialog', async () => {
  const gone: string[] = [];
  // The overlays are added while the question is open. An `ion-alert` present earlier would count
  // as busy and keep the listener waiting before it asks.
  warn.mockImplementation(async () => {
    document.body.innerHTML =
      '<ion-modal id="sheet"></ion-modal><ion-alert id="lock" class="alert-priority"></ion-alert>';
    for (const overlay of document.body.children) Object.assign(overlay, { dismiss: () => gone.push(overlay.id) });
    return { role: 'primary' };
  });
  follow('quenora://app/login/HOME');
  await vi.waitFor(() => expect(gone).toEqual(['sheet']));
  // A leftover `ion-alert` would make the screen busy for the tests that follow.
  document.body.replaceChildren();
});

describe('after sign-in', () => {
  const redirect = (target: string) => TestBed.inject(DeepLinkService).redirect(target);

  it('loads the data of the home, then opens the page', async () => {
    storage.values.delete('products');
    storage.values.set('exchange_rate', 'old');
    await redirect('OPERATE');
    expect(opened).toEqual(['main/operation/list']);
    // Only account A is expected, since the bank's answer has replaced the deleted list. The old
    // rate must be gone as well.
    expect(Object.fromEntries(storage.values)).toMatchObject({
      company_selected: 'C1',
      company_selected_home: 'C1',
      company_selected_ruc: '201',
      products: [{ id: 'A', balances: {} }],
      exchange_rate: { sale: 3.7 },
    });
    // The second run starts with the rate that the first one stored. The page opens all the same,
    // and that rate is deleted.
    bank.exchangeRate.mockReturnValue(throwError(() => refusal));
    await redirect('OPERATE');
    expect(opened).toHaveLength(2);
    expect(storage.values.has('exchange_rate')).toBe(false);
  });

  // The last column counts the calls of the error handler: missing products or companies are no
  // failure, so they give 0.
  it.each([
    ['there are no products', () => bank.products.mockReturnValue(answer([])), 0],
    ['there is no company', () => storage.values.delete('companies'), 0],
    ['the products fail', () => bank.products.mockReturnValue(throwError(() => refusal)), 1],
    ['the balances fail', () => bank.balances.mockReturnValue(throwError(() => refusal)), 1],
  ])('opens the home when %s', async (_why, arrange, told) => {
    arrange();
    await redirect('OPERATE');
    expect(opened).toEqual(['main/home']);
    expect(handlePageError).toHaveBeenCalledTimes(told);
    // The company is stored only after everything has loaded, so none of these cases may leave
    // one.
    expect(storage.values.has('company_selected')).toBe(false);
  });

  it('opens nothing once the session has ended', async () => {
    // A subject that hasn't answered keeps the loading open, so that the session can end in the
    // middle of it.
    const late = new Subject();
    bank.balances.mockReturnValue(late);
    // Not awaited yet, because it can't finish before the session ends.
    const leftWaiting = redirect('OPERATE');
    await vi.waitFor(() => expect(bank.balances).toHaveBeenCalled());
    ended$.next();
    // An answer after the end must change nothing.
    late.next({ data: [] });
    await leftWaiting;
    bank.balances.mockReturnValue(throwError(() => refusal));
    // With false from the error handler, a failure doesn't open the home either.
    handlePageError.mockResolvedValue(false);
    await redirect('OPERATE');
    expect(opened).toEqual([]);
    expect(storage.values.has('company_selected')).toBe(false);
  });
});
