import type { SavedOperation, ShownAmount } from '@bank/operation';
import type { Outline } from '@bank/outline';

/** One line of the history of transfers abroad. */
export interface AbroadOperation extends ShownAmount {
  readonly transferAbroadNumber?: string;
  /** "YYYY-MM-DD HH:mm:ss" */
  readonly requestDate?: string;
}

/** Use the `identifier` to ask for details, steps and receipt. */
export interface SavedAbroadTransfer extends SavedOperation {
  readonly identifier: string;
}

interface AbroadBank {
  readonly name?: string;
  readonly cityName?: string;
  readonly countryName?: string;
  readonly typeName?: string;
  readonly code?: string;
}

/** Data for the receipt of a transfer abroad. */
export interface TransferAbroadDetail {
  readonly transferNumber?: string;
  readonly transferAbroadNumber?: string;
  readonly chargeCompany: { readonly name?: string; readonly address?: string; readonly emailAddress?: string };
  readonly beneficiary: {
    readonly name?: string;
    readonly address?: string;
    readonly cityName?: string;
    readonly countryName?: string;
  };
  readonly chargeProduct: {
    readonly productTypeName?: string;
    readonly currencyTypeName?: string;
    readonly account?: string;
  };
  readonly destination: {
    readonly iban?: string;
    readonly bank: AbroadBank;
    readonly intermediaryBank?: AbroadBank | null;
  };
  readonly transaction: ShownAmount & {
    readonly ticket?: string | null;
    /** Between two foreign currencies. */
    readonly arbitrationRate?: number | null;
    readonly arbitrationRateCurrency?: { readonly symbol?: string } | null;
    /** 0 when there is none. */
    readonly exchangeRate?: number | null;
    readonly exchangeRateCurrency?: { readonly symbol?: string } | null;
    readonly amountChargeReference?: number | null;
    readonly referenceCurrency?: { readonly code?: string; readonly symbol?: string } | null;
  };
  readonly correspondentExpenses: { readonly code?: string };
  readonly reason: { readonly name?: string; readonly detail?: string | null };
  readonly disclaimer?: readonly { readonly bulletPoint?: string; readonly description?: string }[];
}

export const TRANSFER_ABROAD_DETAIL: Outline<TransferAbroadDetail> = {
  chargeCompany: {},
  beneficiary: {},
  chargeProduct: {},
  destination: { bank: {} },
  transaction: { currency: {} },
  correspondentExpenses: {},
  reason: {},
};

/** Asks the bank to send a history by e-mail. */
export interface ShareTransferAbroadHistoryRequest {
  readonly companyID: string;
  readonly email: string;
  readonly sendMail: boolean;
  readonly subject: string;
  readonly columns: readonly string[];
  readonly status: string;
  readonly reportType: number;
  readonly startDate: string;
  readonly endDate: string;
}

/** Purpose of a transfer abroad. */
export interface TransferReason {
  readonly code: string;
  readonly name?: string;
}

/** Currency that can be sent abroad. */
export interface AbroadCurrency {
  readonly code: string;
  readonly symbol?: string;
  readonly description?: string;
}

interface FrequentBank {
  readonly name?: string;
  readonly cityName?: string;
  readonly countryCode?: string;
  /** "SWI" or "ABA". */
  readonly type?: string;
  readonly code?: string;
}

/** Data for a new transfer abroad, from a saved one. */
export interface FrequentAbroadDetail {
  readonly chargeProductID?: string;
  readonly details: {
    readonly chargeCompany: { readonly companyID?: string; readonly address?: string; readonly emailAddress?: string };
    readonly beneficiary: {
      readonly name?: string;
      readonly address?: string;
      readonly cityName?: string;
      readonly countryCode?: string;
    };
  };
  readonly destination: {
    readonly iban?: string;
    readonly bank: FrequentBank;
    readonly intermediaryBank?: FrequentBank | null;
  };
}
