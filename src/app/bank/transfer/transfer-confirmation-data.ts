import type { ApiAnswer } from '@bank/api-answer';
import type { Company } from '@bank/customer/company';
import type { CustomerProfile } from '@bank/customer/customer-profile';
import type { Account } from '@bank/product/product';
import { ValidateHelper } from '@shared/helpers/validate.helper';
import { DOCUMENT_TYPES_ARRAY } from '@shared/tables/document-type.constants';
import {
  INTERMEDIARY,
  type SendType,
  TRANSACTION_TYPES,
  TRANSFER_TYPE_THIRD,
  TRANSFER_TYPES,
} from '@shared/tables/transfer-types.constants';
import type { FrequentTransfer } from './frequent-transfer';
import type { AccountBeneficiary, DestinationBank, OtherBankBeneficiary } from './other-bank';
import type { TransferToSave } from './save-transfer-request';
import type { TransferAmountTin } from './transfer-amount-tin';

const { own, otherQno, otherBanks } = TRANSACTION_TYPES;
const { CCEI, BCR } = INTERMEDIARY;

/** Destination of the money. The members depend on the kind of transfer. */
export interface TransferDestination {
  /** Account at this bank, without the hyphen. */
  readonly accountNumber?: string;
  /** The `value` of an entry in `ACCOUNT_TYPES`. */
  readonly accountType?: number;
  readonly currency?: string;

  /** Account at another bank. */
  readonly cciNumber?: string;
  /** The destination account belongs to the same company. The holder's data is then missing. */
  readonly companyIsOwner?: boolean;
  /** The bank's code for the kind of document. */
  readonly documentType?: number;
  readonly documentNumber?: string;
  readonly socialName?: string;
}

/** The way to another bank. */
export interface SendTypeStep {
  readonly sendType: SendType;
  readonly description: string;
  /** Text with the time of arrival. */
  readonly deliverySchedule?: string;
  /** Amount that the charge account pays, including the fee. Null if the fee is unknown. */
  readonly totalSendType: number | null;
}

/** What the steps before the confirmation have stored, and who pays. The members depend on the kind of transfer. */
export interface StepsToConfirm {
  /** "THIRD" or "OWN" */
  readonly transferType?: string;
  /** "QNO" or "OTHER" */
  readonly thirdTransferType?: string;
  readonly transferAmount?: TransferAmountTin;
  readonly amountForm?: { readonly chargeAccount?: Account; readonly destinyAccount?: Account };
  /** The company of the charge account. */
  readonly companyID?: string;
  readonly sendtype?: SendTypeStep;
  /** The holder of an account at another bank, according to the clearing house. */
  readonly beneficiaryCCEI?: OtherBankBeneficiary;
  readonly bank?: ApiAnswer<DestinationBank>;
  readonly destinationForm?: TransferDestination;
  readonly beneficiary?: ApiAnswer<AccountBeneficiary>;
  /** An entry of `ACCOUNT_TYPES`. */
  readonly accountType?: { readonly label: string; readonly currencyCode: string; readonly productCode: string };
  readonly frequent?: FrequentTransfer;
  /** The companies of the user. */
  readonly companyInfo?: readonly Company[];
  readonly customer?: Pick<CustomerProfile, 'servicePointName'> | null;
  /** Only when the rate of a transfer between own accounts can be reserved. */
  readonly infoCVD?: {
    readonly useCVD: boolean;
    readonly isSingleSignature: boolean;
    readonly reserveId?: string | number;
    readonly exchangeRate?: string | number;
  };
}

/**
 * Data of a domestic transfer for its confirmation, its receipt and their sheets. Members that a kind of transfer
 * doesn't need are empty. After sending, the bank's numbers are added for the receipt.
 */
export interface TransferConfirmationData extends Omit<TransferToSave, 'password' | 'token'> {
  readonly transferType: 'THIRD' | 'OWN';
  readonly thirdTransferType?: string;
  readonly transactionType: 'OWN' | 'QNO' | 'OTHER';
  /** The same as `transactionType`. It selects the request. */
  readonly transferTypeSaved: 'OWN' | 'QNO' | 'OTHER';
  /** Ways to another bank. */
  readonly sendtype: SendType | '';
  readonly intermediary: string;
  /** Text with the time of arrival. */
  readonly deliverySchedule: string;

  readonly companyName: string;
  readonly aliasChargeAccount: string;
  readonly chargeAccountName: string;
  readonly chargeAccount: string;

  /** The company of the destination account, or the other bank. */
  readonly nameDestinyAccount: string;
  readonly aliasDestinyAccount: string;
  readonly destinyAccountName: string;
  readonly destinyAccount: string;

  readonly symbolAmount: string;
  /** Currency of `total`, for an exchange at a reserved rate. */
  readonly symbolTotal?: string;
  readonly symbolCom: string;
  /** From the bank: "0.00" and 0 both mean free of charge. */
  readonly commission: number | string | null;

  /** 0 until the transfer is sent, like the two numbers and the time below. */
  readonly reqNumber?: string | number;
  /** "YYYY-MM-DD HH:mm:ss" */
  readonly opDateTime?: string;
  readonly opNumber?: string | number;
  readonly history?: boolean;
  readonly errorConstancy?: boolean;
}

type Holder = Pick<
  TransferConfirmationData,
  'beneficiaryName' | 'beneficiaryDocumentType' | 'beneficiaryDocumentNumber'
>;

const text = (value: unknown): string => ValidateHelper.toString(value);
const described = (value: unknown): string => ValidateHelper.toString(value, '-');
const holder = (name: unknown, type: unknown, number: unknown): Holder => ({
  beneficiaryName: text(name),
  beneficiaryDocumentType: text(type),
  beneficiaryDocumentNumber: text(number),
});
const documentWord = (code: unknown): string | undefined =>
  DOCUMENT_TYPES_ARRAY.find(({ value }) => value === parseInt(String(code), 10))?.documentType;

export const TransferConfirmationData = {
  /** The user reads the same data that the bank gets. */
  createObject(steps: StepsToConfirm): TransferConfirmationData {
    const { transferType, thirdTransferType } = steps;
    const common = commonData(steps);
    if (transferType === TRANSFER_TYPES.own.code) return { ...common, ...toOwnAccount(steps) };
    // Transfers abroad have a record of their own.
    if (transferType !== TRANSFER_TYPES.third.code) return common as TransferConfirmationData;
    const isOther = thirdTransferType === TRANSFER_TYPE_THIRD.other.code;
    return { ...common, ...(isOther ? toOtherBank(steps) : toSameBank(steps)) };
  },
};

function commonData({ transferAmount, amountForm, bank, ...steps }: StepsToConfirm) {
  const { chargeAccount, destinyAccount } = amountForm ?? {};
  return {
    transferType: text(steps.transferType) as TransferConfirmationData['transferType'],
    thirdTransferType: text(steps.thirdTransferType),
    chargeAccountName: text(transferAmount?.chargeAccountName),
    companyName: text(chargeAccount?.company.name),
    aliasChargeAccount: text(chargeAccount?.alias),
    chargeAccount: text(transferAmount?.chargeAccount),
    companyID: text(steps.companyID),
    destinyAccountName: '',
    destinyAccount: '',
    accountType: '',
    currency: text(transferAmount?.currency),
    symbolAmount: text(transferAmount?.symbol),
    symbolCom: '',
    idProduct: text(transferAmount?.idProduct),
    destIdProduct: '',
    nameDestinyAccount: text(destinyAccount?.company.name) || text(bank?.data.shortDisplay),
    aliasDestinyAccount: text(destinyAccount?.alias),
    amount: ValidateHelper.toNumber(transferAmount?.amount, 0),
    commission: 0,
    total: ValidateHelper.toNumber(transferAmount?.total, 0),
    description: '-',
    sendtype: '' as const,
    transactionType: '',
    deliverySchedule: '',
    intermediary: '',
    owner: true,
    ...holder('', '', ''),
    reqNumber: 0,
    opNumber: 0,
    opDateTime: '0',
    history: false,
    errorConstancy: false,
    servicePointName: text(steps.customer?.servicePointName),
  };
}

function toOwnAccount({ transferAmount, amountForm, accountType, companyInfo = [], infoCVD }: StepsToConfirm) {
  const account = amountForm?.destinyAccount;
  const company = companyInfo.find(({ id }) => id === account?.company.id);
  return {
    transferTypeSaved: own.code,
    transactionType: own.code,
    symbolCom: text(transferAmount?.symbol),
    destIdProduct: text(account?.id),
    destinyAccountName: text(accountType?.label),
    destinyAccount: text(account?.identifier),
    description: described(transferAmount?.description),
    ...holder(company?.name, company?.documentType, company?.documentNumber),
    ...(infoCVD?.useCVD && {
      useCVD: true,
      // With several signers only the last one reserves a rate.
      ...(infoCVD.isSingleSignature ? { reserveId: infoCVD.reserveId } : { exchangeRate: infoCVD.exchangeRate }),
    }),
  };
}

function toSameBank({ transferAmount, beneficiary, accountType, destinationForm }: StepsToConfirm) {
  const { beneficiaryName, documentType, documentNumber, currencyCode } = beneficiary?.data ?? {};
  return {
    transferTypeSaved: otherQno.code,
    transactionType: otherQno.code,
    ...holder(beneficiaryName, documentType, documentNumber),
    accountType: text(accountType?.productCode),
    // Also known for a kind of account that the app doesn't know.
    accountTypeCurrency: text(currencyCode),
    destinyAccountName: text(accountType?.label),
    destinyAccount: text(destinationForm?.accountNumber),
    symbolCom: text(transferAmount?.symbol),
    description: described(transferAmount?.description),
  };
}

function toOtherBank(steps: StepsToConfirm) {
  const { sendtype, beneficiaryCCEI: found, destinationForm, bank, transferAmount } = steps;
  const { commissionCce, commissionBcr } = transferAmount?.commission || {};
  const sendType: SendType | '' = sendtype?.sendType ?? '';
  const way =
    sendType === BCR.code
      ? { commission: ValidateHelper.toNumber(commissionBcr?.amount), symbolCom: text(commissionBcr?.currencySymbol) }
      : {
          operationNumber: found?.operationNumber || undefined,
          commissionCCE: found?.amountCommissionCCE,
          commissionQNO: found?.amountCommissionQNO,
          // Without the bank's word, the money goes the way that the user has chosen.
          movementType: found?.movementType || (sendType === CCEI.code ? 'O' : 'B'),
          commission: found?.amountCommissionTotal ?? null,
          symbolCom: text(commissionCce?.currencySymbol),
        };
  return {
    ...way,
    transferTypeSaved: otherBanks.code,
    transactionType: otherBanks.code,
    sendtype: sendType,
    deliverySchedule: text(sendtype?.deliverySchedule),
    destinyAccountName: text(bank?.data.shortDisplay),
    destinyAccount: text(destinationForm?.cciNumber),
    owner: ownerOf(steps) === steps.companyID && ValidateHelper.toBoolean(destinationForm?.companyIsOwner),
    description: described(sendtype?.description),
    total:
      sendtype?.totalSendType === null
        ? undefined
        : ValidateHelper.toNumber(sendtype?.totalSendType || transferAmount?.total, 0),
    ...(sendType === CCEI.code
      ? holder(found?.beneficiaryName, documentWord(found?.beneficiaryDocumentType), found?.beneficiaryDocumentNumber)
      : holderNamed(steps)),
    intermediary: INTERMEDIARY[sendType || 'CCE'].label,
  };
}

/** A company's own account stays that of the company which has saved it as a frequent one, also when another one pays. */
const ownerOf = ({ frequent, companyID }: StepsToConfirm): string | undefined =>
  frequent?.chargeAccount?.idChargeCompany || companyID;

/** Holder of an account at another bank, as typed by the user or saved with a frequent transfer. */
export function holderNamed(steps: StepsToConfirm): Holder {
  const { destinationForm, frequent, companyInfo = [] } = steps;
  if (destinationForm?.companyIsOwner === true) {
    const owner = companyInfo.find(({ id }) => id === ownerOf(steps));
    return holder(owner?.name, owner?.documentType, owner?.documentNumber);
  }
  const kept = frequent?.destinationAccountThird;
  if (kept) return holder(kept.beneficiaryName, kept.documentType, kept.documentNumber);
  const { socialName, documentType, documentNumber } = destinationForm ?? {};
  return holder(socialName, documentWord(documentType), documentNumber);
}
