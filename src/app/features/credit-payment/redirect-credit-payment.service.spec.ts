import { TestBed } from '@angular/core/testing';
import { Router } from '@angular/router';
import { of, throwError } from 'rxjs';
import { CreditPaymentService } from '@bank/credit/credit-payment.service';
import { StorageService } from '@phone/storage/storage.service';
import { DataService } from '@session/data.service';
import { GlobalHandleService } from '@session/errors/global-handle.service';
import { AlertService } from '@ui/dialogs/alert.service';
import { Visit } from '@ui/page/visit';
import { RedirectCreditPaymentService } from './redirect-credit-payment.service';

const found = { trackingId: '1', data: { details: [{ creditNumber: 'K1' }] } };
const refusal = { status: 500, error: { errorCode: 'nobody.knows' } };

const credits = { validateSchedule: vi.fn(), inquiry: vi.fn() };
const warn = vi.fn();
const handleError = vi.fn();
const router = { navigate: vi.fn(), navigateByUrl: vi.fn() };
const data = { isAllowedSchedule: false };
let entry: RedirectCreditPaymentService;
let visit: Visit;
let storage: StorageService;

beforeEach(async () => {
  vi.resetAllMocks();
  data.isAllowedSchedule = false;
  credits.validateSchedule.mockReturnValue(of({ data: { ok: true } }));
  credits.inquiry.mockReturnValue(of(found));
  warn.mockResolvedValue({ role: 'primary' });
  handleError.mockResolvedValue(true);
  TestBed.configureTestingModule({
    providers: [
      { provide: CreditPaymentService, useValue: credits },
      { provide: AlertService, useValue: { warn } },
      { provide: GlobalHandleService, useValue: { handleError } },
      { provide: DataService, useValue: data },
      { provide: Router, useValue: router },
    ],
  });
  entry = TestBed.inject(RedirectCreditPaymentService);
  visit = new Visit();
  visit.begin();
  storage = TestBed.inject(StorageService);
  await storage.set('token', { token: 'a' });
  await storage.set('companies', [{ id: 'C1' }, { id: 'C2' }]);
  await storage.set('credit_payment_selected_quotas', ['of an earlier payment']);
  await storage.set('pay_types_data', 'old');
});

it.each([
  ['', 'credit-payment/home'],
  ['Amortize', 'credit-payment/management/Amortize'],
])('opens a credit flow from the hub (type "%s")', async (type, path) => {
  expect(await entry.onRedirectCreditPayments(true, type, visit)).toBe(false);
  expect(credits.inquiry.mock.lastCall?.[0]).toMatchObject({ companyID: 'C1', page: 1 });
  expect(await storage.get('credit_payment_inquiry_response')).toEqual(found);
  expect(await storage.exists('credit_payment_selected_quotas')).toBe(false);
  expect(await storage.exists('pay_types_data')).toBe(false);
  expect(data.isAllowedSchedule).toBe(true);
  expect(router.navigateByUrl).toHaveBeenCalledWith(path);
});

it('hands the credits of the chosen company to the home of the credit payments', async () => {
  await storage.set('payment_economic_group', 'C2');
  expect(await entry.onRedirectCreditPayments(false)).toEqual(found);
  expect(credits.inquiry.mock.lastCall?.[0]).toMatchObject({ companyID: 'C2' });
  expect(await storage.exists('credit_payment_selected_quotas')).toBe(false);
  expect(data.isAllowedSchedule).toBe(false);
  expect(router.navigateByUrl).not.toHaveBeenCalled();
});

describe.each([
  ['outside the hours', () => credits.validateSchedule.mockReturnValue(of({ data: {} })), '¡Ups! Fuera de Horario'],
  [
    'when the hours are unknown',
    () => credits.validateSchedule.mockReturnValue(throwError(() => refusal)),
    '¡Ups! Error del servicio',
  ],
  ['without credits', () => credits.inquiry.mockReturnValue(of({ data: { details: [] } })), 'Sin créditos por pagar'],
  ['when the credits fail', () => credits.inquiry.mockReturnValue(throwError(() => refusal)), undefined],
])('%s', (_when, arrange, title) => {
  it.each([
    ['leaves the user on the hub', true, []],
    ['leads the user home', false, [[['main/home']]]],
  ])('%s', async (_what, isAllowed, visits) => {
    arrange();
    expect(await entry.onRedirectCreditPayments(isAllowed, '', visit)).toBe(false);
    if (title) expect(warn.mock.lastCall?.[0]).toMatchObject({ title });
    else expect(handleError).toHaveBeenCalledWith(refusal, true);
    await new Promise((later) => setTimeout(later));
    expect(router.navigate.mock.calls).toEqual(visits);
  });
});
