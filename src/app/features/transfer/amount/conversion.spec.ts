/*
 * Checks the conversion of amounts and fees with worked numbers, and feeds the converted total
 * into the estimated saving as well. The codes of a combination stand for the charge account, the
 * typed amount and the destination, in this order.
 */
import { estimatedSaving } from '@operations/exchange/estimated-saving';
import { findExchangeCombination } from '@operations/exchange/exchange.helper';
import { conversionOf, convertFees } from './conversion';

/**
 * Both lie 0.05 from the 3.7 used below, on the side that is worse for the user.
 */
const GENERAL = { purchase: 3.65, sale: 3.75 };

it.each([
  ['soles account, soles typed', ['PEN', 'PEN', 'USD'], '$ 270.27', 13.51],
  ['soles account, dollars typed', ['PEN', 'USD', 'USD'], 'S/ 3700.00', 50],
  ['dollar account, soles typed', ['USD', 'PEN', 'PEN'], '$ 270.27', 3.7],
  ['dollar account, dollars typed', ['USD', 'USD', 'PEN'], 'S/ 3700.00', 13.7],
] as const)('converts 1,000 and calculates the saving: %s', (_, codes, converted, saving) => {
  const combination = findExchangeCombination(codes, 'THIRD');
  if (!combination) throw new Error('No such transfer');
  const { currencySymbol, currencyValue, total } = conversionOf(combination, 1000, 3.7);
  expect(`${currencySymbol} ${total.toFixed(2)}`).toBe(converted);
  // The saving starts from what leaves the charge account. If 1,000 dollars are typed for a soles
  // account, that is the total of 3,700 soles.
  const charged = codes[0] === codes[1] ? 1000 : total;
  const savedFrom = (everybodys?: typeof GENERAL) =>
    estimatedSaving(combination.exchange.code, charged, currencyValue, everybodys);
  expect(savedFrom(GENERAL)).toBeCloseTo(saving, 2);
  // Here everybody's rates beat 3.7, so the saving stops at 0 instead of turning negative.
  expect(savedFrom({ purchase: 3.8, sale: 3.6 })).toBe(0);
  expect(savedFrom(undefined)).toBe(0);
});

// The product of the two numbers is 483.95499999999998, which would be shown as 483.95.
it('loses no half cent', () => {
  const combination = findExchangeCombination(['PEN', 'USD', 'USD'], 'THIRD');
  expect(combination && conversionOf(combination, 128.2, 3.775).total).toBe(483.955);
});

// The last column holds the converted 10, 0 and 17.4. A fee of 0 stays 0 even without a rate or a
// currency.
it.each([
  ['USD', 'PEN', 3.775, [37.75, 0, 65.685]],
  ['PEN', 'USD', 4, [2.5, 0, 4.35]],
  ['USD', 'USD', undefined, [10, 0, 17.4]],
  ['USD', 'PEN', undefined, [undefined, 0, undefined]],
  [undefined, 'PEN', 3.5, [undefined, 0, undefined]],
])('converts fees in %s for a charge account in %s at the rate %s', (currencyCode, charge, rate, fees) => {
  const commission = {
    commissionCce: { currencyCode, commissionTotalDeferred: 10, commissionTotalImmediate: 0 },
    commissionBcr: { currencyCode, amount: 17.4 },
  } as Parameters<typeof convertFees>[0];
  const { commissionCce, commissionCcei, commissionBcr } = convertFees(commission, charge, rate);
  expect([commissionCce, commissionCcei, commissionBcr].map(({ conversionValue }) => conversionValue)).toEqual(fees);
});
