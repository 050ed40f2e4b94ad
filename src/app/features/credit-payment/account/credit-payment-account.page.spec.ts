/*
 * Checks the account step of a credit payment through its rendered page. Each test goes through
 * `open`, which fills the real storage, creates the page and waits for the account list, while
 * navigation and alerts are replaced by mocks. The tests then act on the page's own elements and
 * judge the result by the mocks and by what is in storage.
 */
import { TestBed } from '@angular/core/testing';
import { NavController } from '@ionic/angular/nav-controller';
import { provideIonicAngular } from '@ionic/angular/provide';
import { provideStore } from '@ngrx/store';
import { EMPTY } from 'rxjs';
import { LoadProductsBalancesService } from '@operations/accounts/load-products-balances.service';
import { StorageService } from '@phone/storage/storage.service';
import { AlertService } from '@ui/dialogs/alert.service';
import { ButtonHarness } from '@ui/button/button.harness';
import { enterPage } from '@ui/page/page.testing';
import { CreditPaymentAccountPage } from './credit-payment-account.page';

const PEN = { code: 'PEN', symbol: 'S/' };
const account = (id: string, company: string, available?: number, currency = PEN) => ({
  id,
  type: 'IMPACS',
  shortDescription: `Corriente ${id}`,
  identifier: id,
  company: { id: company },
  currency,
  balances: { available },
});

const navigateForward = vi.fn();
const warn = vi.fn();

async function open(stored: object) {
  // The two mocks are shared by the whole module. Without this, the warning of the 200.03 case
  // would still be in `lastCall` when the next case expects none.
  vi.clearAllMocks();
  TestBed.configureTestingModule({
    providers: [
      provideIonicAngular(),
      provideStore(),
      { provide: LoadProductsBalancesService, useValue: { load: () => EMPTY } },
      { provide: NavController, useValue: { navigateForward } },
      { provide: AlertService, useValue: { warn } },
    ],
  });
  const storage = TestBed.inject(StorageService);
  // The quotas add up to 200.04, so the page compares 20004 cents with the balance: 200.04 passes
  // and 200.03, or 20003 cents, doesn't.
  const quotas = { credit_payment_selected_quotas: [{ totalAmount: 100.01 }, { totalAmount: 100.03 }] };
  // `stored` comes last, so a test can replace a default value.
  const values = { token: { token: 'a' }, company_selected: 'C1', ...quotas, ...stored };
  for (const [key, value] of Object.entries(values)) await storage.set(key, value);
  const fixture = TestBed.createComponent(CreditPaymentAccountPage);
  await enterPage(fixture);
  const page = fixture.nativeElement as HTMLElement;
  await vi.waitFor(() => expect(page.querySelector('label')).toBeTruthy());
  return { fixture, page, storage };
}

it.each([
  ['exactly enough', 200.04, true],
  ['one cent too little', 200.03, false],
  ['an unknown balance: the bank decides', undefined, true],
])('checks the balance of an account that has %s', async (_what, available, isTaken) => {
  const { fixture, page, storage } = await open({ products: [account('A', 'C1', available)] });
  page.querySelector('input')?.click();
  await fixture.whenStable();
  new ButtonHarness(page, 'Continuar').tap();
  // The page stores the total before it navigates, so once `navigateForward` was called the
  // storage check below can't come too early.
  await vi.waitFor(() => expect(isTaken ? navigateForward : warn).toHaveBeenCalled());
  expect(await storage.exists('credit_payment_total_to_pay')).toBe(isTaken);
  expect(warn.mock.lastCall?.[0]?.title).toBe(isTaken ? undefined : 'Saldo Insuficiente');
});

it('never uses an account that is not in the list, such as another company’s', async () => {
  const other = account('B', 'C2', 900);
  const dollars = account('C', 'C1', 900, { code: 'USD', symbol: '$' });
  const { page } = await open({
    products: [account('A', 'C1', 900), other, dollars],
    credit_payment_charge_account: other,
  });
  // Account B drops out by its company and C by its currency, which leaves A.
  expect(page.querySelectorAll('label')).toHaveLength(1);
  expect(new ButtonHarness(page, 'Continuar').disabled).toBe(true);
});
