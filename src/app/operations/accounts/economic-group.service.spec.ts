import { TestBed } from '@angular/core/testing';
import { Subject } from 'rxjs';
import { EncryptionService } from '@phone/storage/encryption.service';
import { StorageService } from '@phone/storage/storage.service';
import { accountsIn, choiceIn, EconomicGroupService } from './economic-group.service';
import { type LoadedProducts, LoadProductsBalancesService } from './load-products-balances.service';

const soles = { code: 'PEN', symbol: 'S/' };
const dollars = { code: 'USD', symbol: '$' };
const product = (id: string, type: string, currency: object, company: string, available?: number) => ({
  id,
  type,
  currency,
  company: { id: company },
  shortDescription: `Corriente ${id}`,
  balances: { available },
});
const products = [
  product('A', 'IMPACS', soles, '1', 1234.5),
  product('B', 'SAVINGS', { code: 'EUR', symbol: '€' }, '1'),
  product('C', 'TERM_DEPOSIT', dollars, '1'),
  product('E', 'IMPACS', {}, '2'),
  product('D', 'SAVINGS', dollars, '2', -2.345),
];
const companies = [
  { id: '1', name: 'Andina' },
  { id: '2', name: 'Costa' },
];

let loaded: Subject<LoadedProducts>;
const load = vi.fn(() => loaded);

beforeEach(() => {
  loaded = new Subject();
  load.mockClear();
  const loader = { provide: LoadProductsBalancesService, useValue: { load } };
  TestBed.configureTestingModule({ providers: [loader] });
});

async function setUp({ economicGroup = true, stored = products as unknown } = {}) {
  const storage = TestBed.inject(StorageService);
  await storage.set('companies', companies);
  if (stored) await storage.set('products', stored);
  await TestBed.inject(EncryptionService).startEncryptionSession();
  await TestBed.inject(EncryptionService).encryptData('customer', JSON.stringify({ economicGroup }));
  return TestBed.inject(EconomicGroupService);
}

it.each([
  ['all companies', [], ['A', 'D', 'E']],
  ['one company', ['1'], ['A']],
  ['one company but the account already taken', ['1', 'A'], []],
])('offers the accounts of %s, without euros and deposits', async (_what, choice, ids) => {
  const accounts = await (await setUp()).loadAccounts(...choice);
  expect(accounts.map(({ value }) => value)).toEqual(ids);
  // The balance of a product that isn't offered may stay unknown.
  expect(load).not.toHaveBeenCalled();
});

it('shows the balance with its currency, or why an account can’t be used', async () => {
  const accounts = await (await setUp()).loadAccounts();
  expect(accounts.map(({ label, detail, disabled }) => [label, detail, disabled])).toEqual([
    ['Cuenta Corriente A', 'Saldo: S/\u00a01,234.50', undefined],
    ['Cuenta Corriente D', 'Saldo: -$\u00a02.35', undefined],
    ['Cuenta Corriente E', 'Cuenta no disponible: falta su moneda.', true],
  ]);
});

it('shows balances that a payment has made unknown as soon as the bank has told them, also of a chosen account', async () => {
  const stored = [product('A', 'IMPACS', soles, '1')];
  const [option] = await (await setUp({ stored })).loadAccounts();
  const account = option?.object;
  expect([option?.detail, account?.balances.available]).toEqual(['Saldo: -', undefined]);
  loaded.next({ products: stored, failure: {} });
  expect(option?.detail).toBe('Saldo: -');
  loaded.next({ products: [product('A', 'IMPACS', soles, '1', 20)] });
  expect([option?.detail, account?.balances.available]).toEqual(['Saldo: S/\u00a020.00', 20]);
});

it('takes the earlier choice, else an only account, but none that can’t be used', async () => {
  const accounts = await (await setUp()).loadAccounts();
  const [first, second, unusable] = accounts;
  expect(choiceIn(accounts, 'D')).toBe(second);
  expect(choiceIn(accounts, 'E')).toBeUndefined();
  expect(choiceIn(accountsIn('PEN', accounts), 'D')).toBe(first);
  expect(accountsIn('PEN', accounts)).toEqual([first, unusable]);
});

it('offers companies with their accounts to users of a group only', async () => {
  const groups = await (await setUp()).loadEconomicGroups();
  expect(groups.map(({ label, value, object }) => [label, value, object?.accounts?.map(({ id }) => id)])).toEqual([
    ['Andina', '1', ['A', 'B']],
    ['Costa', '2', ['D']],
  ]);
  expect(await (await setUp({ economicGroup: false })).loadEconomicGroups()).toEqual([]);
});

it('gives no accounts until the products are loaded', async () => {
  const picker = await setUp({ stored: null });
  expect(await picker.loadAccounts()).toEqual([]);
  expect((await picker.loadEconomicGroups())[0]?.object?.accounts).toBeUndefined();
});
