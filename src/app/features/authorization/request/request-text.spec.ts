import type { AuthorizationItem } from '@bank/authorization/authorization';
import type { AuthorizationType } from '../authorization.constants';
import { amountsOf, configurationName, isMoneyShown } from './request-text';

const PEN = { symbol: 'S/' };
const USD = { symbol: '$' };

const EUR = { symbol: '€' };
const of = (amount: number, currency?: { readonly symbol: string }) => ({ amount, currency });

/** Texts of the amounts; those in brackets can't be shown, so the request can't be signed. */
it.each<[string, Partial<AuthorizationItem>, string, type?: AuthorizationType['code']]>([
  ['the total', { amounts: [of(1, USD)], solesAmount: of(0, PEN), dollarsAmount: of(1500.5, USD) }, '$ 1500.5'],
  ['a total without its currency', { amounts: [of(7)], solesAmount: of(200) }, 'S/ 200'],
  [
    'both totals of a payment in two currencies',
    { amounts: [of(45, PEN), of(90, USD)], solesAmount: of(45, PEN), dollarsAmount: of(90, USD) },
    'S/ 45, $ 90',
  ],
  ['one total for a payroll', { amounts: [of(10, PEN), of(20, PEN), of(30)], solesAmount: of(60, PEN) }, 'S/ 60'],
  ['what a missing total would hide', { amounts: [of(45, PEN), of(90, USD)], dollarsAmount: of(90) }, '$ 90, S/ 45'],
  ['euros', { amounts: [of(300, EUR)], solesAmount: of(0, PEN), dollarsAmount: of(0, USD) }, '€ 300'],
  ['several amounts in euros as one', { amounts: [of(0.1, EUR), of(0.2, EUR)], solesAmount: of(0, PEN) }, '€ 0.3'],
  ['an amount of 0', { amounts: [of(0, PEN)], solesAmount: of(0, PEN), dollarsAmount: of(0, USD) }, 'S/ 0'],
  ['nothing for a renewal that names no money', { requestType: 'SURETY_BOND_RENEW', amounts: [] }, ''],
  ['no amount without its currency', { amounts: [of(21000)] }, '(undefined 21000)'],
  ['no currency without its amount', { amounts: [{ currency: PEN }] }, '(S/ undefined)'],
  ['one unknown part of a payment', { amounts: [of(45, PEN), of(90)], solesAmount: of(45) }, '(S/ 45, undefined 90)'],
  ['a transfer that must have some money', { requestType: 'TRANSFER_ABROAD' }, '(undefined undefined)'],
  ['no 0 without its currency', { amounts: [of(0)] }, '(undefined 0)'],
  ['nothing for a change of users with such a 0', { amounts: [of(0)] }, '', 'ADMINISTRATION'],
  ['no amount of a change without its currency', { amounts: [of(5)] }, '(undefined 5)', 'ADMINISTRATION'],
])('shows %s', (_what, request, expected, type = 'TRANSACTIONAL') => {
  const amounts = amountsOf(request, type)
    .map(({ amount, symbol }) => `${symbol} ${amount}`)
    .join(', ');
  expect(isMoneyShown(request, type) ? amounts : `(${amounts})`).toBe(expected);
});

it.each([
  ['JOINT_SIGNATURE', 1, '01 combinación'],
  ['JOINT_SIGNATURE', 3, '03 combinaciones'],
  ['SINGLE_SIGNATURE', 12, '12 firmantes'],
  ['CREATE_USER', 1, 'Elena Rivas'],
  ['UPDATE_USER', 2, '02 usuarios'],
  [undefined, 3, ''],
  ['JOINT_SIGNATURE', undefined, ''],
])('tells what a change of the kind %s with %s entries is about', (requestType, numberOfConfigurations, expected) => {
  const request = { requestType, numberOfConfigurations, userName: 'Elena Rivas' };
  expect(configurationName(request as AuthorizationItem)).toBe(expected);
});
