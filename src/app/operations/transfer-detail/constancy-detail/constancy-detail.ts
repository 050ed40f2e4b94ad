import type { OperationTracker } from '@bank/operation';
import type { TransferDetail } from '@bank/transfer/transfer-detail';
import { joinTexts } from '@shared/helpers/join-texts';
import { ValidateHelper } from '@shared/helpers/validate.helper';
import { INTERMEDIARY, TRANSACTION_TYPES } from '@shared/tables/transfer-types.constants';
import { EXCHANGE_TYPE } from '../../exchange/exchange-total.constants';
import { findExchangeTotal } from '../../exchange/exchange.helper';
import { STATE_TRACKER } from '../../history/operation-status.constants';
import { receiptTime } from '../../receipt/operation-track.component';
import { clearingFees } from '../clearing-fees';
import type { DetailGroup } from '../detail-groups.component';
import { filled, isGiven, moneyText, rateText } from '../detail-text';

const { own, otherBanks } = TRANSACTION_TYPES;
const { CCE, BCR } = INTERMEDIARY;
const { DEPOSIT, LOAD } = EXCHANGE_TYPE;
const { processed, pending, sendBank } = STATE_TRACKER;
const NO_STATE = '-';

type Lines = DetailGroup['lines'];

/** Data from the page that opens the sheet. */
export interface ConstancyInputs {
  readonly transactionType: string;
  readonly reqNumber?: string | number;
  readonly sendtype?: string;
  /** Text with the time of arrival. */
  readonly deliverySchedule?: string;
  readonly description?: string | null;
  /** The conversion of the amount step. */
  readonly transfer_tc?: { readonly total?: number; readonly currencySymbol?: string };
  /** Whether the exchange between own accounts has opened the sheet. */
  readonly exchangeRateFlow?: boolean;
  /** Whether the transfer can have a reserved rate. Only then the sent and the applied rate differ. */
  readonly hasReservedRate: boolean;
}

/** All details of a sent transfer. */
export function constancyDetail(
  detail: TransferDetail,
  tracker: OperationTracker | null,
  inputs: ConstancyInputs,
): readonly DetailGroup[] {
  const { chargeProduct: charge, chargeAccount, destinationProduct: destination, transaction } = detail;
  const { name, documentNumber } = destination.beneficiary ?? {};
  const state = tracker?.step3?.status ?? NO_STATE;
  const isPending = state === pending.label;
  const isOwn = inputs.transactionType === own.code;
  const isOther = inputs.transactionType === otherBanks.code;
  const isOwnExchange = isOwn && inputs.hasReservedRate && isExchange(detail);
  const currency = transaction.currency.symbol;
  const accountName = joinTexts('Cuenta', destination.productName, destination.currency.description);
  const recipient = filled(isGiven(name) && name, isOther && isGiven(documentNumber) && documentNumber);
  return [
    {
      heading: 'Información de cuentas',
      lines: [
        {
          label: 'CUENTA DE CARGO',
          value: filled(
            charge.companyName,
            joinTexts(chargeAccount?.alias || joinTexts('Cuenta', charge.productName), charge.currency.description),
            charge.account,
          ),
        },
        {
          label: 'CUENTA DE DESTINO',
          value: filled(isOwn && name, isOther ? destination.productName : accountName, destination.account),
        },
        !isOwn &&
          (isGiven(name) || isGiven(documentNumber)) && {
            label: 'DESTINATARIO',
            value: recipient.length ? recipient : '-',
          },
      ],
    },
    {
      heading: 'Información de pago',
      lines: [
        { label: 'MONEDA Y MONTO', value: moneyText(transaction.amount, currency) },
        ...(isOther ? otherBankFees(detail, state, inputs) : [{ label: 'COMISIÓN' }]),
        !!transaction.ticket && { label: 'TICKET', value: transaction.ticket },
        ...rates(detail, state, inputs),
        isOwnExchange &&
          isPending && { note: 'El tipo de cambio puede variar cuando el último firmante apruebe la solicitud.' },
        ...totals(detail, state, inputs),
      ],
    },
    {
      heading: 'Información de envío',
      track: { tracker, requestNumber: inputs.reqNumber },
      lines: [
        isImmediate(detail) && { label: 'FECHA Y HORA DE OPERACIÓN', value: receiptTime(tracker?.step1?.createdDate) },
        isOther &&
          isDeferred(detail) &&
          !isPending &&
          state !== NO_STATE &&
          !!inputs.deliverySchedule && { label: 'HORARIO DE ABONO ESTIMADO', value: inputs.deliverySchedule },
        { label: 'DESCRIPCIÓN', value: ValidateHelper.toString(inputs.description, '-') },
      ],
    },
  ];
}

const isExchange = ({ chargeProduct, destinationProduct }: TransferDetail): boolean =>
  chargeProduct.currency.symbol !== destinationProduct.currency.symbol;
const isImmediate = ({ transaction }: TransferDetail): boolean => transaction.movementType === 'O';
const isDeferred = ({ transaction }: TransferDetail): boolean =>
  transaction.movementType === 'B' || transaction.intermediary?.code === BCR.code;

function otherBankFees({ transaction }: TransferDetail, state: string, { sendtype }: ConstancyInputs): Lines {
  const { intermediary, commissionCCE, commissionQNO, commissionExpected, commissionUsed } = transaction;
  const money = (amount: number | undefined) => moneyText(amount, transaction.currency.symbol);
  const isBcr = intermediary?.code === BCR.code;
  const way = { label: 'INTERMEDIARIO', value: `${intermediary?.name ?? ''}${isBcr ? ' (BCR)' : ''}` };
  if (isBcr) {
    const isCharged = sendtype !== BCR.code && state === processed.label;
    return [way, { label: 'COMISIÓN', value: money(isCharged ? commissionUsed : commissionExpected) }];
  }
  if (intermediary?.code !== CCE.code) return [way];
  const total = parseFloat(String(commissionQNO)) + parseFloat(String(commissionCCE));
  const fees = { cce: commissionCCE, qno: commissionQNO, total };
  return [way, ...clearingFees(fees, transaction.currency.symbol)];
}

function rates(detail: TransferDetail, state: string, { transactionType, hasReservedRate }: ConstancyInputs): Lines {
  const rate = detail.transaction.exchangeRate;
  if (!rate || !isExchange(detail)) return [];
  const side = rate.type === 'PURCHASE' ? 'COMPRA' : 'VENTA';
  if (!hasReservedRate) {
    const value = state === processed.label ? rate.used : rate.expected;
    return [{ label: `TIPO DE CAMBIO (${side})`, value: rateText(value) }];
  }
  const text = (value: number) => (transactionType === own.code ? `S/ ${value}` : rateText(value));
  return [
    !!rate.expected && { label: `TIPO DE CAMBIO AL ENVIAR (${side})`, value: text(rate.expected) },
    !!rate.used && { label: `TIPO DE CAMBIO APLICADO (${side})`, value: text(rate.used) },
  ];
}

function totals(detail: TransferDetail, state: string, inputs: ConstancyInputs): Lines {
  const { chargeProduct: charge, transaction } = detail;
  const total = totalOf(detail, state, inputs.transactionType);
  if (inputs.transactionType === otherBanks.code) {
    const converted = inputs.transfer_tc;
    return [
      isImmediate(detail) && {
        label: 'TOTAL A CARGARSE',
        value: moneyText(charge.totalChargeAmount || charge.referentialAmount, charge.currency.symbol),
      },
      isDeferred(detail) && {
        label: total.label,
        value: moneyText(total.amount ?? converted?.total, total.symbol ?? converted?.currencySymbol),
      },
    ];
  }
  if (!isExchange(detail)) return [];
  const converted = convertedTotal(detail, state, inputs);
  const label = inputs.exchangeRateFlow ? converted.label : total.label;
  const { amount, symbol } = transaction.exchangeRate ? converted : total;
  return [{ label, value: moneyText(amount, symbol) }];
}

interface Total {
  readonly label: string;
  readonly amount?: number;
  readonly symbol?: string;
}

/** The total. It depends on the currencies of both accounts and of the amount. */
function totalOf(detail: TransferDetail, state: string, transactionType: string): Total {
  const { chargeProduct: charge, destinationProduct: destination, transaction } = detail;
  const type = findExchangeTotal([
    charge.currency.description,
    destination.currency.description,
    transaction.currency.description,
  ]);
  if (!type) return { label: LOAD.processed.toUpperCase() };
  const isDeposit = type === DEPOSIT.label;
  if (transactionType !== otherBanks.code) {
    const isSent = state === processed.label || state === sendBank.label;
    const label = (isDeposit ? DEPOSIT : LOAD)[isSent ? 'processed' : 'unprocessed'].toUpperCase();
    return { label, amount: transaction.amount, symbol: transaction.currency.symbol };
  }
  const side = isDeposit ? destination : charge;
  const moved = isDeposit ? destination.totalDestinationAmount : charge.totalChargeAmount;
  return {
    label: LOAD.unprocessed.toUpperCase(),
    amount: state === processed.label ? moved : side.referentialAmount,
    symbol: side.currency.symbol,
  };
}

/** The other amount of an exchange: the received one if `amount` was charged, else the charged one. */
function convertedTotal(detail: TransferDetail, state: string, inputs: ConstancyInputs): Total {
  const { chargeProduct: charge, destinationProduct: destination, transaction } = detail;
  const isCharged = transaction.currency.symbol === charge.currency.symbol;
  const words = isCharged ? DEPOSIT : LOAD;
  const label = words[state === processed.label ? 'processed' : 'unprocessed'].toUpperCase();
  if (!isCharged) {
    return { label, amount: charge.referentialAmount ?? charge.totalChargeAmount, symbol: charge.currency.symbol };
  }
  const isReserved = inputs.hasReservedRate && inputs.transactionType === own.code;
  const amount = isReserved
    ? (destination.totalDestinationAmount ?? destination.referentialAmount)
    : (destination.referentialAmount ?? destination.totalChargeAmount);
  return { label, amount, symbol: destination.currency.symbol };
}

export interface ConstancyNotice {
  readonly text: string;
  readonly isWarning?: true;
}

/** Notes for the signers, while the transfer waits for them. */
export function constancyNotices(
  detail: TransferDetail,
  tracker: OperationTracker | null,
  { transactionType, hasReservedRate }: ConstancyInputs,
): readonly ConstancyNotice[] {
  if (tracker?.step3?.status !== pending.label) return [];
  const way = detail.transaction.intermediary?.code;
  const notices: (ConstancyNotice | false)[] = [
    (way === BCR.code || (way === CCE.code && isDeferred(detail))) && {
      text: 'La solicitud debe ser autorizada por todos los firmantes en los siguientes 3 días o expirará.',
    },
    hasReservedRate &&
      transactionType === own.code &&
      isExchange(detail) && { text: 'Esta solicitud debe ser autorizada en los siguientes 3 días, o expirará.' },
    way === CCE.code &&
      isImmediate(detail) && {
        text: 'Será inmediata una vez que el último autorizador lo apruebe.',
        isWarning: true,
      },
  ];
  return notices.filter((notice) => !!notice);
}
