import type { TransferConfirmationData } from '@bank/transfer/transfer-confirmation-data';
import { EXCHANGE_COMBINATIONS } from '../../exchange/exchange-combinations.constants';
import { confirmationDetail, type KeptSteps, type TransferToShow } from './confirmation-detail';

const TRANSFER = {
  transactionType: 'QNO',
  companyName: 'Textiles Quillavanta S.A.C.',
  aliasChargeAccount: '',
  chargeAccountName: 'Corriente Soles',
  chargeAccount: '200-3001234567',
  aliasDestinyAccount: '',
  destinyAccountName: 'Corriente Soles',
  destinyAccount: '2004001000017',
  beneficiaryName: 'Hilados Cumbrealta S.A.C.',
  beneficiaryDocumentNumber: '20601234567',
  amount: 1000,
  symbolAmount: 'S/',
  total: 1000,
  commission: 0,
  description: '-',
} as Partial<TransferConfirmationData> as TransferConfirmationData;

const account = (code: string, symbol: string) => ({ currency: { code, symbol } });
const feesOf = (amountCommissionTotal: number) => ({
  commission: { commissionCce: { currencySymbol: 'S/' } },
  transferBeneficiary: {
    beneficiaryBankName: 'Banco del Valle',
    beneficiaryName: 'HILADOS CUMBREALTA',
    amountCommissionCCE: 2.5,
    amountCommissionQNO: 3,
    amountCommissionTotal,
  },
});
const OTHER = { transactionType: 'OTHER', sendtype: 'CCE', destinyAccount: '00219300123456789012' } as const;
const BCR = { ...OTHER, sendtype: 'BCR', commission: 20, symbolCom: 'S/', deliverySchedule: 'Inmediato' } as const;
const OWN = {
  transactionType: 'OWN',
  nameDestinyAccount: 'Telares del Sur S.A.C.',
  symbolTotal: '$',
  total: 267,
} as const;
const EXCHANGE = {
  rate: { operationOption: 'venta', currencyValue: 3.7452 },
  combination: EXCHANGE_COMBINATIONS[1],
  steps: { chargeAccount: account('PEN', 'S/'), destinyAccount: account('USD', '$') } as KeptSteps,
};

it.each([
  [{}, {}, 'COMISIÓN: GRATIS'],
  [{}, {}, 'CUENTA DE DESTINO: Corriente Soles, 200-4001000017'],
  [{ beneficiaryDocumentNumber: '0' }, {}, 'DESTINATARIO: Hilados Cumbrealta S.A.C.'],
  [{ ...OTHER, beneficiaryName: '0' }, {}, 'DESTINATARIO: 20601234567'],
  [{ ...OTHER, beneficiaryName: '' }, { steps: feesOf(5.5) }, 'DESTINATARIO: HILADOS CUMBREALTA, 20601234567'],
  [OTHER, { steps: feesOf(5.5) }, 'CUENTA DE DESTINO: Banco del Valle, 002-193-001234567890-12'],
  [OTHER, { steps: feesOf(5.5) }, 'DESTINATARIO: HILADOS CUMBREALTA, 20601234567'],
  [OTHER, { steps: feesOf(5.5) }, 'COMISIÓN TOTAL (CCE + QNO): S/ 5.50'],
  [OTHER, { steps: feesOf(0) }, 'COMISIÓN TOTAL (CCE + QNO): GRATIS'],
  [BCR, { steps: feesOf(5.5) }, 'COMISIÓN: S/ 20.00'],
  [BCR, {}, 'HORARIO DE ABONO ESTIMADO: Inmediato'],
  [{ ...OTHER, total: 1005.5 }, { combination: EXCHANGE_COMBINATIONS[4] }, 'REFERENCIAL A CARGARSE: S/ 1,005.50'],
  [OWN, EXCHANGE, 'TIPO DE CAMBIO (VENTA): S/ 3.7452'],
  [OWN, EXCHANGE, 'REFERENCIAL A DEPOSITARSE: $ 267.00'],
  [{ ...OWN, total: 1000 }, { ...EXCHANGE, hasReservedRate: false }, 'TIPO DE CAMBIO (VENTA): S/ 3.745'],
  [{ ...OWN, total: 1000 }, { ...EXCHANGE, hasReservedRate: false }, 'REFERENCIAL A DEPOSITARSE: $ 267.01'],
] as const)('tells what will be paid: %o, %o', (transfer, more, line) => {
  const shown = { hasReservedRate: true, steps: {}, ...more, transfer: { ...TRANSFER, ...transfer } } as TransferToShow;
  const lines = confirmationDetail(shown).flatMap((group) => group.lines);
  const texts = lines.map(
    (each) => each && 'label' in each && `${each.label}: ${[each.value ?? 'GRATIS'].flat().join(', ')}`,
  );
  expect(texts).toContain(line);
});
