/*
 * Sends operations through the services to a fake bank and checks what arrives: the path, the
 * unchanged body and the signature in the `x-digital` header. The later tests follow the key that
 * signs: when it is renewed, what is stored, and what happens when the session changes or the bank
 * fails during a renewal. `bank` and `storage` are set again before each test. A request has to be
 * taken from `bank` and answered before the code that waits for it goes on.
 */
import { HttpErrorResponse, provideHttpClient } from '@angular/common/http';
import { HttpTestingController, provideHttpClientTesting } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { firstValueFrom, type Observable } from 'rxjs';
import { CreditPaymentService } from '@bank/credit/credit-payment.service';
import { MoneyExchangeService } from '@bank/exchange/money-exchange.service';
import { OpenSession } from '@bank/open-session';
import { PaymentService } from '@bank/payment/payment.service';
import { SunatService } from '@bank/sunat/sunat.service';
import { TransferService } from '@bank/transfer/transfer.service';
import { environment } from '@env';
import { StorageService } from '@phone/storage/storage.service';
import { generateHmac } from './crypto-native';
import * as evidence from './digital-evidence';
import { DigitalEvidenceService } from './digital-evidence.service';

/**
 * The services look for the key under this name, so the tests can put one there without asking the
 * bank.
 */
const STORED = 'cache_a2V5X3ZhbGlkYXRpb24=';
const KEY_PATH = '/authentication/api/validation-key/get';
const start = Date.parse('2026-03-02T10:00:00.000Z');
/**
 * It ran out an hour before `start`, but has to sign a save all the same.
 */
const expired = { key: 'b2xk', expiresIn: '2026-03-02T09:00:00.000Z' };

/** Contains the signed parts of all operations. */
const operation = {
  chargeCompany: { idCompany: 'C1' },
  chargeProduct: { idProduct: 'P1' },
  destination: {
    idProduct: 'P2',
    accountNumber: '0011',
    accountType: '1',
    cci: '00212345',
    owner: true,
    companyIDSelected: 'C1',
    iban: 'DE89',
    bank: { name: 'Bank', code: 'BANKDEFF' },
    paymentList: [],
  },
  transaction: { executionType: 'AUTOMATIC', transactionType: 'PAY', amount: 10.5, currency: 'PEN' },
  details: {
    chargeCompany: { address: 'Cusco' },
    beneficiary: { name: 'Ana', address: 'Bonn', countryCode: 'DE' },
    beneficiaryName: 'Ana',
    operationNumber: '9',
    amountCapital: 900,
    creditNumber: 'K1',
  },
  detailQuotas: [{ amortization: 10, interest: 0.5, dueDate: '2026-04-01' }],
  credentials: { password: 'secret', token: '123456' },
};
/**
 * `never` fits every parameter type, so one object serves all the services and converters.
 */
const save = operation as never;

let bank: HttpTestingController;
let storage: StorageService;
/**
 * The key and the signature come asynchronously, so the request appears later than the call.
 * `expectOne` throws until then, and `waitFor` tries again.
 */
const request = (path: string) => vi.waitFor(() => bank.expectOne(environment.apiParvel.uri + path));

beforeEach(() => {
  // Without fake timers this changes only the date, so `waitFor` can still wait.
  vi.setSystemTime(start);
  // Stands still, so that a test decides how much time has passed independently of the date.
  vi.spyOn(performance, 'now').mockReturnValue(0);
  TestBed.configureTestingModule({ providers: [provideHttpClient(), provideHttpClientTesting()] });
  bank = TestBed.inject(HttpTestingController);
  storage = TestBed.inject(StorageService);
});
afterEach(() => {
  vi.useRealTimers();
  vi.restoreAllMocks();
});

const transfers = () => TestBed.inject(TransferService);

// `record` is converted while the table is built, but `send` has to run within the test, when
// `beforeEach` has set up the injector. "CCEI" and "CCE" lead to the same path and data, "BCR" to
// its own.
it.each<[path: string, send: () => Observable<unknown>, record: unknown]>([
  [
    '/transfer/api/authorization/transfer/own/save',
    () => transfers().saveOwnTransferHmac(save),
    evidence.convertOwnToHMAC(save),
  ],
  [
    '/transfer/api/authorization/transfer/third/save',
    () => transfers().saveTransferHmac(save),
    evidence.convertThirdToHMAC(save),
  ],
  [
    '/transfer/api/authorization/transfer/cce/new/save',
    () => transfers().saveTransferTinOBHmac(save, 'CCEI'),
    evidence.convertCCEToHmac(save),
  ],
  [
    '/transfer/api/authorization/transfer/cce/new/save',
    () => transfers().saveTransferTinOBHmac(save, 'CCE'),
    evidence.convertCCEToHmac(save),
  ],
  [
    '/transfer/api/authorization/transfer/bcr/save',
    () => transfers().saveTransferTinOBHmac(save, 'BCR'),
    evidence.convertBcrToHMAC(save),
  ],
  [
    '/transfer/api/authorization/transfer/abroad/save',
    () => transfers().saveTransferAbroadHmac(save),
    evidence.convertAbroadToHMAC(save),
  ],
  [
    '/transfer/api/authorization/transfer/money-exchange/save',
    () => TestBed.inject(MoneyExchangeService).saveMoneyExchangeHmac(save),
    evidence.convertMoneyExchangeToHMAC(save),
  ],
  [
    '/payment-bill/api/authorization/payment-bill/save',
    () => TestBed.inject(PaymentService).saveHmac(save),
    evidence.convertPaymentToHmac(save),
  ],
  [
    '/external-payment/api/sunat/authorization/save',
    () => TestBed.inject(SunatService).saveHmac(save),
    evidence.convertSunatPaymentToHmac(save),
  ],
  [
    '/credits-payment-bpe/api/credits-payment/authorization/save',
    () => TestBed.inject(CreditPaymentService).creditPaymentSaveHmac(save),
    evidence.convertBpePaymentToHmac(save),
  ],
])(
  'sends the whole operation to %s, signed even with an old key, and expects its number',
  async (path, send, record) => {
    await storage.set(STORED, expired);
    // Catching here turns the failure into a value, so the test can examine the request first
    // without an unhandled rejection.
    const answer = firstValueFrom(send()).catch((failure: unknown) => failure);
    const saving = await request(path);
    const { request: sent } = saving;
    // The same object, not a copy of the signed parts: what isn't signed is sent too.
    expect(sent.body).toBe(operation);
    expect(sent.headers.get('x-digital')).toBe(await firstValueFrom(generateHmac(expired.key, record)));
    // An answer without the operation's number has to end as an error although its status is 200.
    saving.flush({ trackingId: '1', data: {} });
    expect(await answer).toBeInstanceOf(HttpErrorResponse);
  },
);

it.each([
  ['there is no key', save, null],
  ['a signed part is missing', {} as never, expired],
])('sends nothing and fails when %s', async (_why, transfer, key) => {
  await storage.set(STORED, key);
  const failure = firstValueFrom(transfers().saveTransferHmac(transfer)).catch((reason: unknown) => reason);
  // An `HttpErrorResponse` isn't an instance of `Error`, so this can't pass with a failure of the
  // request itself.
  expect(await failure).toBeInstanceOf(Error);
  bank.verify();
});

it('renews and stores the key half a minute before it expires', async () => {
  await storage.set('token', { token: 'a.b.c' });
  const keys = TestBed.inject(DigitalEvidenceService);
  const renewal = keys.getValidHash();
  // Valid for 300,000 ms, which is five minutes from 10:00. Minus 30 seconds, this gives the
  // stored 10:04:30.
  (await request(KEY_PATH)).flush({ trackingId: '1', data: { key: 'bmV3', expiresIn: 300000 } });
  await renewal;
  expect(await storage.get(STORED)).toEqual({ key: 'bmV3', expiresIn: '2026-03-02T10:04:30.000Z' });

  // Exactly at the stored time the key is still used; one millisecond later it isn't.
  vi.setSystemTime(start + 270000);
  await keys.getValidHash();
  bank.verify();

  vi.setSystemTime(start + 270001);
  const another = keys.getValidHash();
  (await request(KEY_PATH)).flush({ trackingId: '2', data: { key: 'b25jZQ==' } });
  await another;
  // The bank hasn't told how long that one is valid.
  void keys.getValidHash();
  await request(KEY_PATH);
});

it('renews the key in time when the phone’s clock is set back', async () => {
  await storage.set('token', { token: 'a.b.c' });
  const keys = TestBed.inject(DigitalEvidenceService);
  const renewal = keys.getValidHash();
  (await request(KEY_PATH)).flush({ trackingId: '1', data: { key: 'bmV3', expiresIn: 300000 } });
  await renewal;

  // By the date alone, the key would now be good for more than an hour, from 09:00 to 10:04:30.
  vi.setSystemTime(start - 3_600_000);
  // The elapsed time is one millisecond past the 270,000 ms, and that has to be enough for a
  // renewal.
  vi.mocked(performance).now.mockReturnValue(270001);
  void keys.getValidHash();
  await request(KEY_PATH);
});

it('asks for another key when the session token was renewed in the meantime', async () => {
  await storage.set('token', { token: 'first' });
  const renewal = TestBed.inject(DigitalEvidenceService).getValidHash();
  const late = await request(KEY_PATH);
  await storage.set('token', { token: 'second' });
  // This key was requested with the first token. It isn't kept; a second request follows, and
  // `renewal` waits for that one too.
  late.flush({ trackingId: '1', data: { key: 'first', expiresIn: 300000 } });
  (await request(KEY_PATH)).flush({ trackingId: '2', data: { key: 'second', expiresIn: 300000 } });
  await renewal;
  expect(await storage.get(STORED)).toMatchObject({ key: 'second' });
});

it('keeps no key for the next user, and stops the operations of the last one', async () => {
  await storage.set('token', { token: 'first' });
  const goesOn = vi.fn();
  void TestBed.inject(DigitalEvidenceService).getValidHash().then(goesOn);
  const late = await request(KEY_PATH);
  // The session ends while the request is open, and the next user's token is stored before the
  // answer comes.
  TestBed.inject(OpenSession).end();
  await storage.set('token', { token: 'second' });
  late.flush({ trackingId: '1', data: { key: 'first', expiresIn: 300000 } });
  // `match` accepts that there is no request, unlike `expectOne`. After a session has ended, the
  // late answer mustn't lead to a second request, as it does for a renewed token.
  await vi.waitFor(() => expect(bank.match(() => true)).toEqual([]));
  expect([await storage.exists(STORED), goesOn.mock.calls]).toEqual([false, []]);
});

it('keeps the old key when the bank gives no new one', async () => {
  vi.spyOn(console, 'warn').mockImplementation(() => undefined);
  await storage.set(STORED, expired);
  const renewal = TestBed.inject(DigitalEvidenceService).getValidHash();
  (await request(KEY_PATH)).flush(null, { status: 500, statusText: 'Failed' });
  // The failed request doesn't reject this promise, so an operation can go on with the old key.
  await renewal;
  expect(await storage.get(STORED)).toEqual(expired);
});
