/*
 * Checks how ExchangeQuoteService converts between the two amounts, when it recalculates them and
 * when the user may continue, and checks estimatedSaving with fixed numbers. Tests change the form
 * and then call a method of the service, because a form change alone converts nothing. The amounts
 * are read back as a pair.
 */
import { TestBed } from '@angular/core/testing';
import { estimatedSaving } from '@operations/exchange/estimated-saving';
import { type ExchangeOperation, TCInputClicked } from '../exchange';
import { ExchangeQuoteService } from './exchange-quote.service';

/**
 * Used as numbers here: startAmount counts as 0 and endAmount as 1, so `1 - typed` is the index of
 * the other amount.
 */
const { startAmount, endAmount } = TCInputClicked;
let quote: ExchangeQuoteService;
const soles = (currencyValue: string) => ({ currencySymbol: 'S/', currencyValue });
const amounts = () => [quote.form.value.startAmount, quote.form.value.endAmount];

beforeEach(() => {
  TestBed.configureTestingModule({ providers: [ExchangeQuoteService] });
  quote = TestBed.inject(ExchangeQuoteService);
  quote.companyRate.set({ purchase: soles('3.901'), sale: soles('4.041') });
});

it.each([
  ['purchase', startAmount, '100.00', '390.10'],
  ['purchase', endAmount, '1000.00', '256.34'],
  ['sale', startAmount, '1000.00', '247.46'],
  ['sale', endAmount, '250.00', '1010.25'],
  // 4.485 before rounding, but the product of the two numbers is 4.484999999999999.
  ['purchase', startAmount, '1.15', '4.49', '3.900'],
  ['purchase', startAmount, '', '0.00'],
] as const)('in a %s, what is typed in field %i as %s makes the other %s', (operation, typed, text, other, rate?) => {
  if (rate) quote.companyRate.set({ purchase: soles(rate), sale: soles(rate) });
  quote.form.patchValue({ operation, [typed ? 'endAmount' : 'startAmount']: text });
  quote.convert(typed);
  expect(amounts()[1 - typed]).toBe(other);
});

it('keeps the typed amount in its field when the user changes between buying and selling', () => {
  quote.form.patchValue({ startAmount: '1000.00' });
  quote.convert(startAmount);
  quote.form.patchValue({ operation: 'sale' });
  // Without an argument the field typed in last stays: 1000.00 now means soles, and 1000 / 4.041
  // gives 247.46.
  quote.convert();
  expect(amounts()).toEqual(['1000.00', '247.46']);
});

it('uses the rate of a ticket only for the operation that it was checked for', () => {
  quote.form.patchValue({ operation: 'sale', endAmount: '100.00' });
  quote.convert(endAmount);
  quote.takeTicket('1000001', 3.95);
  expect([...amounts(), quote.shownRate()]).toEqual(['395.00', '100.00', 'S/ 3.950']);
  quote.form.patchValue({ operation: 'purchase' });
  // The ticket was taken for a sale, so a purchase uses the company's rate again: 100 / 3.901
  // gives 25.63.
  quote.convert();
  expect(amounts()).toEqual(['25.63', '100.00']);
  quote.form.patchValue({ operation: 'sale' });
  quote.dropTicket();
  expect([...amounts(), quote.shownRate()]).toEqual(['404.10', '100.00', 'S/ 4.041']);
});

it('lets the user continue only with a rate, and then calculates only an amount that was missing', () => {
  const state = () => [...amounts(), quote.canContinue()];
  const type = (text: string) => {
    quote.form.patchValue({ company: 'C1', startAmount: text });
    quote.convert(startAmount);
  };
  type('100.00');
  // A rate of 0.000 counts as no rate: both amounts stay, but the user can't continue.
  quote.takeRate({ purchase: soles('0.000'), sale: soles('4.041') });
  expect(state()).toEqual(['100.00', '390.10', false]);
  quote.takeRate({ purchase: soles('3.800'), sale: {} });
  expect(state()).toEqual(['100.00', '390.10', true]);
  quote.takeRate({ purchase: {}, sale: soles('4.041') });
  // No purchase rate is known now, so the second amount stays missing until the next takeRate
  // fills it: 200 * 3.8 = 760.00.
  type('200.00');
  quote.takeRate({ purchase: soles('3.800'), sale: {} });
  expect(state()).toEqual(['200.00', '760.00', true]);
});

it('lets the user continue with amounts from an earlier visit', () => {
  const stored = { operation: 'purchase', startAmount: 100, endAmount: 390.1 } as const;
  quote.restore(stored, 'C1');
  expect([...amounts(), quote.canContinue()]).toEqual(['100.00', '390.10', true]);
});

it.each<[ExchangeOperation, number, number, number]>([
  ['sale', 1000, 3.95, 12.66],
  ['purchase', 500, 3.8, 6.67],
  ['sale', 1000, 4.1, 0],
])('in a %s of %i at %f the company saves %f', (operation, amount, rate, saving) => {
  // The expected saving is in the currency paid: 1000 / 3.95 * 4 - 1000 = 12.66 soles. At 4.1,
  // worse than the public 4, it is 0 and not negative.
  expect(estimatedSaving(operation, amount, rate, { sale: 4, purchase: 3.75 })).toBeCloseTo(saving, 2);
});
