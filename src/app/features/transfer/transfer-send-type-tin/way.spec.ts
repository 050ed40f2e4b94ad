import type { ConvertedCommission } from '@operations/transfer-steps/transfer-steps';
import { wayOf } from './way';

const MONDAY_NOON = new Date(2026, 2, 2, 11);
const commission = {
  commissionCce: {
    immediate: true,
    deferred: false,
    commissionTotalImmediate: 0,
    commissionTotalDeferred: 3.5,
    currencySymbol: 'S/',
    conversionValue: 3.5,
    messageDeferred: { header: 'Lo sentimos', body: 'Mañana' },
  },
  commissionCcei: { conversionValue: 0 },
  commissionBcr: { amount: 16, currencySymbol: 'S/', conversionValue: 4 },
} as ConvertedCommission;

it('gives each available way its own fee and delivery time', () => {
  expect(wayOf('CCEI', commission, MONDAY_NOON)).toMatchObject({
    obstacle: undefined,
    fee: 0,
    convertedFee: 0,
    deliverySchedule: '10 minutos',
  });
  expect(wayOf('CCE', commission, MONDAY_NOON)).toMatchObject({
    obstacle: { title: 'Lo sentimos', text: 'Mañana' },
    deliverySchedule: 'Hoy 2:45 PM',
  });
  expect(wayOf('BCR', commission, MONDAY_NOON)).toMatchObject({
    fee: 16,
    convertedFee: 4,
    deliverySchedule: 'Inmediato',
  });
});

it('keeps a way open whose fee is unknown', () => {
  const cce = { immediate: true, deferred: true };
  const unknown = { ...commission, commissionCce: cce, commissionCcei: {}, commissionBcr: { amount: 16 } };
  for (const way of ['CCEI', 'CCE', 'BCR'] as const) {
    const { obstacle, convertedFee } = wayOf(way, unknown, MONDAY_NOON);
    expect([way, obstacle, convertedFee]).toEqual([way, undefined, undefined]);
  }
});

it.each([
  ['El monto mínimo es S/ 5,000', 'El monto mínimo es S/ 5,000'],
  ['La moneda de la operación no es la de la cuenta', 'Recuerda que la moneda'],
  ['', 'La entidad financiera de la cuenta destino no tiene disponible'],
])('tells why the central bank refuses the transfer: %s', (message, text) => {
  const closed = { ...commission, commissionBcr: { ...commission.commissionBcr, amount: 0, message } };
  expect(wayOf('BCR', closed, MONDAY_NOON).obstacle?.text).toContain(text);
});

it('names a way that is closed, also when the bank gives no reason', () => {
  const cce = { ...commission.commissionCce, immediate: undefined, messageImmediate: { header: '', body: '' } };
  const { obstacle } = wayOf('CCEI', { ...commission, commissionCce: cce }, MONDAY_NOON);
  expect(obstacle?.title).toBe('Lo sentimos, no puedes utilizar CCE inmediata');
});
