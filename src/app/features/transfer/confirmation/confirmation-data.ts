import type { Company } from '@bank/customer/company';
import type { Amount } from '@bank/operation';
import type { TransferConfirmationData } from '@bank/transfer/transfer-confirmation-data';
import { ACCOUNT_TYPES } from '@operations/accounts/account.constants';
import type { RateForm } from '@operations/exchange/transfer-rate';
import type { TransferSteps } from '@operations/transfer-steps/transfer-steps';
import { ValidateHelper } from '@shared/helpers/validate.helper';
import { CURRENCY } from '@shared/tables/currency.constants';
import { DOCUMENT_TYPES_ARRAY } from '@shared/tables/document-type.constants';
import {
  INTERMEDIARY,
  TRANSACTION_TYPES,
  TRANSFER_TYPE_THIRD,
  TRANSFER_TYPES,
} from '@shared/tables/transfer-types.constants';
import type { TransferToConfirm } from '../confirm-modal/transfer-sheet';

/** Values stored by the earlier steps, and the sender. */
export interface ConfirmationInput {
  readonly steps: Partial<TransferSteps> & Pick<TransferSteps, 'transferAmount' | 'amountForm' | 'chargeAccount'>;
  readonly companies: readonly Company[];
  readonly servicePointName?: string;
  /** Only between own accounts with a reserved rate. */
  readonly exchange?: { readonly rate: RateForm; readonly isSingleSignature: boolean };
}

type Confirmation = TransferConfirmationData & TransferToConfirm;
type Beneficiary = Pick<Confirmation, 'beneficiaryName' | 'beneficiaryDocumentType' | 'beneficiaryDocumentNumber'>;

const text = (value: unknown): string => ValidateHelper.toString(value);
const described = (value: unknown): string => ValidateHelper.toString(value, '-');
const beneficiary = (name: unknown, type: unknown, number: unknown): Beneficiary => ({
  beneficiaryName: text(name),
  beneficiaryDocumentType: text(type),
  beneficiaryDocumentNumber: text(number),
});
const documentWord = (code: unknown): string | undefined =>
  DOCUMENT_TYPES_ARRAY.find(({ value }) => value === parseInt(String(code), 10))?.documentType;
const symbolOf = (currency: string): string => (currency === CURRENCY.pen.value ? CURRENCY.pen : CURRENCY.usd).code;

/** Builds the transfer from its steps. The user reads the same data that the bank gets. */
export function confirmationData(input: ConfirmationInput): Confirmation {
  const { transferType, thirdTransferType } = input.steps;
  if (transferType === TRANSFER_TYPES.own.code) return ownTransfer(input);
  return thirdTransferType === TRANSFER_TYPE_THIRD.other.code ? otherBankTransfer(input) : sameBankTransfer(input);
}

/** The amount of an exchange that the user did not type. */
export function calculatedAmount({ steps, exchange }: ConfirmationInput): Amount | undefined {
  if (exchange) return { amount: exchange.rate.totalAmount, currency: exchange.rate.totalCurrency };
  const { total, currencySymbol } = steps.TRANSFER_TC ?? {};
  const currency = [CURRENCY.pen, CURRENCY.usd].find(({ code }) => code === currencySymbol)?.value;
  return total && currency ? { amount: total, currency } : undefined;
}

function common({ steps, servicePointName }: ConfirmationInput) {
  const { transferAmount, chargeAccount, destinyAccount, bank } = steps;
  return {
    chargeAccountName: text(transferAmount.chargeAccountName),
    companyName: text(chargeAccount.company.name),
    aliasChargeAccount: text(chargeAccount.alias),
    chargeAccount: text(transferAmount.chargeAccount),
    companyID: text(chargeAccount.company.id),
    nameDestinyAccount: text(destinyAccount?.company.name) || text(bank?.data.shortDisplay),
    aliasDestinyAccount: text(destinyAccount?.alias),
    currency: text(transferAmount.currency),
    symbolAmount: text(transferAmount.symbol),
    symbolCom: text(transferAmount.symbol),
    idProduct: text(transferAmount.idProduct),
    amount: ValidateHelper.toNumber(transferAmount.amount, 0),
    total: ValidateHelper.toNumber(transferAmount.total, 0),
    commission: 0,
    description: described(transferAmount.description),
    deliverySchedule: '',
    intermediary: '',
    owner: true,
    servicePointName: text(servicePointName),
  };
}

function ownTransfer(input: ConfirmationInput): Confirmation {
  const { destinationForm, destinyAccount } = input.steps;
  const holder = input.companies.find(({ id }) => id === destinyAccount?.company.id);
  const code = TRANSACTION_TYPES.own.code;
  return {
    ...common(input),
    ...beneficiary(holder?.name, holder?.documentType, holder?.documentNumber),
    transferType: TRANSFER_TYPES.own.code,
    transactionType: code,
    transferTypeSaved: code,
    sendtype: '',
    destIdProduct: text(destinyAccount?.id),
    destinyAccountName: text(ACCOUNT_TYPES.find(({ value }) => value === destinationForm?.accountType)?.label),
    destinyAccount: text(destinyAccount?.identifier),
    ...exchangeOf(input),
  };
}

/** The amounts at the current rate, which can be newer than the one of the amount page. */
function exchangeOf({ exchange }: ConfirmationInput) {
  if (!exchange) return {};
  const { rate, isSingleSignature } = exchange;
  return {
    amount: rate.transactionAmount,
    currency: rate.transactionCurrency,
    symbolAmount: symbolOf(rate.transactionCurrency),
    total: rate.totalAmount,
    symbolTotal: symbolOf(rate.totalCurrency),
    useCVD: true,
    // With several signers only the last one reserves a rate.
    ...(isSingleSignature ? { reserveId: rate.reserveId } : { exchangeRate: rate.exchangeRate }),
  };
}

function sameBankTransfer(input: ConfirmationInput): Confirmation {
  const { beneficiary: found, destinationForm } = input.steps;
  const { beneficiaryName, documentType, documentNumber, currencyCode, subProductCode } = found?.data ?? {};
  const accountType = ACCOUNT_TYPES.find(
    (type) => type.currencyCode === currencyCode && type.productCode === subProductCode,
  );
  const code = TRANSACTION_TYPES.otherQno.code;
  return {
    ...common(input),
    ...beneficiary(beneficiaryName, documentType, documentNumber),
    transferType: TRANSFER_TYPES.third.code,
    transactionType: code,
    transferTypeSaved: code,
    sendtype: '',
    accountType: text(accountType?.productCode),
    accountTypeCurrency: text(accountType?.currencyCode),
    destinyAccountName: text(accountType?.label),
    destinyAccount: text(destinationForm?.accountNumber),
  };
}

function otherBankTransfer(input: ConfirmationInput): Confirmation {
  const { sendtype, destinationForm, bank, transferBeneficiary, transferAmount } = input.steps;
  const sendType = sendtype?.sendType ?? INTERMEDIARY.CCE.code;
  const isCentralBank = sendType === INTERMEDIARY.BCR.code;
  const { commissionCce, commissionBcr } = transferAmount.commission || {};
  const code = TRANSACTION_TYPES.otherBanks.code;
  const way = isCentralBank
    ? { commission: ValidateHelper.toNumber(commissionBcr?.amount), symbolCom: text(commissionBcr?.currencySymbol) }
    : {
        operationNumber: transferBeneficiary?.operationNumber,
        commissionCCE: transferBeneficiary?.amountCommissionCCE,
        commissionQNO: transferBeneficiary?.amountCommissionQNO,
        // Without the bank's word, the money goes the way that the user has chosen.
        movementType: transferBeneficiary?.movementType ?? (sendType === INTERMEDIARY.CCEI.code ? 'O' : 'B'),
        commission: transferBeneficiary?.amountCommissionTotal ?? null,
        symbolCom: text(commissionCce?.currencySymbol),
      };
  const data = common(input);
  return {
    ...data,
    ...holderOf(input),
    ...way,
    transferType: TRANSFER_TYPES.third.code,
    transactionType: code,
    transferTypeSaved: code,
    sendtype: sendType,
    intermediary: INTERMEDIARY[sendType].label,
    deliverySchedule: text(sendtype?.deliverySchedule),
    destinyAccountName: text(bank?.data.shortDisplay),
    destinyAccount: text(destinationForm?.cciNumber),
    owner: ValidateHelper.toBoolean(destinationForm?.companyIsOwner),
    description: described(sendtype?.description),
    total: sendtype?.totalSendType || data.total,
  };
}

/** Holder of an account at another bank, from the clearing house or else from the user. */
function holderOf({ steps, companies }: ConfirmationInput): Beneficiary {
  const { sendtype, transferBeneficiary: found } = steps;
  if (sendtype?.sendType !== INTERMEDIARY.CCEI.code) return holderNamed(steps, companies);
  const type = documentWord(found?.beneficiaryDocumentType);
  return beneficiary(found?.beneficiaryName, type, found?.beneficiaryDocumentNumber);
}

/** Holder of an account at another bank, as typed by the user or saved with a frequent transfer. */
export function holderNamed(
  { destinationForm, frequent, chargeAccount }: Partial<TransferSteps>,
  companies: readonly Company[],
): Beneficiary {
  if (destinationForm?.companyIsOwner === true) {
    const payer = companies.find(({ id }) => id === chargeAccount?.company.id);
    return beneficiary(payer?.name, payer?.documentType, payer?.documentNumber);
  }
  const kept = frequent?.destinationAccountThird;
  if (kept) return beneficiary(kept.beneficiaryName, kept.documentType, kept.documentNumber);
  const { socialName, documentType, documentNumber } = destinationForm ?? {};
  return beneficiary(socialName, documentWord(documentType), documentNumber);
}
