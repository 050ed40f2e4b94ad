import type { ApiAnswer } from '@bank/api-answer';
import type { ExchangeQuote } from '@bank/exchange/exchange-quote';
import type { OperationTracker } from '@bank/operation';
import type { Account } from '@bank/product/product';
import type { FrequentTransfer } from '@bank/transfer/frequent-transfer';
import type {
  AccountBeneficiary,
  DestinationBank,
  OtherBankBeneficiary,
  OtherBankCommission,
} from '@bank/transfer/other-bank';
import type { TransferAmountTin } from '@bank/transfer/transfer-amount-tin';
import type {
  SendTypeStep,
  TransferConfirmationData,
  TransferDestination,
} from '@bank/transfer/transfer-confirmation-data';
import type { TransferDetail } from '@bank/transfer/transfer-detail';
import type { TRANSFER_TYPE_THIRD, TransferType } from '@shared/tables/transfer-types.constants';

export type TransferKind = TransferType['code'];
export type ThirdKind = (typeof TRANSFER_TYPE_THIRD)[keyof typeof TRANSFER_TYPE_THIRD]['code'];

export interface TransferAmountForm {
  readonly amount: string;
  readonly description: string;
  readonly ticket: string;
  readonly chargeAccount: string;
  readonly currency: string;
  readonly chargeEconomicGroup: string;
  readonly destinyAccount?: string;
  readonly destinyEconomicGroup?: string;
}

/** A fee in the currency of the charge account. Missing when the bank hasn't said the fee or its currency. */
interface ConvertedFee {
  readonly conversionValue?: number;
}

/** Fees of the ways to another bank: in the bank's currency and in that of the charge account. */
export interface ConvertedCommission {
  readonly commissionCce: OtherBankCommission['commissionCce'] & ConvertedFee;
  readonly commissionBcr: OtherBankCommission['commissionBcr'] & ConvertedFee;
  /** For an immediate transfer. */
  readonly commissionCcei: ConvertedFee;
}

/** Rate of a transfer with an exchange. With a reserved rate, there are only the first two members. */
export interface TransferRate {
  /** "venta" or "compra", in lower or upper case. */
  readonly operationOption: string;
  readonly currencyValue: string | number;
  readonly currencyDescription?: string;
  readonly currencySymbol?: string;
  readonly total?: number;
}

/** The data that the pages of a transfer share, by the names of the storage keys. */
export interface TransferSteps {
  readonly transferType: TransferKind;
  readonly thirdTransferType: ThirdKind;
  readonly destinationForm: TransferDestination;
  readonly bank: ApiAnswer<DestinationBank> & { readonly icon?: string };
  readonly beneficiary: ApiAnswer<AccountBeneficiary>;
  readonly transferAmount: TransferAmountTin;
  readonly amountForm: TransferAmountForm;
  readonly chargeAccount: Account;
  readonly destinyAccount: Account;
  readonly commission: ConvertedCommission;
  /** The rate that the user has seen for the amount. */
  readonly exchangeRate: ExchangeQuote;
  /** The holder of an account at another bank, according to the clearing house. */
  readonly transferBeneficiary: OtherBankBeneficiary;
  /** Gives an exchange a better rate. */
  readonly ticket: string;
  readonly sendtype: SendTypeStep;
  readonly frequent: FrequentTransfer;
  /** The sent transfer, for its receipt. */
  readonly transferData: TransferConfirmationData;
  /** The bank's record of a sent transfer, for the sheet with its details. */
  readonly transferDetailData: TransferDetail;
  /** Not stored when the bank doesn't know the state. */
  readonly trackerDetailData: OperationTracker;
  /** The kind of transfer that the transfer home shows first. */
  readonly storageData: TransferType;
  readonly TRANSFER_TC: TransferRate;
}
