/*
 * Checks the bank clients against a fake HTTP backend, so no request leaves the test run. A table
 * pairs each listed operation with the path, body and headers it has to send, and one
 * parameterised test runs through the rows. The later tests answer the captured request with
 * `flush` and look at what the client makes of it: defaults filled in, failures replaced, unusable
 * answers refused. They share the `operations` table and the helper `sent`, while the injector is
 * set up again before each test. A client's observable has to be subscribed to before `sent` can
 * find its request.
 */
import { provideHttpClient } from '@angular/common/http';
import { HttpTestingController, provideHttpClientTesting } from '@angular/common/http/testing';
import { type Type } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { firstValueFrom, type Observable } from 'rxjs';
import { AuthorizationService } from '@bank/authorization/authorization.service';
import { FormGrowthService } from '@bank/campaign/form-growth.service';
import { CreditPaymentService } from '@bank/credit/credit-payment.service';
import { LineTurnService } from '@bank/credit/line-turn.service';
import { BiometricService } from '@bank/customer/biometric.service';
import { CompanyService } from '@bank/customer/company.service';
import { CustomerService } from '@bank/customer/customer.service';
import { PermissionService } from '@bank/customer/permission.service';
import { PushAfiliationService } from '@bank/customer/push-afiliation.service';
import { ExchangeService } from '@bank/exchange/exchange.service';
import { MoneyExchangeService } from '@bank/exchange/money-exchange.service';
import { OnboardingService } from '@bank/onboarding/onboarding.service';
import { PaymentService } from '@bank/payment/payment.service';
import { ProductService } from '@bank/product/product.service';
import { SentOperations } from '@bank/sent-operations';
import { SunatService } from '@bank/sunat/sunat.service';
import { TokenService } from '@bank/token/token.service';
import { TransferService } from '@bank/transfer/transfer.service';
import { environment } from '@env';
import { PlatformService } from '@phone/platform.service';

/** The clients send a page's data unchanged. */
const record = ['the record of the page'] as never;
/**
 * Two operations expect this header, `companyInfo` and `exchangeRate` of `CustomerService`.
 * `rateCompany` of `ExchangeService` posts to the same path as that `exchangeRate` but without the
 * header, so the path alone doesn't decide it.
 */
const ecies = { 'x-cipher-with': 'ecies' };
/**
 * The rows that change or reset a password expect this value, because the table runs without
 * replacing `PlatformService`. The Android test further down replaces it and expects "001"
 * instead.
 */
const iphone = { 'Source-Browser-Code': '002' };

/** For each operation of a client: path, call, body and added headers. */
type Row<T> = [path: string, call: (client: T) => Observable<unknown>, body: unknown, headers?: Record<string, string>];

/**
 * `T` is inferred from the client class, so the compiler checks each `call` against that client's
 * own methods. The result no longer mentions `T`, which lets rows of different clients stand in
 * one array.
 */
function set<T>(client: Type<T>, rows: readonly Row<T>[]) {
  // A row without a fourth element gets an empty object, which later means that the request may
  // carry no headers at all.
  return rows.map(([path, call, body, headers = {}]) => {
    // The client is injected when the test calls `send`, not when the row is built. The table is
    // built while the file loads, before `beforeEach` has configured the injector, so injecting
    // here directly would bypass the fake backend.
    const send = () => call(TestBed.inject(client));
    return { path, send, body, headers };
  });
}

/**
 * Paths are written out in full instead of being taken from the endpoint constants, so a changed
 * constant makes a row fail. `null` and `{}` are different bodies here: `products()` has to post
 * `null`, `permissions()` an empty object. Where a client builds the body or path from a plain
 * argument, the row shows the result, as in `getBank('7')`, which posts `{ cci: '7' }`.
 * `productDetail` has two rows, since its request is optional and `{}` is posted without one.
 * `record` has the type `never`, so it fits any request parameter.
 */
const operations = [
  ...set(TransferService, [
    ['/transfer/api/transfer/third/frequent-operations', (c) => c.frequentThirdTransfers(), null],
    ['/transfer/api/transfer/own/frequent-operations', (c) => c.frequentOwnTransfers(), null],
    ['/transfer/api/transfer/abroad/frequent-operations', (c) => c.frequentTransferAbroad(), null],
    ['/transfer/api/transfer/third/frequent-operation/42/delete', (c) => c.deletefrequentThirdTransfers('42'), null],
    ['/transfer/api/transfer/own/frequent-operation/42/delete', (c) => c.deletefrequentOwnTransfers('42'), null],
    ['/transfer/api/transfer/abroad/frequent-operation/42/delete', (c) => c.deletefrequentTransferAbroad('42'), null],
    ['/transfer/api/transfer/abroad/42', (c) => c.frequentDetailTransferAbroad('42'), null],
    ['/query/api/transfer/historical/inquiry', (c) => c.history(record), record],
    ['/query/api/transfer/report', (c) => c.shareHistory(record), record],
    ['/query/api/transfer/historical/detail', (c) => c.historyDetail(record), record],
    ['/query/api/transfer/historical/tracker', (c) => c.trackerDetail(record), record],
    ['/query/api/foreign-transfer/historical/inquiry', (c) => c.historyAbroad(record), record],
    ['/query/api/foreign-transfer/report', (c) => c.shareAbroadHistory(record), record],
    ['/query/api/foreign-transfer/historical/detail', (c) => c.historyAbroadDetail(record), record],
    ['/query/api/foreign-transfer/historical/tracker', (c) => c.trackerAbroadDetail(record), record],
    ['/transfer/api/transfer/third/duplicate', (c) => c.duplicateThirdQno(record), record],
    ['/transfer/api/transfer/own/duplicate', (c) => c.duplicateOwn(record), record],
    ['/transfer/api/transfer/bcr/duplicate', (c) => c.duplicateQNoBcr(record), record],
    ['/transfer/api/transfer/cce/duplicate', (c) => c.duplicateQNOCce(record), record],
    ['/authorization/api/combinations', (c) => c.combinations(record), record],
    ['/authorization/api/combinations/check-single-signature-money-exchange', (c) => c.singleSignature(record), record],
    [
      '/authorization/api/combinations/check-single-signature-third',
      (c) => c.checkSingleSignatureThird(record),
      record,
    ],
    ['/transfer/api/transfer/newCommission', (c) => c.getNewComission(record), record],
    ['/transfer/api/product/account-beneficiary', (c) => c.getBeneficiary('7'), { accountNumber: '7' }],
    ['/transfer/api/transfer/beneficiary', (c) => c.beneficiary(record), record],
    ['/transfer/api/transfer/bank', (c) => c.getBank('7'), { cci: '7' }],
    ['/query/api/constancy/share/base64', (c) => c.shareImageTransfer(record), record],
    ['/query/api/foreign-transfer/report/share/base64', (c) => c.shareImageTransferAbroad(record), record],
    ['/transfer/api/transfer/abroad/reasons', (c) => c.getReasons(), {}],
    ['/transfer/api/transfer/abroad/currencies', (c) => c.getCurrency(), {}],
    ['/transfer/api/transfer/abroad/countries', (c) => c.getCountries(), {}],
    ['/transfer/api/transfer/own/cvd/exchange-rate', (c) => c.exchangeRate(record), record],
    ['/transfer/api/transfer/own/cvd/reserve', (c) => c.reserve(record), record],
    ['/transfer/api/transfer/own/cvd/compare', (c) => c.compare(record), record],
  ]),
  ...set(MoneyExchangeService, [
    ['/transfer/api/transfer/own/calculate', (c) => c.calculate(record), record],
    ['/transfer/api/transfer/own/reserve', (c) => c.reserve(record), record],
    ['/transfer/api/transfer/own/unlock-reserve', (c) => c.unlockReserve(record), record],
    ['/query/api/constancy/money-exchange/share/base64', (c) => c.shareImageMoneyExchange(record), record],
  ]),
  ...set(ExchangeService, [
    ['/user/api/exchange-rate', (c) => c.rate(record), record],
    ['/user/api/exchange-rate/USD', (c) => c.rateUSD(), {}],
    ['/user/api/exchange-rate/special/12345', (c) => c.validateTicket('12345', record), record],
    ['/user/api/exchange-rate/company', (c) => c.rateCompany(record), record],
  ]),
  ...set(CustomerService, [
    ['/user/api/customer/me/growth', (c) => c.me(), null],
    ['/user/api/company', (c) => c.companyInfo(), {}, ecies],
    ['/user/api/customer/has-token', (c) => c.hasToken(), null],
    ['/user/api/excluded/pre-auth', (c) => c.userPreAuth(record), record],
    ['/user/api/excluded/otp-generator', (c) => c.userOtpGenerator(record), record],
    ['/user/api/customer/otp-generation-2fa', (c) => c.doubleOtpGeneration(), null],
    ['/user/api/customer/validate-otp-2fa', (c) => c.otpValidation(record), record],
    ['/user/api/biometrics/biometric-validation-2fa', (c) => c.biometricValidation(record), record],
    ['/user/api/customer/update-profile-new', (c) => c.changePassword(record), record, iphone],
    ['/user/api/customer/update-profile-new-with-token', (c) => c.changePasswordWithToken(record), record, iphone],
    ['/user/api/excluded/reset-password', (c) => c.resetPassword(record), record, iphone],
    ['/user/api/customer/update-profile-stock', (c) => c.updateProfile(record), record],
    ['/user/api/customer/update-profile-stock-without-token', (c) => c.updateProfileWhitoutToken(record), record],
    ['/user/api/customer/logincheck', (c) => c.logincheckVKT(record), record],
    ['/user/api/exchange-rate/company', (c) => c.exchangeRate(record), record, ecies],
    ['/user/api/config-alert', (c) => c.configAlert(), {}],
    ['/user/api/config-alert/update', (c) => c.updateConfigAlert(record), record],
  ]),
  ...set(ProductService, [
    ['/product/api/product', (c) => c.products(), null],
    ['/product/api/product/balances', (c) => c.balances(record), record],
    ['/product/api/product/7', (c) => c.productDetail('7'), {}],
    ['/product/api/product/7', (c) => c.productDetail('7', record), record],
    ['/product/api/product/7/movement', (c) => c.productMovements('7', record), record],
    ['/product/api/product/7/account-statement/list', (c) => c.accountStatements('7'), {}],
    ['/product/api/product/7/account-statement/email', (c) => c.sendStatementEmail('7', record), record],
    ['/product/api/product/movement/report', (c) => c.productShareMovements(record), record],
    ['/product/api/product/save/alias', (c) => c.saveAccountAlias(record), record],
  ]),
  ...set(TokenService, [
    ['/user/api/token/digital/assign', (c) => c.assign(), null],
    ['/user/api/token/digital/affiliate', (c) => c.affiliate(record), record],
    ['/user/api/customer/digital-token-status', (c) => c.status(), null],
    ['/user/api/customer/user/7', (c) => c.statusInformation('7'), null],
    ['/user/api/customer/7/unassign-digital-token', (c) => c.unassignDigitalToken('7', record), record],
  ]),
  ...set(BiometricService, [
    ['/user/api/biometrics/validate', (c) => c.validate(), null],
    ['/user/api/biometrics/enroll-express', (c) => c.enrollExpress(record), record],
  ]),
  ...set(OnboardingService, [
    ['/user/api/onboarding/tracking/status', (c) => c.statusCN(), null],
    ['/user/api/customer/update-onboarding', (c) => c.updateOnboardingStatus(), null],
    ['/user/api/customer/tutorial-done', (c) => c.tutorialDone(), null],
    ['/user/api/customer/tutorial-request', (c) => c.tutorialRequest(), null],
  ]),
  ...set(PermissionService, [['/user/api/menu/permissions', (c) => c.permissions(), {}]]),
  ...set(PaymentService, [
    ['/payment-bill/api/payment-bill/company-service', (c) => c.listCompanies(), null],
    ['/payment-bill/api/payment-bill/service', (c) => c.listServicesByCompany(record), record],
    ['/payment-bill/api/payment-bill/payments', (c) => c.listPayments(record), record],
    ['/payment-bill/api/payment-bill/frequent-operations', (c) => c.listFrequents(), null],
    ['/payment-bill/api/payment-bill/frequent-operation/57/delete', (c) => c.deletefrequentPayment('57'), null],
    ['/payment-bill/api/payment-bill/frequent-operation/save', (c) => c.saveFrequent(record), record],
    ['/query/api/payment-bill/historical/inquiry/batch', (c) => c.historyBatch(record), record],
    ['/query/api/payment-bill/historical/detail', (c) => c.historyDetail(record), record],
    ['/query/api/payment-bill/report', (c) => c.sharePayment(record), record],
    ['/query/api/payment-bill/report/constancy/share/base64', (c) => c.shareImageTransfer(record), record],
  ]),
  ...set(SunatService, [
    ['/external-payment/api/sunat/amount', (c) => c.getAmount(record), record],
    ['/query/api/sunat/historical/inquiry', (c) => c.history(record), record],
    ['/query/api/sunat/historical/detail', (c) => c.detail(record), record],
    ['/query/api/sunat/historical/tracker', (c) => c.tracker(record), record],
    ['/query/api/sunat/constancy/share/base64', (c) => c.share(record), record],
  ]),
  ...set(CreditPaymentService, [
    ['/credits-payment-bpe/api/credits/validate-schedules-dates', (c) => c.validateSchedule(), null],
    ['/credits-payment-bpe/api/credits/inquiry', (c) => c.inquiry(record), record],
    ['/query/api/bpe/inquiry', (c) => c.inquiryConsult(record), record],
    ['/credits-payment-bpe/api/credits/detail', (c) => c.creditDetail(record), record],
    ['/query/api/bpe/detail', (c) => c.creditConsultDetail(record), record],
    ['/credits-payment-bpe/api/credits/detail/quota', (c) => c.quotaDetail(record), record],
    ['/query/api/bpe/detail/quota', (c) => c.quotaConsultDetail(record), record],
    [
      '/credits-payment-bpe/api/credits/credit-number/validate',
      (c) => c.validatePaymentInProcess('7'),
      { creditNumber: '7' },
    ],
    ['/credits-payment-bpe/api/credits/share/base64', (c) => c.shareImageCredit(record), record],
    ['/query/api/report/bpe/detail/quota/email', (c) => c.sendQuotaEmail(record), record],
    ['/credits-payment-bpe/api/terms-conditions/obtain-detail', (c) => c.detailTyC(record), record],
    ['/credits-payment-bpe/api/conditions/accept', (c) => c.acceptTyC(record), record],
  ]),
  ...set(LineTurnService, [
    ['/user/api/campaign/validation', (c) => c.getValidate(record), record],
    ['/credits-payment-bpe/api/campaign/calculate-fee', (c) => c.calculateQuote(record), record],
    ['/credits-payment-bpe/api/campaign/save', (c) => c.saveLine(record), record],
    ['/user/api/campaign/send-email', (c) => c.reportLine(record), record],
  ]),
  ...set(AuthorizationService, [
    ['/authorization/api/authorization/authorizations-by-company', (c) => c.authorizationsByCompany(record), record],
    ['/authorization/api/authorization/my-authorizations', (c) => c.authorizationsByMy(record), record],
    ['/authorization/api/authorization/lock', (c) => c.sendLockAuthorizations(record), record],
    ['/authorization/api/authorization/authorize', (c) => c.sendAuthorizeAuthorizations(record), record],
    ['/authorization/api/authorization/cancel', (c) => c.sendCancelAuthorizations(record), record],
  ]),
  ...set(CompanyService, [['/user/api/company/broker', (c) => c.ejecutive(), {}]]),
  ...set(PushAfiliationService, [['/user/api/acoustic/push-afiliation', (c) => c.pushAfiliation(record), record]]),
  ...set(FormGrowthService, [['/user/api/form/save', (c) => c.save(record), record]]),
];

/**
 * Finds the request by its full URL, so the tests name only the path behind the host. `expectOne`
 * throws when no request or more than one matches, which also catches an operation that is sent
 * twice. The match is on the whole URL, so an unexpected query string fails too. The result can be
 * inspected or answered with `flush`.
 */
const sent = (path: string) => TestBed.inject(HttpTestingController).expectOne(environment.apiParvel.uri + path);
// The order of the providers matters: the testing provider replaces the backend that
// `provideHttpClient` registers, so it has to come second. Configuring this for each test gives
// each one its own clients and its own list of open requests, which is why two rows may share a
// path.
beforeEach(() => TestBed.configureTestingModule({ providers: [provideHttpClient(), provideHttpClientTesting()] }));

// Covers only the outgoing request. No answer is flushed, so what a client does with its answer is
// left to the tests below.
it.each(operations)('posts to $path', ({ path, send, body, headers }) => {
  // Observables of `HttpClient` are cold, so nothing is sent until this subscription. The next
  // line looks for the request at once, which means that a client has to send it synchronously.
  send().subscribe();
  const { request } = sent(path);
  // Each listed operation is a POST, including those that only read and those whose path ends in
  // "delete".
  expect(request.method).toBe('POST');
  expect(request.body).toEqual(body);
  // Compares the complete set of headers instead of looking up the expected ones, so a header that
  // a client adds without its row naming it fails the test. With `{}` in the row, one stray header
  // is enough.
  expect(Object.fromEntries(request.headers.keys().map((name) => [name, request.headers.get(name)]))).toEqual(headers);
});

it('tells the bank that a new password comes from an Android phone', () => {
  // The override has to come before the first `inject`, because `TestBed` refuses to replace a
  // provider once the injector exists. Only `android` is supplied, so this path through
  // `CustomerService` can rely on no other member of the platform.
  TestBed.overrideProvider(PlatformService, { useValue: { android: true } });
  TestBed.inject(CustomerService).resetPassword({}).subscribe();
  expect(sent('/user/api/excluded/reset-password').request.headers.get('Source-Browser-Code')).toBe('001');
});

// The cases are picked from the table by the end of their path: the trackers of transfers,
// transfers abroad and Sunat. A new tracker row joins this test by itself and then has to give the
// same empty result on failure.
it.each(operations.filter(({ path }) => path.endsWith('/tracker')))(
  'shows a receipt without its steps when $path fails',
  async ({ path, send }) => {
    // `firstValueFrom` subscribes immediately, which sends the request. The promise is kept and
    // awaited only after the flush; awaiting it here would wait forever for an answer that the
    // test itself has to give.
    const answer = firstValueFrom(send());
    sent(path).flush(null, { status: 500, statusText: 'Failed' });
    // The HTTP error must not reach the caller. If the client passed it on, the promise would
    // reject and this `await` would fail the test.
    expect(await answer).toEqual({ trackingId: '', data: [] });
  },
);

// The flushed account holds only an alias, so the id "P1" in the result can come only from the
// argument of `productDetail`. `toMatchObject` lets the client add further defaults without
// breaking the test.
it('gives an account the id that was asked for, also when the answer has none', async () => {
  const answer = firstValueFrom(TestBed.inject(ProductService).productDetail('P1'));
  sent('/product/api/product/P1').flush({ data: { alias: 'Planilla' } });
  expect((await answer).data).toMatchObject({ id: 'P1', alias: 'Planilla' });
});

// The last value of each row is how many notices `SentOperations` has to give: one after
// authorizing, none after locking or cancelling. The first value serves both as the test's name
// and as the last part of the path.
it.each([
  ['authorize', (c: AuthorizationService) => c.sendAuthorizeAuthorizations(record), 1],
  ['lock', (c: AuthorizationService) => c.sendLockAuthorizations(record), 0],
  ['cancel', (c: AuthorizationService) => c.sendCancelAuthorizations(record), 0],
])('knows whether money may have moved after a request to %s', async (path, decide, count) => {
  const moved = vi.fn();
  // Subscribed before the request is made, so a notice can't be missed. `AuthorizationService`
  // gets the same `SentOperations` from this injector, which is what connects its request to the
  // spy.
  TestBed.inject(SentOperations).subscribe(moved);
  const answer = firstValueFrom(decide(TestBed.inject(AuthorizationService)));
  sent(`/authorization/api/authorization/${path}`).flush({ data: { authorizations: [{}] } });
  expect((await answer).data.authorizations).toHaveLength(1);
  // Checked after the answer has arrived, so the zero for lock and cancel covers the whole
  // exchange and not just the sending.
  expect(moved).toHaveBeenCalledTimes(count);
});

// The sector travels from the request into the answer: the company is asked for with sector "01",
// and a service without a sector takes that value.
it('gives a service the sector of its company when the answer has none', async () => {
  const company = { companyServiceCode: '020', sectorCode: '01' };
  const answer = firstValueFrom(TestBed.inject(PaymentService).listServicesByCompany(company));
  // One service for each case. The first has `null` as its sector and ends up with "01". The
  // second brings its own "02", which must not be overwritten. The third has no `serviceCode` and
  // is expected to be dropped, so three services go in and two come out.
  const services = [
    { serviceCode: '1', sectorCode: null },
    { serviceCode: '2', sectorCode: '02' },
    { sectorCode: '02' },
  ];
  sent('/payment-bill/api/payment-bill/service').flush({ data: { services } });
  expect((await answer).data.services).toEqual([
    { serviceCode: '1', sectorCode: '01' },
    { serviceCode: '2', sectorCode: '02' },
  ]);
});

/**
 * An offer with nothing left to draw: `amountAvailable` is 0, which has to count as a real value
 * and not as an absent one. The rows below spread this object and override single members, so an
 * override has to stand after the spreads.
 */
const offer = { campaignActive: true, amountAvailable: 0, term: 12, baseRate: 0.1499, usedLine: 20_000 };
/**
 * Identifies the credit behind the offer. It is kept apart from `offer` because the row without an
 * offer has neither, and because the last row removes just `creditNumber`.
 */
const line = { creditNumber: '40050000999', companyUniqueCode: 'E0000055', servicePointId: 'L001' };
// The last value says whether `getValidate` delivers an answer or fails. An inactive campaign may
// come without further members, and `usedLine` may be `null`, but an active campaign with a `null`
// credit number has to be an error.
it.each([
  ['a company without an offer', { campaignActive: false }, true],
  ['an offer that is used up', { ...offer, ...line }, true],
  ['an offer without the used part of the line', { ...offer, ...line, usedLine: null }, true],
  ['an offer without its credit', { ...offer, ...line, creditNumber: null }, false],
])('for a draw, the bank answers with %s', async (_what, data, isUsable) => {
  const answer = firstValueFrom(TestBed.inject(LineTurnService).getValidate(record));
  sent('/user/api/campaign/validation').flush({ data });
  // Turns both outcomes into a boolean: an answer becomes true, a rejection false. The handler is
  // attached in the same turn as the flush, so an expected failure isn't reported as an unhandled
  // rejection.
  expect(await answer.then(Boolean, () => false)).toBe(isUsable);
});
