import type { Installment } from '@bank/payment/payable-service';
import { gapIn } from './debt';

const BILL: Installment = { feeId: '1', total: 100, currency: { code: 'PEN', symbol: 'S/' } };

it.each<[string, Partial<Installment>, string | undefined]>([
  ['code', { feeId: undefined }, 'falta su código'],
  ['currency', { currency: {} }, 'falta su moneda'],
  ['amount', { total: undefined }, 'falta su monto'],
  ['amount that the user types', { total: undefined, collectionType: 'MASTER' }, undefined],
])('says why a bill without its %s can’t be paid', (_what, change, reason) => {
  expect(gapIn({ ...BILL, ...change })).toEqual(reason && `Cuota no disponible: ${reason}.`);
});
