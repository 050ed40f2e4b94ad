import { TestBed } from '@angular/core/testing';
import { Router } from '@angular/router';
import { NavController } from '@ionic/angular/nav-controller';
import { provideStore } from '@ngrx/store';
import { firstValueFrom, NEVER, of } from 'rxjs';
import type { AuthorizationItem } from '@bank/authorization/authorization';
import { MoneyExchangeService } from '@bank/exchange/money-exchange.service';
import { TransferService } from '@bank/transfer/transfer.service';
import { AuthorizationGeneralService } from './authorization-general.service';

const REQUEST = { requestNumber: '000123', companyID: 'C1', chargeProduct: { idProduct: 'P1' } } as AuthorizationItem;
const DETAIL = {
  destinationProduct: { currency: { symbol: 'S/' } },
  transaction: { amount: 15_000, currency: { symbol: '$' } },
};
const money = { currencyValue: 15_000, currencyCode: 'USD' };

function reserve(detail: object, request = REQUEST) {
  const reserve = vi.fn(() =>
    of({
      trackingId: '1',
      data: { purchase: { currencyValue: 3.7 }, requested: money, total: money, reserveId: 'R1' },
    }),
  );
  TestBed.configureTestingModule({
    providers: [
      provideStore(),
      { provide: Router, useValue: { url: '/main/authorization', events: NEVER } },
      { provide: NavController, useValue: {} },
      { provide: MoneyExchangeService, useValue: {} },
      { provide: TransferService, useValue: { historyDetail: () => of({ trackingId: '1', data: detail }), reserve } },
    ],
  });
  const answer = firstValueFrom(TestBed.inject(AuthorizationGeneralService).reserveFor(request));
  return { answer, reserve };
}

it('reserves the rate for the amount that the colleague has entered', async () => {
  const { answer, reserve: sent } = reserve(DETAIL);
  await answer;
  expect(sent).toHaveBeenCalledExactlyOnceWith({
    checkTicket: true,
    destinationCurrency: 'PEN',
    productChargeId: 'P1',
    transactionAmount: 15_000,
    transactionCurrency: 'USD',
    transactionType: 'PRO',
  });
});

it.each([
  ['amount', { transaction: { currency: { symbol: '$' } } }],
  ['currency', { transaction: { amount: 15_000, currency: {} } }],
  ['destination’s currency', { destinationProduct: { currency: {} } }],
])('reserves nothing for an exchange without its %s', async (_missing, changed) => {
  const { answer, reserve: sent } = reserve({ ...DETAIL, ...changed });
  await expect(answer).rejects.toThrow();
  expect(sent).not.toHaveBeenCalled();
});
