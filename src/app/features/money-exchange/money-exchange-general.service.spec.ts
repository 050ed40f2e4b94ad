import { provideHttpClient } from '@angular/common/http';
import { TestBed } from '@angular/core/testing';
import { Router } from '@angular/router';
import { NavController } from '@ionic/angular/nav-controller';
import { provideStore } from '@ngrx/store';
import { NEVER, of } from 'rxjs';
import type { MoneyExchangeQuote } from '@bank/exchange/money-exchange';
import { MoneyExchangeService } from '@bank/exchange/money-exchange.service';
import { TransferService } from '@bank/transfer/transfer.service';
import { CURRENCYOPTIONS } from '@shared/tables/currency.constants';
import { AlertService } from '@ui/dialogs/alert.service';
import { LoadingService } from '@ui/dialogs/loading.service';
import { type AmountSide, type ExchangeForm, NEW_EXCHANGE } from './exchange-form';
import { MoneyExchangeGeneralService } from './money-exchange-general.service';

const [, SOLES] = CURRENCYOPTIONS;
const USD = (amount: string | number) => ({ amount, currency: 'USD' });
const PEN = (amount: string | number) => ({ amount, currency: 'PEN' });
const buying = (exchangeRate: number): MoneyExchangeQuote => ({
  delivered: { amount: 100, currency: 'USD' },
  received: { amount: exchangeRate * 100, currency: 'PEN' },
  // The bank may leave the operation empty.
  operationType: '' as 'SALE',
  exchangeRate,
});
const selling = (exchangeRate: number): MoneyExchangeQuote => ({
  delivered: { amount: exchangeRate * 100, currency: 'PEN' },
  received: { amount: 100, currency: 'USD' },
  operationType: 'BUY',
  exchangeRate,
});

function setUp(typed: AmountSide, held: MoneyExchangeQuote, now: MoneyExchangeQuote = held) {
  const sent: object[] = [];
  const dialogs: { title?: string; message?: string }[] = [];
  const answer = (data: object) => (request: object) => (sent.push(request), of({ trackingId: '1', data }));
  const exchange = { calculate: answer(now), reserve: answer({ ...now, reserveId: 'R2' }) };
  const dialogShow = async (dialog: object) => (dialogs.push(dialog), { role: 'primary' });
  const nothing = async () => undefined;
  TestBed.configureTestingModule({
    providers: [
      provideStore(),
      provideHttpClient(),
      { provide: Router, useValue: { url: '/money-exchange/account-confirm-outlet/accounts', events: NEVER } },
      { provide: NavController, useValue: { navigateBack: nothing } },
      { provide: MoneyExchangeService, useValue: exchange },
      { provide: TransferService, useValue: { singleSignature: answer({ ok: true }) } },
      { provide: AlertService, useValue: { dialogShow } },
      { provide: LoadingService, useValue: { show: nothing, dismiss: nothing } },
    ],
  });
  const flow = TestBed.inject(MoneyExchangeGeneralService);
  flow.form.set({ ...NEW_EXCHANGE, economicGroup: 'C1', formControlSelected: typed });
  flow.take(held);
  return { flow, sent, dialogs };
}

it.each([
  ['dollars get cheaper', 'endAmount', buying(3.75), buying(3.74), 'un mejor tipo', 'VENTA: <b>3.74</b>', 0],
  ['dollars to buy cost more', 'endAmount', buying(3.75), buying(3.76), 'Se acabó', 'VENTA: <b>3.76</b>', 1],
  ['fewer dollars for the same soles', 'startAmount', buying(3.75), buying(3.76), 'Se acabó', 'VENTA', 0],
  ['more soles for the dollars', 'startAmount', selling(3.7), selling(3.71), 'un mejor tipo', 'COMPRA: <b>3.71</b>', 0],
  ['soles to get cost more dollars', 'endAmount', selling(3.7), selling(3.6), 'Se acabó', 'COMPRA: <b>3.6</b>', 1],
  ['the rate has not moved', 'endAmount', buying(3.75), buying(3.75), 'Se acabó', '5 minutos más', 0],
] as const)('offers the current rate, and checks the signature only for a higher charge: %s', async (...row) => {
  const [, typed, held, now, title, message, checks] = row;
  const { flow, sent, dialogs } = setUp(typed, held, now);
  await flow.onTimerEnded();
  await vi.waitFor(() => expect(flow.form().reserveId).toBe('R2'));
  expect(dialogs).toEqual([
    expect.objectContaining({ title: expect.stringContaining(title), message: expect.stringContaining(message) }),
  ]);
  expect(sent).toHaveLength(2 + checks);
});

it('asks for the typed amount only, as the bank expects it', () => {
  const { flow, sent } = setUp('endAmount', buying(3.901));
  flow.quote().subscribe();
  flow.askSignature().subscribe();
  flow.reserveQuoted('NONE').subscribe();
  // Soles for less than a dollar: the bank has rounded them up to one.
  flow.form.update((form) => ({ ...form, formControlSelected: 'startAmount', startCurrency: SOLES }));
  flow.reserveQuoted('LIMIT_MIN').subscribe();
  expect(sent).toEqual([
    { delivered: USD(100), received: PEN(0), companyId: 'C1' },
    {
      amounts: [PEN('390.10')],
      idChargeProduct: '',
      ticketExchangeRate: '',
      transactionType: 'MONEY_EXCHANGE_OPERATION',
      companyIDSelected: 'C1',
    },
    { delivered: USD('100.00'), received: PEN(0), companyId: 'C1' },
    { delivered: USD(1), received: PEN(0), companyId: 'C1' },
  ]);
});

it('keeps the amount for a new quote, but not the accounts, because the user may swap the currencies', async () => {
  const { flow } = setUp('endAmount', buying(3.75));
  const chargeAccount = { id: 'P1' } as ExchangeForm['chargeAccount'];
  flow.form.update((form) => ({ ...form, chargeAccount, destinyAccount: chargeAccount }));
  await flow.redirectToQuoteWithData();
  expect(flow.operationData).toMatchObject({
    endAmount: '100.00',
    chargeAccount: undefined,
    destinyAccount: undefined,
  });
});
