import { needed, type Outline } from '@bank/outline';

/** What a company can draw on its credit line. A rate of 0.2 means 20 %. */
export interface LineTurnOffer {
  readonly campaignActive: true;
  readonly amountAvailable: number;
  /** Months. */
  readonly term: number;
  /** The special rate for the app. `rate` is the normal one. */
  readonly baseRate: number;
  readonly rate?: number;
  /** Only for the quote, which gets it as it came. */
  readonly usedLine?: number;
  readonly creditNumber: string;
  readonly companyUniqueCode: string;
  readonly servicePointId: string;
}

/** What a draw and its quote consist of. Nobody can agree to a credit whose term or rate is unknown. */
export const LINE_TURN_OFFER: Outline<LineTurnOffer> = {
  campaignActive: needed(),
  amountAvailable: needed(),
  term: needed(),
  baseRate: needed(),
  creditNumber: needed(),
  companyUniqueCode: needed(),
  servicePointId: needed(),
};

/** Companies without an offer get nothing but the mark, or not even that. */
export type LineTurnValidation = LineTurnOffer | { readonly campaignActive?: false };

export interface LineTurnQuoteRequest {
  readonly amount: string | number;
  readonly term: number;
  readonly rate: number;
  readonly usedLine?: number;
}

interface Draw {
  /** Number of the account that receives the money, without its first hyphen. */
  readonly businessId: string;
  readonly creditNumber: string;
  readonly userID: number;
  readonly servicePointID: string;
}

export interface SaveLineTurnRequest extends Draw {
  /** Text with two decimals. */
  readonly amount: string;
  readonly companyId: string;
}

export interface SavedLineTurn {
  readonly campaignId: string;
  /** "YYYY-MM-DD HH:mm:ss" */
  readonly operationDateTime?: string;
}

export interface LineTurnEmailRequest extends Draw {
  readonly amount: number;
  /** `campaignId` of the draw. */
  readonly numberRequestId: string;
  readonly email: string;
}
