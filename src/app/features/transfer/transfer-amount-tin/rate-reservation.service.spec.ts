import { TestBed } from '@angular/core/testing';
import { NavController } from '@ionic/angular/nav-controller';
import { of, throwError } from 'rxjs';
import type { OwnQuote } from '@bank/exchange/exchange-quote';
import { GlobalHandleService } from '@session/errors/global-handle.service';
import { AlertService } from '@ui/dialogs/alert.service';
import { LoadingService } from '@ui/dialogs/loading.service';
import { Visit } from '@ui/page/visit';
import { TransferGeneralService } from '../transfer-general.service';
import { RateReservationService } from './rate-reservation.service';

/**
 * Holds just a sale rate and an adjustment; the cast covers the remaining fields of a quote.
 */
const quote = (currencyValue: number, adjustment = 'NONE') =>
  ({ sale: { currencyValue }, adjustment }) as unknown as OwnQuote;
/**
 * The user has seen 3.7, and the bank answers with 3.8 in the comparison.
 */
const SHOWN = quote(3.7);
const NEW = quote(3.8);

/**
 * The general object is spread last, so a test can override the defaults. The role is the button
 * that the user taps in the dialog.
 */
function prepare(general: object, role = 'primary') {
  const happened: unknown[] = [];
  TestBed.configureTestingModule({
    providers: [
      {
        provide: TransferGeneralService,
        useValue: {
          isSingleSignature: { set: () => undefined },
          // push returns the new length, so the observable emits a number. That matters because
          // reserve takes undefined for a failure.
          reserveQuoted: (amount: unknown) => of(happened.push(amount ?? 'reserved')),
          clearVariables: () => undefined,
          removeData: async () => undefined,
          ...general,
        },
      },
      { provide: AlertService, useValue: { dialogShow: async () => ({ role }) } },
      { provide: GlobalHandleService, useValue: { handleError: async () => happened.push('error') } },
      { provide: LoadingService, useValue: { show: async () => undefined } },
      { provide: NavController, useValue: { navigateRoot: async (page: string) => happened.push(page) } },
    ],
  });
  // The visit is begun before the service asks the bank through it.
  const visit = new Visit();
  visit.begin();
  return { service: TestBed.inject(RateReservationService), happened, visit };
}

// With SAME the shown quote comes back and no dialog is needed. Otherwise the role decides,
// whether the new rate is better or worse: primary gives the new quote, secondary gives "another".
it.each([
  ['the same rate', 'SAME', 'primary', SHOWN],
  ['a new rate that the user accepts', 'WORST', 'primary', NEW],
  ['a new rate that the user declines', 'BETTER', 'secondary', 'another'],
])('before the reservation the bank compares the rates: %s', async (_case, result, role, expected) => {
  const { service, visit } = prepare({ compareRates: () => of({ result, exchangeRate: NEW }) }, role);
  expect(await service.agree(visit, SHOWN)).toBe(expected);
});

/**
 * The user signs alone, but the bank refuses the reservation. mayTryAgain then decides between
 * staying on the page and opening the home.
 */
const refused = (mayTryAgain: boolean) => ({
  checkSignatureFor: () => of(true),
  reserveQuoted: () => throwError(() => ({})),
  tellRefusal: async () => ({ goesOn: true, mayTryAgain }),
});

// The columns are the quote, the overrides, the returned value and the expected effects. When
// others must sign, the result is true although nothing is reserved; after a failed signature
// check it is false. LIMIT_MIN sends the explicit minimum of 1 USD, while other quotes are
// reserved without an amount.
it.each([
  ['for a user who signs alone', SHOWN, { checkSignatureFor: () => of(true) }, true, ['reserved']],
  [
    'of one dollar, the least',
    quote(3.7, 'LIMIT_MIN'),
    { checkSignatureFor: () => of(true) },
    true,
    [{ transactionAmount: 1, transactionCurrency: 'USD' }],
  ],
  ['not when others must sign', SHOWN, { checkSignatureFor: () => of(false) }, true, []],
  ['not after an error', SHOWN, { checkSignatureFor: () => throwError(() => ({})) }, false, ['error']],
  ['refused for today: the home opens', SHOWN, refused(false), false, ['main/home']],
  ['refused once: the page stays', SHOWN, refused(true), false, []],
])('reserves a rate %s', async (_case, shown, general, goesOn, actions) => {
  // toEqual compares the whole list, so an additional effect fails the test as well.
  const { service, happened, visit } = prepare(general);
  expect(await service.reserve(visit, shown)).toBe(goesOn);
  expect(happened).toEqual(actions);
});
