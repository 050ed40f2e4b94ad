import type { OperationTracker } from '@bank/operation';
import type { TransferDetail } from '@bank/transfer/transfer-detail';
import { constancyDetail, type ConstancyInputs, constancyNotices } from './constancy-detail';

const SOLES = { symbol: 'S/', description: 'Soles' };
const DOLLARS = { symbol: '$', description: 'Dólares' };
type Change = {
  readonly [Side in 'chargeProduct' | 'destinationProduct' | 'transaction']?: Partial<TransferDetail[Side]>;
};

const detailOf = ({ chargeProduct, destinationProduct, transaction }: Change = {}): TransferDetail => ({
  requestNumber: '0005100012',
  chargeProduct: {
    companyName: 'Textiles Quillavanta S.A.C.',
    productName: 'Corriente',
    account: '200-3001234567',
    currency: SOLES,
    referentialAmount: 1000,
    totalChargeAmount: 1001,
    ...chargeProduct,
  },
  destinationProduct: {
    beneficiary: { name: 'Hilados Cumbrealta S.A.C.', documentNumber: '20601234567' },
    productName: 'Ahorros',
    account: '200-4001000017',
    currency: SOLES,
    referentialAmount: 266,
    totalDestinationAmount: 267,
    ...destinationProduct,
  },
  transaction: { amount: 1000, currency: SOLES, ...transaction },
});
const trackerOf = (status: string): OperationTracker => ({ step3: { status } });

/** The lines in the form "LABEL: value". */
function read(change: Change, status: string, inputs: Partial<ConstancyInputs>): string[] {
  const groups = constancyDetail(detailOf(change), trackerOf(status), {
    transactionType: 'QNO',
    reqNumber: 1,
    hasReservedRate: true,
    ...inputs,
  });
  return groups
    .flatMap(({ lines }) => lines)
    .map((line) => (line && 'label' in line ? `${line.label}: ${[line.value ?? 'GRATIS'].flat().join(', ')}` : ''));
}

const CCE = { intermediary: { code: 'CCE', name: 'Cámara' }, movementType: 'B', commissionCCE: 2.5, commissionQNO: 3 };
const BCR = { intermediary: { code: 'BCR', name: 'Central' }, commissionExpected: 20, commissionUsed: 21 };
const RATE = { exchangeRate: { type: 'SALE', expected: 3.7126, used: 3.75 } };
const TO_DOLLARS = { destinationProduct: { currency: DOLLARS }, transaction: RATE };
const IN_DOLLARS = { destinationProduct: { currency: DOLLARS }, transaction: { ...RATE, currency: DOLLARS } };
const OTHER = { transactionType: 'OTHER' };
const OWN = { transactionType: 'OWN' };
const CAM = { ...OWN, hasReservedRate: false };

it.each([
  [{ destinationProduct: { beneficiary: { documentNumber: '20601234567' } } }, 'Procesada', {}, 'DESTINATARIO: -'],
  [{ transaction: CCE }, 'Procesada', OTHER, 'COMISIÓN TOTAL (CCE + QNO): S/ 5.50'],
  [{ transaction: CCE }, 'Procesada', OTHER, 'REFERENCIAL A CARGARSE: S/ 1,001.00'],
  [{ transaction: CCE }, 'Pendiente', OTHER, 'REFERENCIAL A CARGARSE: S/ 1,000.00'],
  [{ transaction: { ...CCE, commissionCCE: 0, commissionQNO: 0 } }, '', OTHER, 'COMISIÓN TOTAL (CCE + QNO): GRATIS'],
  [{ transaction: { ...CCE, commissionCCE: undefined } }, '', OTHER, 'COMISIÓN TOTAL (CCE + QNO): '],
  [{ transaction: { ...CCE, movementType: 'O' } }, '', OTHER, 'TOTAL A CARGARSE: S/ 1,001.00'],
  [{ transaction: BCR }, 'Procesada', { ...OTHER, sendtype: 'BCR' }, 'COMISIÓN: S/ 20.00'],
  [{ transaction: BCR }, 'Procesada', OTHER, 'COMISIÓN: S/ 21.00'],
  [{}, 'Procesada', {}, 'COMISIÓN: GRATIS'],
  [{}, 'Procesada', {}, 'DESTINATARIO: Hilados Cumbrealta S.A.C.'],
  [{}, 'Procesada', { description: '  ' }, 'DESCRIPCIÓN: -'],
  [TO_DOLLARS, 'Pendiente', OWN, 'TIPO DE CAMBIO AL ENVIAR (VENTA): S/ 3.7126'],
  [TO_DOLLARS, 'Pendiente', {}, 'TIPO DE CAMBIO AL ENVIAR (VENTA): S/ 3.713'],
  [TO_DOLLARS, 'Procesada', CAM, 'TIPO DE CAMBIO (VENTA): S/ 3.750'],
  [TO_DOLLARS, 'Pendiente', OWN, 'REFERENCIAL A DEPOSITARSE: $ 267.00'],
  [TO_DOLLARS, 'Enviada al banco', OWN, 'TOTAL DEPOSITADO: $ 267.00'],
  [TO_DOLLARS, 'Enviada al banco', { ...OWN, exchangeRateFlow: true }, 'REFERENCIAL A DEPOSITARSE: $ 267.00'],
  [TO_DOLLARS, 'Procesada', CAM, 'TOTAL DEPOSITADO: $ 266.00'],
  [IN_DOLLARS, 'Procesada', OWN, 'TOTAL CARGADO: S/ 1,000.00'],
])('shows the paid amount: %o, %s, %o', (change, status, inputs, line) => {
  expect(read(change, status, inputs)).toContain(line);
});

it('shows no recipient when the bank does not know one', () => {
  const beneficiary = { name: '0', documentNumber: '0' };
  expect(read({ destinationProduct: { beneficiary } }, '', OTHER).join()).not.toContain('DESTINATARIO');
});

it.each([
  [{ transaction: CCE }, 'Pendiente', OTHER, ['La solicitud debe ser autorizada por todos']],
  [{ transaction: BCR }, 'Pendiente', OTHER, ['La solicitud debe ser autorizada por todos']],
  [{ transaction: { ...CCE, movementType: 'O' } }, 'Pendiente', OTHER, ['Será inmediata']],
  [TO_DOLLARS, 'Pendiente', OWN, ['Esta solicitud debe ser autorizada']],
  [{ transaction: CCE }, 'Procesada', OTHER, []],
])('shows how much time is left to sign: %o, %s', (change, status, inputs, notices) => {
  const shown = constancyNotices(detailOf(change), trackerOf(status), {
    reqNumber: 1,
    hasReservedRate: true,
    ...inputs,
  });
  expect(shown.map(({ text }) => text)).toEqual(notices.map((notice) => expect.stringContaining(notice)));
});
