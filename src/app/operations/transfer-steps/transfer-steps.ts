import type { ApiAnswer } from '@bank/api-answer';
import type { ExchangeQuote } from '@bank/exchange/exchange-quote';
import type { OperationTracker } from '@bank/operation';
import type { ProductWithBalances } from '@bank/product/product';
import type { FrequentTransfer } from '@bank/transfer/frequent-transfer';
import type {
  AccountBeneficiary,
  DestinationBank,
  OtherBankBeneficiary,
  OtherBankCommission,
} from '@bank/transfer/other-bank';
import type { TransferAmountTin } from '@bank/transfer/transfer-amount-tin';
import type { TransferConfirmationData } from '@bank/transfer/transfer-confirmation-data';
import type { TransferDetail } from '@bank/transfer/transfer-detail';
import type { SendType, TRANSFER_TYPE_THIRD, TransferType } from '@shared/tables/transfer-types.constants';

export type TransferKind = TransferType['code'];
export type ThirdKind = (typeof TRANSFER_TYPE_THIRD)[keyof typeof TRANSFER_TYPE_THIRD]['code'];

/** Where the money goes. Which members it has depends on the kind of transfer. */
export interface TransferDestination {
  /** At this bank, without the hyphen. */
  readonly accountNumber?: string;
  /** `value` of an entry of `ACCOUNT_TYPES`. */
  readonly accountType?: number;
  readonly currency?: string;

  /** At another bank. */
  readonly cciNumber?: string;
  /** The company that pays also holds the destination account: then nobody else is named. */
  readonly companyIsOwner?: boolean;
  /** Code of the bank for a kind of document. */
  readonly documentType?: number;
  readonly documentNumber?: string;
  readonly socialName?: string;
}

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

/** A fee in the currency of the charge account. */
interface ConvertedFee {
  readonly conversionValue: number;
}

/** The fees of each way to another bank, as the bank tells them and as the charge account pays them. */
export interface ConvertedCommission {
  readonly commissionCce: OtherBankCommission['commissionCce'] & ConvertedFee;
  readonly commissionBcr: OtherBankCommission['commissionBcr'] & ConvertedFee;
  /** Of an immediate transfer. */
  readonly commissionCcei: ConvertedFee;
}

/** The rate of a transfer between two currencies. An own transfer at a reserved rate has the first two members only. */
export interface TransferRate {
  /** "venta" or "compra", in small or capital letters. */
  readonly operationOption: string;
  readonly currencyValue: string | number;
  readonly currencyDescription?: string;
  readonly currencySymbol?: string;
  readonly total?: number;
}

/** How the money travels to another bank. */
export interface SendTypeStep {
  readonly sendType: SendType;
  readonly description: string;
  /** When it arrives, in words. */
  readonly deliverySchedule?: string;
  /** What the charge account pays, the fee included. */
  readonly totalSendType: number;
}

/** What the pages of a transfer keep for each other, by the names of its storage keys. */
export interface TransferSteps {
  readonly initialNavigation: string;
  readonly transferType: TransferKind;
  readonly thirdTransferType: ThirdKind;
  readonly destinationForm: TransferDestination;
  readonly bank: ApiAnswer<DestinationBank> & { readonly icon?: string };
  readonly beneficiary: ApiAnswer<AccountBeneficiary>;
  readonly transferAmount: TransferAmountTin;
  readonly amountForm: TransferAmountForm;
  readonly chargeAccount: ProductWithBalances;
  readonly destinyAccount: ProductWithBalances;
  readonly commission: ConvertedCommission;
  /** Holder of an account at another bank, as the clearing house knows them. */
  readonly transferBeneficiary: OtherBankBeneficiary;
  readonly exchangeRate: ExchangeQuote;
  readonly ticket: string;
  readonly sendtype: SendTypeStep;
  readonly frequent: FrequentTransfer;
  /** The transfer that was sent, for its receipt. */
  readonly transferData: TransferConfirmationData;
  readonly transferDetailData: TransferDetail;
  readonly trackerDetailData: OperationTracker;
  /** The kind on which the transfer home opens. */
  readonly storageData: TransferType;
  readonly TRANSFER_TC: TransferRate;
}
