/*
 * Checks what happens to stored data and to the navigation when a card or campaign opens an
 * address. `open` sets up a router with four known areas, goes to a starting page and then calls
 * the service with a counting `navigate`. Each test compares the storage and the number of calls
 * afterwards. The starting page matters, because the service changes the company only from inside
 * the main area.
 */
import { TestBed } from '@angular/core/testing';
import { provideRouter, Router } from '@angular/router';
import { of } from 'rxjs';
import { LineTurnNavigationService } from '@features/line-turn/line-turn-navigation.service';
import { type LoadedProducts, LoadProductsBalancesService } from '@operations/accounts/load-products-balances.service';
import { EncryptionService } from '@phone/storage/encryption.service';
import { StorageService } from '@phone/storage/storage.service';
import { GlobalHandleService } from '@session/errors/global-handle.service';
import { MemoryStorage } from '@session/session.testing';
import { LoadingService } from '@ui/dialogs/loading.service';
import { PromotedPageService } from './promoted-page.service';

const failure = { status: 500, error: null };
/** A dialog never answers when the end of a session closes it. */
const dialog = () => new Promise<never>(() => undefined);
/**
 * Stays pending like a real dialog, so a service that waited for it would make the test time out.
 */
const openLine = vi.fn(dialog);
const navigate = vi.fn();
let storage: MemoryStorage;

/**
 * An empty answer means that the accounts loaded without failure. `from` is where the user is when
 * the link is tapped.
 */
async function open(address: string, answer: LoadedProducts = {}, from = '/main/operation/list'): Promise<void> {
  // The wildcard accepts whatever follows the area, and the empty children make it a valid route
  // without a component. The service itself looks only at the first segment.
  const area = { children: [{ path: '**', children: [] }] };
  TestBed.configureTestingModule({
    providers: [
      provideRouter(['main', 'exchange-rate', 'sunat-payment', 'line-turn'].map((path) => ({ path, ...area }))),
      { provide: StorageService, useValue: storage },
      { provide: EncryptionService, useValue: { decryptData: async () => null } },
      { provide: LineTurnNavigationService, useValue: { open: openLine } },
      { provide: LoadProductsBalancesService, useValue: { load: () => of(answer) } },
      { provide: GlobalHandleService, useValue: { handleError: dialog } },
      { provide: LoadingService, useValue: { show: async () => undefined, dismiss: async () => undefined } },
    ],
  });
  // The service compares addresses with the router's current one, so this navigation has to end
  // first.
  await TestBed.inject(Router).navigateByUrl(from);
  await TestBed.inject(PromotedPageService).open(address, async () => navigate());
}

// The home shows C1, while an earlier operation left C2 everywhere else, so a rewritten value is
// easy to tell from an untouched one. The empty product list still counts as loaded, because an
// empty array is truthy.
beforeEach(() => {
  vi.clearAllMocks();
  storage = new MemoryStorage();
  for (const [key, value] of Object.entries({
    token: {},
    products: [],
    companies: [{ id: 'C1' }, { id: 'C2' }],
    company_selected_home: 'C1',
    company_selected: 'C2',
    payment_economic_group: 'C2',
    credit_payment_inquiry_response: 'C2',
    exchange_rate_start_amount: 'C2',
    sunat_data: 'C2',
  }))
    storage.values.set(key, value);
});

const CREDITS = 'credit_payment_inquiry_response';
const EXCHANGE = 'exchange_rate_start_amount';
const TAX = 'sunat_data';

// The second column names the data that must survive. Credits go in every case. The first page of
// an area clears that area's own data: `/exchange-rate` stands for its data page, so the exchange
// amount goes and the tax data stays. A receipt keeps both, because it shows them.
it.each([
  ['main/operation/sunat-constancy', [EXCHANGE, TAX]],
  ['/exchange-rate', [TAX]],
  ['exchange-rate/data?from=mail', [TAX]],
  ['/sunat-payment/data', [EXCHANGE]],
  ['/sunat-payment', [EXCHANGE]],
])('opens %s for the company that the home shows', async (address, kept) => {
  await open(address);
  expect(navigate).toHaveBeenCalledOnce();
  expect(storage.values.get('company_selected')).toBe('C1');
  expect(storage.values.get('payment_economic_group')).toBe('C1');
  expect([CREDITS, EXCHANGE, TAX].filter((key) => storage.values.has(key))).toEqual(kept);
});

// The start lies outside the main area, which means an operation is open, so C2 stays in both
// places.
it('leaves an open operation its company', async () => {
  await open('/exchange-rate', {}, '/sunat-payment/account');
  expect(navigate).toHaveBeenCalledOnce();
  expect(storage.values.get('company_selected')).toBe('C2');
  expect(storage.values.get('payment_economic_group')).toBe('C2');
});

// An empty address and one on the web match no area, and the last one is already open. All three
// go straight to `navigate`.
it.each(['', 'https://example.com/a', '/main/operation/list'])('changes no data for "%s"', async (address) => {
  // A copy, since comparing the live map with itself would always succeed.
  const before = new Map(storage.values);
  await open(address);
  expect(navigate).toHaveBeenCalledOnce();
  expect(storage.values).toEqual(before);
});

it.each(['/line-turn/home', '/line-turn'])('opens the credit line at %s through its checks', async (address) => {
  await open(address);
  // The service starts these checks without waiting for them, so the call may come after `open`
  // has ended. The null is the customer that the fake decryption returns.
  await vi.waitFor(() => expect(openLine).toHaveBeenCalledExactlyOnceWith(null, 'C1', expect.anything()));
  expect(navigate).not.toHaveBeenCalled();
});

// Pages that don't depend on the accounts open despite the failure; `main` alone counts as the
// home. The other two need the accounts and stay closed.
it.each([
  ['main/account', 1],
  ['main', 1],
  ['/main/authorization-cam', 1],
  ['/main/discover', 1],
  ['/main/discover/form-growth/POS', 0],
  ['/main/operation/sunat-constancy', 0],
])('while the accounts fail to load, %s opens %i times', async (address, times) => {
  // Without stored products the service has to load them, and the load answers with the failure.
  storage.values.delete('products');
  await open(address, { failure });
  expect(navigate).toHaveBeenCalledTimes(times);
});
