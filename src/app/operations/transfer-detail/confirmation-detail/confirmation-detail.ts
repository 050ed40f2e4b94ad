import type { CompanyRate } from '@bank/exchange/company-rate';
import type { TransferConfirmationData } from '@bank/transfer/transfer-confirmation-data';
import { FormatAccountPipe } from '@ui/pipes/format-account.pipe';
import { INTERMEDIARY, TRANSACTION_TYPES } from '@shared/tables/transfer-types.constants';
import type { ExchangeCombination } from '../../exchange/exchange-combinations.constants';
import type { TransferRate, TransferSteps } from '../../transfer-steps/transfer-steps';
import { clearingFees } from '../clearing-fees';
import type { DetailGroup } from '../detail-groups.component';
import { filled, moneyText, rateText } from '../detail-text';
import { recipientOf } from '../recipient';

const { own, otherBanks } = TRANSACTION_TYPES;
const { CCEI, BCR } = INTERMEDIARY;
const account = new FormatAccountPipe();

type Lines = DetailGroup['lines'];

/** Data of the steps before the confirmation. */
export type KeptSteps = Partial<
  Pick<TransferSteps, 'commission' | 'transferBeneficiary' | 'chargeAccount' | 'destinyAccount'>
>;

export interface TransferToShow {
  readonly transfer: TransferConfirmationData;
  readonly steps: KeptSteps;
  /** The rate of the amount step. */
  readonly rate?: TransferRate;
  readonly combination?: ExchangeCombination;
  /** For a transfer without its own rate. */
  readonly companyRate?: CompanyRate | null;
  /** Whether the transfer can have a reserved rate. The rate and its total are then shown. */
  readonly hasReservedRate: boolean;
}

/** All details of a transfer before it is sent. */
export function confirmationDetail(shown: TransferToShow): readonly DetailGroup[] {
  const { transfer, steps } = shown;
  const isOwn = transfer.transactionType === own.code;
  const isOther = transfer.transactionType === otherBanks.code;
  // Only the clearing house knows the holder of an account at another bank.
  const holder = isOther && transfer.sendtype !== BCR.code ? steps.transferBeneficiary : undefined;
  const recipient = recipientOf(transfer, holder);
  return [
    {
      heading: 'Información de cuentas',
      lines: [
        {
          label: 'CUENTA DE CARGO',
          value: filled(
            transfer.companyName,
            transfer.aliasChargeAccount || `Cuenta ${transfer.chargeAccountName}`,
            transfer.chargeAccount,
          ),
        },
        {
          label: 'CUENTA DE DESTINO',
          value: filled(
            isOwn && transfer.nameDestinyAccount,
            transfer.aliasDestinyAccount || holder?.beneficiaryBankName || transfer.destinyAccountName,
            account.transform(transfer.destinyAccount),
          ),
        },
        !isOwn && recipient.length > 0 && { label: 'DESTINATARIO', value: recipient },
      ],
    },
    {
      heading: 'Información de pago',
      lines: [
        { label: 'MONEDA Y MONTO', value: moneyText(transfer.amount, transfer.symbolAmount) },
        ...(isOther ? otherBankFees(shown) : [{ label: 'COMISIÓN' }]),
        ...conversion(shown),
      ],
    },
    {
      heading: 'Información de envío',
      lines: [
        isOther &&
          transfer.sendtype !== CCEI.code && {
            label: 'HORARIO DE ABONO ESTIMADO',
            value: transfer.deliverySchedule,
          },
        { label: 'DESCRIPCIÓN', value: transfer.description },
      ],
    },
  ];
}

function otherBankFees({ transfer, steps }: TransferToShow): Lines {
  const way = { label: 'INTERMEDIARIO', value: transfer.intermediary };
  if (transfer.sendtype === BCR.code) {
    return [way, { label: 'COMISIÓN', value: moneyText(transfer.commission, transfer.symbolCom) }];
  }
  const { amountCommissionCCE, amountCommissionQNO, amountCommissionTotal } = steps.transferBeneficiary ?? {};
  const fees = { cce: amountCommissionCCE, qno: amountCommissionQNO, total: parseFloat(String(amountCommissionTotal)) };
  return [way, ...clearingFees(fees, steps.commission?.commissionCce.currencySymbol)];
}

function conversion({ transfer, steps, rate, combination, companyRate, hasReservedRate }: TransferToShow): Lines {
  const { chargeAccount, destinyAccount } = steps;
  const isOwn = transfer.transactionType === own.code;
  const isReserved = hasReservedRate && isOwn;
  const rateLine = rate && {
    label: `TIPO DE CAMBIO (${rate.operationOption.toUpperCase()})`,
    value: isReserved ? `S/ ${rate.currencyValue}` : rateText(rate.currencyValue),
  };
  if (!combination) return [rateLine];
  const label = `REFERENCIAL ${combination.referentialText.toUpperCase()}`;
  const currency = combination.referentialCurrency.code;
  if (transfer.transactionType === otherBanks.code) {
    return [rateLine, { label, value: moneyText(transfer.total, currency) }];
  }
  const isExchange =
    chargeAccount?.currency.code !== destinyAccount?.currency.code &&
    chargeAccount?.currency.code !== transfer.accountTypeCurrency;
  if (!isExchange) return [rateLine];
  if (isReserved) return [rateLine, { label, value: moneyText(transfer.total, transfer.symbolTotal) }];
  const price =
    rate?.currencyValue ?? (combination.apply ? companyRate?.[combination.exchange.code]?.currencyValue : 1);
  return [
    rateLine,
    { label, value: moneyText(combination.referentialAmount(Number(transfer.total), Number(price)), currency) },
  ];
}
