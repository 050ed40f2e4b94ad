import type { ShownAmount } from '@bank/operation';
import type { Outline } from '@bank/outline';

/** One line of the history of domestic transfers. */
export interface TransferOperation extends ShownAmount {
  readonly requestNumber?: string;
  /** "YYYY-MM-DD HH:mm:ss" */
  readonly requestDate?: string;
}

export interface TransferHistory {
  readonly historicalTransferResponse: readonly TransferOperation[];
}

export interface TransferSide {
  readonly companyName?: string;
  readonly productName?: string;
  readonly account?: string;
  readonly currency: { readonly symbol?: string; readonly description?: string };
  /** The amount that the user typed, when the account has another currency. */
  readonly referentialAmount?: number;
  readonly totalChargeAmount?: number;
  readonly totalDestinationAmount?: number;
}

/** Data for the receipt of a domestic transfer or exchange. */
export interface TransferDetail {
  readonly requestNumber?: string;
  readonly description?: string | null;
  readonly chargeProduct: TransferSide;
  readonly chargeAccount?: { readonly alias?: string | null };
  readonly destinationProduct: TransferSide & {
    readonly beneficiary?: { readonly name?: string; readonly documentNumber?: string };
  };
  readonly transaction: ShownAmount & {
    readonly movementType?: string;
    /** Only for transfers to another bank. */
    readonly intermediary?: { readonly code?: string; readonly name?: string } | null;
    readonly commissionCCE?: number;
    readonly commissionQNO?: number;
    readonly commissionExpected?: number;
    readonly commissionUsed?: number;
    readonly ticket?: string | null;
    readonly deferredDate?: string | null;
    readonly exchangeRate?: { readonly type?: string; readonly expected?: number; readonly used?: number } | null;
  };
}

export const TRANSFER_DETAIL: Outline<TransferDetail> = {
  chargeProduct: { currency: {} },
  destinationProduct: { currency: {} },
  transaction: { currency: {} },
};

/** Asks the bank to send a history by e-mail. */
export interface ShareTransferHistoryRequest {
  readonly chargeAccountIds: readonly string[];
  readonly email: string;
  readonly sendMail: number;
  readonly status?: string | null;
  readonly transactionType: string;
  readonly searchType: string;
  readonly reportType: number;
  readonly startDate: string;
  readonly endDate: string;
}
