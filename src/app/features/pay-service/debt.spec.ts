import type { Installment } from '@bank/payment/payable-service';
import { type Debt, gapIn, hasValidAmount, isWithoutData } from './debt';

const BILL: Installment = { feeId: '1', total: 100, currency: { code: 'PEN', symbol: 'S/' } };

it.each<[string, Partial<Installment>, string | undefined]>([
  ['code', { feeId: undefined }, 'falta su código'],
  ['currency', { currency: {} }, 'falta su moneda'],
  ['amount', { total: undefined }, 'falta su monto'],
  ['amount that the user types', { total: undefined, collectionType: 'MASTER' }, undefined],
])('says why a bill without its %s can’t be paid', (_what, change, reason) => {
  expect(gapIn({ ...BILL, ...change })).toEqual(reason && `Cuota no disponible: ${reason}.`);
});

it.each<[string, Partial<Debt>, boolean, boolean]>([
  ['of 0, paid whole', { total: 0, isFullPayment: true, payableAmount: 0 }, true, false],
  ['of 0, with an empty part', { total: 0, isFullPayment: false, payableAmount: NaN }, false, false],
  ['whose amount the user types', { total: 0, payableAmount: 20, collectionType: 'NO_DATA' }, true, true],
  ['whose amount the user hasn’t typed', { total: 0, payableAmount: 0, collectionType: 'NO_DATA' }, false, true],
  ['paid in part', { isFullPayment: false, payableAmount: 20 }, true, false],
  ['paid with too much', { isFullPayment: false, payableAmount: 120 }, false, false],
])('knows whether the amount is valid of a bill %s', (_which, change, isValid, isTyped) => {
  const debt = { ...BILL, isFullPayment: true, ...change } as Debt;
  expect([hasValidAmount(debt), isWithoutData(debt)]).toEqual([isValid, isTyped]);
});
