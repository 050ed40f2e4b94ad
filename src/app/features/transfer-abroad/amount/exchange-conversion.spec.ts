import { exchangeConversion } from './exchange-conversion';

const soles = { currencyCode: 'PEN', currencySymbol: 'S/', currencyValue: 3.75 };
const dollars = { currencyCode: 'USD', currencySymbol: '$', currencyValue: 1.08 };
const none = { ...dollars, currencyValue: 0 };
const ticket = { currencyValue: 3.7, arbitrationRate: 1.05 };

it.each([
  ['dollars from an account in soles', { sale: soles }, undefined, [undefined, 3750]],
  [
    'dollars from an account in soles, which need no arbitration',
    { sale: soles, arbitrationSale: none },
    undefined,
    [undefined, 3750],
  ],
  ['euros from an account in soles', { sale: soles, arbitrationSale: dollars }, undefined, [1080, 4050]],
  ['euros from an account in dollars', { arbitrationSale: dollars }, undefined, [1080, undefined]],
  ['euros with a ticket', { sale: soles, arbitrationSale: dollars }, ticket, [1050, 3885]],
  ['euros from an account in dollars with a ticket', { arbitrationSale: dollars }, ticket, [1050, undefined]],
  [
    'euros from an account in dollars with a ticket, when the bank writes that it sells none',
    { sale: { ...soles, currencyValue: '0.000' as unknown as number }, arbitrationSale: dollars },
    ticket,
    [1050, undefined],
  ],
  [
    'euros with a ticket for the arbitration alone',
    { sale: soles, arbitrationSale: dollars },
    { arbitrationRate: 1.05 },
    [1050, 3937.5],
  ],
])('converts 1000 %s', (_case, quote, accepted, expected) => {
  const { arbitrationSale, sale } = exchangeConversion(1000, quote, accepted);
  expect([arbitrationSale, sale].map((amount) => amount && Math.round(amount * 100) / 100)).toEqual(expected);
});

it('loses no half cent', () => {
  expect(exchangeConversion(128.2, { sale: { ...soles, currencyValue: 3.775 } }, undefined).sale).toBe(483.955);
  expect(exchangeConversion(1.15, { arbitrationSale: { ...dollars, currencyValue: 3.9 } }, undefined)).toMatchObject({
    arbitrationSale: 4.485,
  });
});

it('shows dollars as dollars when the bank leaves out their symbol', () => {
  expect(exchangeConversion(1000, { arbitrationSale: { currencyValue: 1.08 } }, undefined).symbol).toBe('$');
});
