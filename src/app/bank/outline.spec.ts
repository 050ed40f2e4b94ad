import { provideHttpClient } from '@angular/common/http';
import { HttpTestingController, provideHttpClientTesting } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { firstValueFrom, type Observable } from 'rxjs';
import type { ApiAnswer } from './api-answer';
import { isWhole, needed, type Outline } from './outline';
import { BiometricService } from './customer/biometric.service';
import { CreditPaymentService } from './credit/credit-payment.service';
import { PermissionService } from './customer/permission.service';
import { ExchangeService } from './exchange/exchange.service';
import { MoneyExchangeService } from './exchange/money-exchange.service';
import { PaymentService } from './payment/payment.service';
import { ProductService } from './product/product.service';
import { SunatService } from './sunat/sunat.service';
import { TokenService } from './token/token.service';
import { TransferService } from './transfer/transfer.service';

const client = TestBed.inject.bind(TestBed);
const soles = { code: 'PEN', symbol: 'S/' };
const account = { id: 'P1', type: 'SAVINGS', identifier: '200-1', currency: soles, company: { id: 'C1' } };
const company = { companyServiceCode: '060', sectorCode: '1', companyServiceName: 'Luz' };
const money = { currencyValue: 5, currencyCode: 'USD' };
const quote = { sale: { currencyValue: 3.8 }, requested: money, total: { currencyValue: 19, currencyCode: 'PEN' } };
const exchange = {
  delivered: { amount: 5, currency: 'USD' },
  received: { amount: 19, currency: 'PEN' },
  operationType: 'SALE',
  exchangeRate: 3.8,
};

type Row = [what: string, ask: () => Observable<ApiAnswer<unknown>>, data: unknown, expected: unknown];

/** What a page gets of an answer that the bank has left incomplete. */
it.each<Row>([
  [
    'leaves out a product without its company, but not the money of one without its currency',
    () => client(ProductService).products(),
    [{ ...account, company: undefined }, account, { ...account, currency: null }, null],
    [account, { ...account, currency: {} }],
  ],
  [
    'gives the money of an account its symbol when the bank tells only the code',
    () => client(ProductService).products(),
    [{ ...account, currency: { code: 'USD', symbol: '' } }],
    [{ ...account, currency: { code: 'USD', symbol: '$' } }],
  ],
  [
    'refuses products none of which can be shown, which would look like no products',
    () => client(ProductService).products(),
    [{ ...account, company: undefined }],
    'No data',
  ],
  [
    'leaves out a company without a name, which nobody can search for',
    () => client(PaymentService).listCompanies(),
    { companyServices: [{ companyServiceCode: '1' }] },
    { companyServices: [] },
  ],
  ['takes no frequent transfers for an empty list', () => client(TransferService).frequentOwnTransfers(), null, []],
  ['takes no companies for an empty list', () => client(PaymentService).listCompanies(), null, { companyServices: [] }],
  ['takes an empty list of permissions', () => client(PermissionService).permissions(), [], []],
  [
    'refuses an answer without permissions, which would deny everything',
    () => client(PermissionService).permissions(),
    null,
    'No data',
  ],
  [
    'keeps a company as the bank sent it, because it goes back so, but an empty code is none',
    () => client(PaymentService).listCompanies(),
    {
      companyServices: [
        { ...company, logo: null },
        { ...company, companyServiceCode: '' },
      ],
      total: null,
    },
    { companyServices: [{ ...company, logo: null }] },
  ],
  [
    'keeps an operation without its currency',
    () => client(TransferService).history({} as never),
    { historicalTransferResponse: [{ amount: 5 }] },
    { historicalTransferResponse: [{ amount: 5, currency: {} }] },
  ],
  [
    'keeps a credit without its quotas, and makes up no state',
    () => client(CreditPaymentService).creditConsultDetail({ companyID: 'C1', operationType: '', creditNumber: '7' }),
    { creditSituation: null },
    { creditNumber: '7', creditCurrency: {} },
  ],
  [
    'keeps a bill without its currency, because the company still owes it',
    () => client(PaymentService).listPayments({} as never),
    { payments: [{ feeId: '7', total: 5 }] },
    { payments: [{ feeId: '7', total: 5, currency: {} }] },
  ],
  ...[
    { ...exchange, delivered: { amount: 5 } },
    { ...exchange, delivered: { amount: 5, currency: 'US$' } },
    { ...exchange, received: { amount: 0, currency: 'PEN' } },
    { ...exchange, exchangeRate: 0 },
  ].map((data): Row => [
    `refuses an exchange without its currencies, amounts or rate: ${JSON.stringify(data)}`,
    () => client(MoneyExchangeService).reserve({} as never),
    { ...data, reserveId: 'R1' },
    'No data',
  ]),
  ...[
    { ...quote, sale: { currencyValue: '0.000' } },
    { ...quote, requested: { currencyValue: 0, currencyCode: 'USD' } },
    { ...quote, total: { currencyValue: 19, currencyCode: '' } },
  ].map((data): Row => [
    `refuses a quote for own accounts without its currencies, amounts or rate: ${JSON.stringify(data)}`,
    () => client(TransferService).reserve({} as never),
    { ...data, reserveId: 'R1' },
    'No data',
  ]),
  [
    'refuses a quote for euros without their rate, which would convert them like dollars',
    () => client(ExchangeService).rate({} as never, ['sale', 'arbitrationSale']),
    { sale: { currencyValue: 3.8 } },
    'No data',
  ],
  [
    'takes a quote without an exchange between two foreign currencies',
    () => client(ExchangeService).rate({} as never, ['sale', 'arbitrationSale']),
    { sale: { currencyValue: 4.1 }, arbitrationSale: { currencyValue: 0 } },
    { sale: { currencyValue: 4.1 }, arbitrationSale: { currencyValue: 0 } },
  ],
  [
    'refuses a comparison without a rate, which would be offered as 0',
    () => client(TransferService).compare({} as never),
    { result: 'WORST', exchangeRate: { requested: money, total: money } },
    'No data',
  ],
  [
    'takes a comparison without a quote when the rate is the same',
    () => client(TransferService).compare({} as never),
    { result: 'SAME' },
    { result: 'SAME' },
  ],
  [
    'takes a company’s rate for one direction',
    () => client(ExchangeService).rateCompany({} as never),
    { sale: { currencyValue: '3.758' } },
    { purchase: {}, sale: { currencyValue: '3.758' } },
  ],
  [
    'refuses a company’s rates of 0',
    () => client(ExchangeService).rateCompany({} as never),
    { purchase: { currencyValue: '0.000' }, sale: { currencyValue: '0.000' } },
    'No data',
  ],
  [
    'takes a ticket that has only the rate between two foreign currencies',
    () => client(ExchangeService).validateTicket('1000005', {} as never),
    { arbitrationRate: 1.07 },
    { arbitrationRate: 1.07 },
  ],
  [
    'keeps a token whose state is unknown, but none of an unknown kind',
    () => client(TokenService).statusInformation('7'),
    { tokens: [{ type: 'HARD', status: null }, { status: 'ACTIVE' }] },
    { tokens: [{ type: 'HARD' }] },
  ],
  [
    'takes a check without its flag for a no',
    () => client(TransferService).duplicateOwn({} as never),
    null,
    { duplicate: false },
  ],
  ['keeps an answer that is a plain text', () => client(TransferService).combinations({} as never), 'OK', 'OK'],
  ['takes any success of the check of signers', () => client(TransferService).combinations({} as never), null, null],
  [
    'refuses a selfie’s token without its serial number',
    () => client(BiometricService).enrollExpress({} as never),
    { user: { token: '1' } },
    'No data',
  ],
  [
    'keeps a frequent transfer without its id',
    () => client(TransferService).frequentThirdTransfers(),
    [{ nameFrequent: 'Hilos' }],
    [{ nameFrequent: 'Hilos' }],
  ],
  [
    'refuses a recipient without the currency of the account, which would look like soles',
    () => client(TransferService).getBeneficiary('7'),
    { currencyCode: '', subProductCode: 'SAVINGS' },
    'No data',
  ],
  [
    'takes that currency and the holder from a frequent transfer',
    () =>
      client(TransferService).getBeneficiary('7', {
        currencyCode: 'USD',
        productCode: 'CURRENT',
        beneficiaryName: 'Hilos',
      }),
    { currencyCode: '', subProductCode: 'SAVINGS', beneficiaryName: '' },
    { currencyCode: 'USD', subProductCode: 'SAVINGS', beneficiaryName: 'Hilos' },
  ],
  ...[
    { beneficiaryName: '', operationNumber: '7' },
    { beneficiaryName: 'Hilos' },
    { beneficiaryDocumentNumber: '7' },
  ].map((data, at): Row => [
    `takes only a holder with a name or a document for an immediate transfer: ${JSON.stringify(data)}`,
    () => client(TransferService).beneficiary({ operationType: 'O' } as never),
    data,
    at ? data : 'No data',
  ]),
  [
    'needs no holder from the clearing house for a deferred transfer',
    () => client(TransferService).beneficiary({ operationType: 'B' } as never),
    {},
    {},
  ],
  ['refuses a history without its list', () => client(TransferService).history({} as never), {}, 'No data'],
  ['refuses a tax without its amount', () => client(SunatService).getAmount({ paymentId: '1' }), {}, 'No data'],
  [
    'refuses a tax without its currency, which would look like soles',
    () => client(SunatService).getAmount({ paymentId: '1' }),
    { amount: 5 },
    'No data',
  ],
])('%s', async (_what, ask, data, expected) => {
  TestBed.configureTestingModule({ providers: [provideHttpClient(), provideHttpClientTesting()] });
  const answer = firstValueFrom(ask()).catch(({ statusText }: { statusText: string }) => ({ data: statusText }));
  client(HttpTestingController)
    .expectOne(() => true)
    .flush({ data });
  expect((await answer).data).toEqual(expected);
});

it('needs an optional record as soon as something within it is needed', () => {
  type Answer = { readonly company?: { readonly id: string } };
  const outline: Outline<Answer> = { company: { id: needed() } };
  expect(isWhole({}, outline)).toBe(false);
  expect(isWhole({ company: { id: 0 } }, outline)).toBe(true);
});
