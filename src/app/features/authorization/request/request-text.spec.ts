import type { AuthorizationItem } from '@bank/authorization/authorization';
import { amountsOf, configurationName } from './request-text';

const PEN = { symbol: 'S/' };
const USD = { symbol: '$' };

it.each([
  ['dollars', [1], 0, 1500.5, ['$ 1500.5']],
  ['soles', [1], 200, 0, ['S/ 200']],
  ['a payment in both currencies', [1, 1], 45, 90, ['S/ 45', '$ 90']],
  ['one of two currencies', [1, 1], 100, 0, ['S/ 100']],
  ['no amount', [], 0, 0, []],
  ['the only entry without its total', [7], undefined, 0, ['S/ 7']],
  ['both entries without one of the totals', [45, 90], undefined, 90, ['S/ 45', '$ 90']],
])('shows %s', (_what, entries, soles, dollars, expected) => {
  const amounts = entries.map((amount, at) => ({ amount, currency: at ? USD : PEN }));
  const request = {
    amounts,
    solesAmount: { amount: soles, currency: PEN },
    dollarsAmount: { amount: dollars, currency: USD },
  };
  expect(amountsOf(request as unknown as AuthorizationItem).map(({ amount, symbol }) => `${symbol} ${amount}`)).toEqual(
    expected,
  );
});

it.each([
  ['JOINT_SIGNATURE', 1, '01 combinación'],
  ['JOINT_SIGNATURE', 3, '03 combinaciones'],
  ['SINGLE_SIGNATURE', 12, '12 firmantes'],
  ['CREATE_USER', 1, 'Elena Rivas'],
  ['UPDATE_USER', 2, '02 usuarios'],
])('tells what a change of the kind %s with %i entries is about', (requestType, numberOfConfigurations, expected) => {
  const request = { requestType, numberOfConfigurations, userName: 'Elena Rivas' };
  expect(configurationName(request as AuthorizationItem)).toBe(expected);
});
