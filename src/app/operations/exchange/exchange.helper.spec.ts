import { findExchangeCombination, findExchangeTotal } from './exchange.helper';

it.each([
  // An amount of 100, at 4 soles for a dollar.
  ['own, soles account to dollars, amount in dollars', ['PEN', 'USD', 'USD'], 'OWN', 'venta', 'a cargarse', 'S/', 400],
  ['own, soles account to dollars, amount in soles', ['PEN', 'PEN', 'USD'], 'OWN', 'venta', 'a depositarse', '$', 25],
  ['third, dollar account to soles, amount in soles', ['USD', 'PEN', 'PEN'], 'THIRD', 'compra', 'a cargarse', '$', 25],
  ['third, dollars throughout', ['USD', 'USD', 'USD'], 'THIRD', 'venta', 'a cargarse', '$', 100],
] as const)('converts the amount of a transfer: %s', (_, codes, type, operation, text, symbol, amount) => {
  const found = findExchangeCombination(codes, type);
  expect([found?.exchange.label, found?.referentialText, found?.referentialCurrency.code]).toEqual([
    operation,
    text,
    symbol,
  ]);
  expect(found?.referentialAmount(100, 4)).toBe(amount);
  expect(found?.apply).toBe(codes[0] !== codes[2]);
});

it('shows no exchange between two own accounts in soles', () => {
  expect(findExchangeCombination(['PEN', 'PEN', 'PEN'], 'OWN')).toBeUndefined();
});

it('takes the currencies of a receipt in another order than those of a new transfer', () => {
  expect(findExchangeTotal(['Soles', 'Dólares', 'Soles'])).toBe('deposit');
  expect(findExchangeTotal(['Soles', 'Soles', 'Dólares'])).toBe('load');
  expect(findExchangeTotal(['Soles', 'Euros', 'Soles'])).toBeUndefined();
});
