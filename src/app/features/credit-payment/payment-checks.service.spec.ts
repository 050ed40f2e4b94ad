import { TestBed } from '@angular/core/testing';
import { of, throwError } from 'rxjs';
import { CreditPaymentService } from '@bank/credit/credit-payment.service';
import { SessionEndService } from '@session/session-end.service';
import { AlertService } from '@ui/dialogs/alert.service';
import { Visit } from '@ui/page/visit';
import { PaymentChecksService } from './payment-checks.service';

it.each([
  ['no other payment', of({ data: { creditValid: true } }), []],
  ['another payment', of({ data: { creditValid: false } }), ['Pago en proceso']],
  ['nothing about other payments', of({ data: {} }), ['Pago en proceso']],
  ['an error', throwError(() => ({ status: 500, error: null })), ['¡Ups! Error del servicio']],
])('a credit payment goes on, or the user reads why not, after %s', async (_what, answer, told) => {
  const dialogs: string[] = [];
  TestBed.configureTestingModule({
    providers: [
      { provide: CreditPaymentService, useValue: { validatePaymentInProcess: () => answer } },
      { provide: AlertService, useValue: { warn: async ({ title }: { title: string }) => void dialogs.push(title) } },
      { provide: SessionEndService, useValue: {} },
    ],
  });
  const visit = new Visit();
  visit.begin();
  expect(await TestBed.inject(PaymentChecksService).isFree('40050000224', visit)).toBe(!told.length);
  expect(dialogs).toEqual(told);
});
