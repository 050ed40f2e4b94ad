/*
 * Tests the amount page with a reserved rate through its rendered form, from typing an amount to
 * the next route. One helper stores the earlier steps and the accounts, replaces the services of
 * the bank and opens the page. Rates and fees are answered by hand through Subjects, so a test
 * decides when an answer arrives, in what order and whether it fails. The arrays that record
 * requests and opened pages are shared by the tests and emptied at each opening.
 */
import { provideHttpClient } from '@angular/common/http';
import { TestBed } from '@angular/core/testing';
import { Router } from '@angular/router';
import { NavController } from '@ionic/angular/nav-controller';
import { provideIonicAngular } from '@ionic/angular/provide';
import { provideStore } from '@ngrx/store';
import { EMPTY, of, Subject } from 'rxjs';
import { ProductMonitorService } from '@operations/accounts/product-monitor.service';
import { ExchangeService } from '@bank/exchange/exchange.service';
import { ProductService } from '@bank/product/product.service';
import { TransferService } from '@bank/transfer/transfer.service';
import { LoadProductsBalancesService } from '@operations/accounts/load-products-balances.service';
import type { TransferSteps } from '@operations/transfer-steps/transfer-steps';
import { COMPANY_SELECTED, PRODUCTS, TOKEN } from '@phone/storage/storage-keys.constants';
import { StorageService } from '@phone/storage/storage.service';
import { ButtonGroupHarness } from '@ui/button-group/button-group.harness';
import { AlertService } from '@ui/dialogs/alert.service';
import { LoadingService } from '@ui/dialogs/loading.service';
import { InputHarness } from '@ui/input/input.harness';
import { enterPage, settle } from '@ui/page/page.testing';
import { SelectHarness } from '@ui/select/select.harness';
import { TransferData } from '../transfer-data';
import { TransferAmountPage } from './transfer-amount.page';

const answer = <T>(data: T) => ({ trackingId: '1', data });
/**
 * Builds an account of company C1, the one that the helper stores as selected. The id also appears
 * in the short description, so that tests can recognize an account in a picker.
 */
const account = (id: string, code: 'PEN' | 'USD', available: number) => ({
  id,
  type: 'IMPACS',
  description: 'Cuenta Corriente',
  shortDescription: `Corriente ${id}`,
  identifier: `200-${id}`,
  currency: { code, symbol: code === 'PEN' ? 'S/' : '$' },
  company: { id: 'C1' },
  balances: { available },
});
/**
 * The balances are chosen for the limits below: 1,000 in soles, 50 in a second account in soles,
 * and 1,000 in dollars.
 */
const SOLES = account('S1', 'PEN', 1000);
const MORE_SOLES = account('S2', 'PEN', 50);
const DOLLARS = account('D1', 'USD', 1000);
/**
 * One dollar costs 4 soles, so 100 dollars convert to 400 soles.
 */
const RATE = { sale: { currencyValue: 4, currencyCode: 'PEN' }, betterAny: false };

/**
 * Steps for an account at the same bank. Currency and kind of the destination come from the
 * beneficiary, so both can be varied here.
 */
const QNO = (currencyCode: string, subProductCode = 'CURRENT'): Partial<TransferSteps> => ({
  transferType: 'THIRD',
  thirdTransferType: 'QNO',
  destinationForm: { accountNumber: '2004001000017' },
  beneficiary: answer({
    beneficiaryName: 'Hilados',
    currencyCode,
    subProductCode,
    documentType: 'RUC',
    documentNumber: '20990000511',
  }),
});
/**
 * Steps for an account at another bank, which is known by its cciNumber and has no beneficiary.
 */
const OTHER = { transferType: 'THIRD', thirdTransferType: 'OTHER', destinationForm: { cciNumber: '002' } } as const;
const OWN = { transferType: 'OWN' } as const;

/**
 * One Subject for each requested rate, in the order of the requests. The length therefore tells
 * how often the page has asked.
 */
const rates: Subject<unknown>[] = [];
/**
 * Keeps the amount next to the answer, so a test can see what each fee was asked for.
 */
const fees: { readonly amount: string; readonly answer: Subject<unknown> }[] = [];
const opened: string[] = [];
/**
 * Created once for all tests, so it may hold calls from earlier ones; look at its last call.
 */
const duplicateThirdQno = vi.fn(() => of(answer({ duplicate: false })));
const warn = vi.fn();

async function open(steps: Partial<TransferSteps>, products: readonly object[]) {
  rates.length = fees.length = opened.length = 0;
  // push returns the new length, so one less is the index of the Subject just added.
  const rate = () => rates[rates.push(new Subject()) - 1];
  const getNewComission = ({ amount }: { amount: string }) =>
    fees[fees.push({ amount, answer: new Subject() }) - 1]?.answer;
  // The bank finds no duplicate and returns no combinations, so these checks don't hold up the
  // tests.
  const checks = {
    combinations: () => of(answer([])),
    duplicateThirdQno,
    duplicateOwn: () => of(answer({ duplicate: false })),
  };
  // Looks in the products of the test, so the detail of an account agrees with the stored list.
  const productDetail = (id: string) => of(answer(products.find((product) => (product as typeof SOLES).id === id)));
  // The dialog promise never resolves, like a dialog that the user leaves open. The route is built
  // from the third type in lower case, or "own" without one, and the expected next pages depend on
  // it: OTHER starts at /transfer/other/amount-tin.
  TestBed.configureTestingModule({
    providers: [
      provideIonicAngular(),
      provideHttpClient(),
      provideStore(),
      { provide: AlertService, useValue: { dialogShow: () => new Promise(() => undefined), warn } },
      {
        provide: Router,
        useValue: { url: `/transfer/${(steps.thirdTransferType ?? 'own').toLowerCase()}/amount-tin` },
      },
      { provide: NavController, useValue: { navigateForward: async (page: string) => opened.push(page) } },
      { provide: LoadingService, useValue: { show: async () => undefined, dismiss: async () => undefined } },
      { provide: ExchangeService, useValue: { rate, rateUSD: () => EMPTY } },
      { provide: TransferService, useValue: { getNewComission, exchangeRate: rate, ...checks } },
      { provide: ProductService, useValue: { productDetail } },
      { provide: ProductMonitorService, useValue: { params: async () => ({}) } },
      { provide: LoadProductsBalancesService, useValue: { load: () => EMPTY } },
    ],
  });
  // The page reads these values on entering, so they must be stored before it is created.
  const storage = TestBed.inject(StorageService);
  await storage.set(PRODUCTS, products);
  await storage.set(COMPANY_SELECTED, 'C1');
  await TestBed.inject(StorageService).set(TOKEN, {});
  await TestBed.inject(TransferData).keep(steps);
  const fixture = TestBed.createComponent(TransferAmountPage);
  const page: HTMLElement = fixture.nativeElement;
  // The page becomes stable only after the bank's answers.
  void enterPage(fixture);
  // Entering is not awaited, so the fields tell when the form can be used.
  await vi.waitFor(() => expect(page.querySelector('qno-amount-fields')).toBeTruthy());
  await settle();
  // Looks the button up at each call, so a test sees its current state.
  const next = () => page.querySelector<HTMLButtonElement>('qno-footer button');
  return {
    text: () => page.textContent?.replace(/\\s+/g, ' ') ?? '',
    next,
    // The texts of the pickers in page order: the chosen option, or the label if nothing is
    // chosen.
    pickers: () => [...page.querySelectorAll('[role=combobox] .text')].map((picker) => picker.textContent?.trim()),
    // The digits count as cents: "100" becomes 1.00.
    async type(amount: string) {
      await new InputHarness(page, 'Ingresa el monto').fill(amount);
      await settle();
    },
    // Reads the field itself, which can differ from what was typed once the bank has adjusted the
    // amount.
    amount: () => new InputHarness(page, 'Ingresa el monto').value,
    chooseCurrency: (name: string) => new ButtonGroupHarness(page).choose(name),
    chooseDestiny: (name: string) => new SelectHarness(fixture, 'cuenta de destino').choose(name),
    // Reads what the page has stored for the later steps.
    kept: () => TestBed.inject(TransferData).read('amountForm', 'transferAmount', 'TRANSFER_TC', 'destinyAccount'),
  };
}

// An answer for an outdated amount must neither open the next page nor end up in the stored total.
it('waits for the fees of the last typed amount, with the button still enabled', async () => {
  const { next, type, kept } = await open(OTHER, [SOLES]);
  await type('100');
  await type('200');
  // A request is made for each of the two amounts, and the second one is still open.
  expect(fees.map(({ amount }) => amount)).toEqual(['1.00', '2.00']);
  expect(next()?.disabled).toBe(false);
  // The tap comes before any answer, so the page has to remember it until the fees arrive.
  next()?.click();
  // This answers the request for 1.00, which the amount 2.00 has replaced. Nothing may open yet.
  fees[0]?.answer.next(answer({ commissionCce: { amount: 1 }, commissionBcr: { amount: 1 } }));
  await settle();
  expect(opened).toEqual([]);
  // The answer for the current amount releases the earlier tap without another one.
  fees[1]?.answer.next(answer({ commissionCce: { amount: 2 }, commissionBcr: { amount: 0 } }));
  fees[1]?.answer.complete();
  await vi.waitFor(() => expect(opened).toEqual(['transfer/other/send-type-tin']));
  // The amount 2.00 and the fee of 2 make a total of 4.
  expect((await kept()).transferAmount).toMatchObject({ amount: '2.00', total: 4 });
});

// After a failure the user must see the new fees before going on, so the first tap repeats the
// request and the second one opens the next page.
it('only asks again at the first tap after failed fees, and goes on at the next one', async () => {
  const { next, type } = await open(OTHER, [SOLES]);
  await type('100');
  fees[0]?.answer.error({ error: { shortMessage: 'Lo sentimos', message: 'Intenta más tarde' } });
  await settle();
  // A disabled button would leave no way to repeat the failed request.
  expect(next()?.disabled).toBe(false);
  // The dialog about the failure takes the focus from the amount.
  await type('100');
  // The same amount typed again does not start a request by itself.
  expect(fees).toHaveLength(1);
  next()?.click();
  await vi.waitFor(() => expect(fees).toHaveLength(2));
  // Empty commissions are a valid answer too and don't block the next tap.
  fees[1]?.answer.next(answer({ commissionCce: {}, commissionBcr: {} }));
  fees[1]?.answer.complete();
  await settle();
  // The tap that asked again must not also go on once the answer is there.
  expect(opened).toEqual([]);
  // The button ignores a second tap within a second.
  const goOn = () => {
    // waitFor calls this until the expectation holds, so it taps repeatedly and stops at the first
    // tap that counts.
    next()?.click();
    expect(opened).toEqual(['transfer/other/send-type-tin']);
  };
  // The limit must be longer than the second in which the button ignores taps.
  await vi.waitFor(goOn, { timeout: 3000 });
  // Going on uses the fees already received and makes no third request.
  expect(fees).toHaveLength(2);
});

// The bank sends a code and the short text EMPTY_LIST; the warning must carry the title that the
// app has for it.
it('explains a refused rate in the words of the app, not with the technical text of the bank', async () => {
  const { type } = await open(QNO('USD'), [SOLES]);
  await type('100');
  rates[0]?.error({ error: { errorCode: 'intranet.endorsement.emptylist.0001', shortMessage: 'EMPTY_LIST' } });
  await settle();
  expect(warn).toHaveBeenCalledWith(expect.objectContaining({ title: 'Superaste el monto límite' }));
});

// The typed digits are cents, so 100001 is 1,000.01 and exceeds a balance of 1,000, while 100000
// just fits. At a rate of 4, 3,000 soles take 750 dollars and fit, but 5,000 take 1,250 and don't.
// Without a rate the amounts can't be compared, so no overdraft is announced.
it.each([
  ['soles in soles', SOLES, 'PEN', '100001', undefined, true],
  ['soles in soles, enough', SOLES, 'PEN', '100000', undefined, false],
  ['dollars for 3,000 soles, of 1,000', DOLLARS, 'PEN', '300000', 4, false],
  ['dollars for 5,000 soles, of 1,000', DOLLARS, 'PEN', '500000', 4, true],
  ['dollars for soles, rate unknown', DOLLARS, 'PEN', '500000', undefined, false],
])('compares balance and amount in the currency of the charge account: %s', async (...row) => {
  // The first entry of the row only names the case.
  const [, charge, typed, amount, rate, isShort] = row;
  // The stored form selects the charge account and the currency, so just the amount remains to be
  // typed.
  const amountForm = { chargeAccount: charge.id, currency: typed, amount: '', chargeEconomicGroup: 'C1' };
  const { text, type } = await open({ ...QNO('PEN'), amountForm } as Partial<TransferSteps>, [charge]);
  await type(amount);
  // Dollars are sold to the bank here, so the answer has a purchase rate instead of the sale rate
  // in RATE. Without a rate the request completes with no value.
  if (rate) rates[0]?.next(answer({ purchase: { currencyValue: rate, currencyCode: 'PEN' } }));
  rates[0]?.complete();
  await settle();
  expect(text().includes('tendrá un sobregiro')).toBe(isShort);
});

// 100 dollars at a rate of 4 must show as 400 soles, which needs the restored amount and currency
// together.
it('restores the form, even if its pickers have only one option', async () => {
  const amountForm = { chargeAccount: 'S1', currency: 'USD', amount: '100.00', chargeEconomicGroup: 'C1' };
  const { text } = await open({ ...QNO('USD'), amountForm } as Partial<TransferSteps>, [SOLES]);
  rates[0]?.next(answer(RATE));
  rates[0]?.complete();
  await vi.waitFor(() => expect(text()).toMatch(/Conversión a Soles ?S\/ 400.00/));
  // Checked again after settling, because a late change by a picker could still replace the
  // restored values.
  await settle();
  expect(text()).toMatch(/Conversión a Soles ?S\/ 400.00/);
});

// A rate stored with the steps is shown without a request, so the user comes back to the same
// figures.
it('shows the rate that the user has already seen, until something changes', async () => {
  const amountForm = {
    amount: '100.00',
    description: '',
    ticket: '',
    chargeAccount: 'S1',
    currency: 'USD',
    chargeEconomicGroup: 'C1',
  };
  const { text, type } = await open({ ...QNO('USD'), amountForm, exchangeRate: RATE }, [SOLES]);
  await vi.waitFor(() => expect(text()).toMatch(/Conversión a Soles ?S\/ 400.00/));
  // No request until here; the new amount of 200.00 then causes the first one.
  expect(rates).toHaveLength(0);
  await type('20000');
  expect(rates).toHaveLength(1);
});

// The beneficiary has the kind CTS, for which the request for duplicates carries an empty account
// type. The transfer still reaches the confirmation.
it('exchanges soles for an account in dollars, also of an unknown kind', async () => {
  const { next, type } = await open(QNO('USD', 'CTS'), [SOLES]);
  await type('10000');
  rates[0]?.next(answer(RATE));
  rates[0]?.complete();
  await settle();
  next()?.click();
  await vi.waitFor(() => expect(opened).toEqual(['transfer/qno/confirmation-tin']));
  const destination = { accountNumber: '2004001000017', accountType: '', currency: 'USD' };
  // Checks the last call, as the spy is shared by the tests.
  expect(duplicateThirdQno).toHaveBeenLastCalledWith(expect.objectContaining({ destination }));
});

// The charge account and the destination are both in soles, but the stored form says dollars. The
// page names the currency and blocks the button.
it('refuses a currency that neither account has', async () => {
  const amountForm = { chargeAccount: 'S1', currency: 'USD', amount: '100.00', chargeEconomicGroup: 'C1' };
  const { text, next } = await open({ ...QNO('PEN'), amountForm } as Partial<TransferSteps>, [SOLES]);
  expect(text()).toContain('No puedes usar Dólares');
  expect(next()?.disabled).toBe(true);
});

// S1 is charged, so S2 becomes the destination. With S1 alone the second picker keeps its label,
// since an account can't be its own destination.
it.each([
  ['the next account', [SOLES, MORE_SOLES, DOLLARS], ['Corriente S1', 'Corriente S2']],
  ['nothing without a second one', [SOLES], ['Corriente S1', 'Cuenta de destino']],
])('preselects %s as the destination among own accounts', async (_name, products, names) => {
  const { pickers } = await open(OWN, products);
  // Compares the whole list, so the number and order of the pickers count as well.
  expect(pickers()).toEqual(names.map((name) => expect.stringContaining(name)));
});

// S2 would be the next account, but the stored destination S3 has to win, although it belongs to
// company C2 and the frequent transfer names no company.
it('sends a frequent transfer to its own destination, also when the bank leaves out the company', async () => {
  const frequent = { chargeAccount: { idChargeProduct: 'S1' }, destinationAccount: { idDestinationProduct: 'S3' } };
  const ofOtherCompany = { ...MORE_SOLES, id: 'S3', company: { id: 'C2' } };
  const { next, type, kept } = await open({ ...OWN, frequent }, [SOLES, MORE_SOLES, ofOtherCompany]);
  await type('100');
  next()?.click();
  await vi.waitFor(() => expect(opened).toEqual(['transfer/own/confirmation-tin']));
  expect((await kept()).destinyAccount?.id).toBe('S3');
});

// S2 is in the list but its currency is empty, so the page must give the reason instead of leaving
// the destination out silently.
it('says why a frequent transfer can’t reach an account whose currency the bank has left out', async () => {
  const frequent = { destinationAccount: { idDestinationProduct: 'S2', accountNumber: '200-S2' } };
  const { text } = await open({ ...OWN, frequent }, [SOLES, { ...MORE_SOLES, currency: {} }]);
  expect(text()).toContain('Cuenta no disponible: falta su moneda.');
});

// The first account, with 50 soles, is charged. 50.01 is refused with a message and a blocked
// button, while exactly 50.00 goes on to the confirmation.
it('sends no more than the balance between own accounts', async () => {
  const { text, next, type } = await open(OWN, [MORE_SOLES, SOLES]);
  await type('5001');
  expect(text()).toContain('Elige otra cuenta o incrementa tu saldo');
  expect(next()?.disabled).toBe(true);
  await type('5000');
  next()?.click();
  await vi.waitFor(() => expect(opened).toEqual(['transfer/own/confirmation-tin']));
});

// 1.00 sol is typed, and the bank raises it to 4 soles, which is 1 dollar at the rate of 4. The
// button stays enabled with the adjusted amount.
it('adjusts the amount to the limits of an exchange, and tells it until the user types again', async () => {
  const { text, type, next } = await open(OWN, [SOLES, DOLLARS]);
  await type('100');
  const requested = { currencyValue: 4, currencyCode: 'PEN' };
  const total = { currencyValue: 1, currencyCode: 'USD' };
  rates[0]?.next(answer({ ...RATE, requested, total, adjustment: 'LIMIT_MIN' }));
  rates[0]?.complete();
  await vi.waitFor(() => expect(text()).toContain('Hemos redondeado el monto al mínimo permitido'));
  expect(next()?.disabled).toBe(false);
  // After 500.00 is typed, the notice about rounding gives way to the allowed range.
  await type('50000');
  await settle();
  expect(text()).toContain('Mín. $1 - Máx. $1,000,000.00');
});

// The typed amount must survive the adjustment: it returns whenever the quote no longer applies.
it('shows the amount that the bank exchanges, and without a quote the typed one', async () => {
  const { amount, chooseCurrency, chooseDestiny, type } = await open(OWN, [SOLES, DOLLARS, MORE_SOLES]);
  const quote = async (requested: number, adjustment: string) => {
    const money = (currencyValue: number) => ({ currencyValue, currencyCode: 'PEN' });
    // A Subject drops values sent before anyone subscribes, so the answer waits until the newest
    // request is observed.
    await vi.waitFor(() => expect(rates.at(-1)?.observed).toBe(true));
    rates.at(-1)?.next(answer({ ...RATE, requested: money(requested), total: money(1), adjustment }));
    rates.at(-1)?.complete();
    await settle();
  };
  // 0.50 is typed, and the quote raises it to 4.00.
  await type('50');
  await quote(4, 'LIMIT_MIN');
  expect(amount()).toBe('4.00');
  // The new currency makes the quote obsolete. Until the next one arrives, the typed 0.50 is back.
  chooseCurrency('Dólares');
  await settle();
  expect(amount()).toBe('0.50');
  await quote(0.5, 'NONE');
  chooseCurrency('Soles');
  await settle();
  await quote(4, 'LIMIT_MIN');
  expect(amount()).toBe('4.00');
  // Soles to soles need no exchange, so the field returns to the typed amount without another
  // quote.
  chooseDestiny('Cuenta Corriente S2');
  await settle();
  expect(amount()).toBe('0.50');
});
