import type { LineTurnOffer } from '@bank/credit/line-turn';
import type { ProductWithBalances } from '@bank/product/product';

/** A draw on the credit line as its first page puts it together, for all that follows. */
export interface Draw {
  readonly form: {
    /** Soles: a number while the user has left the offered amount as it was, else text with two decimals. */
    readonly amount: number | string;
    readonly chargeAccount: string;
  };
  /** What a month will cost; missing when the bank has not said so for this amount. */
  readonly monthQuote?: number;
  readonly monthQuoteSymbol: string;
  /** Months. */
  readonly paymentDeadline: number;
  readonly companyUniqueCode: LineTurnOffer['companyUniqueCode'];
  /** Percent. */
  readonly specialTea: number;
  readonly creditNumber: LineTurnOffer['creditNumber'];
  /** The account that gets the money. */
  readonly selectedChargeAccount: ProductWithBalances;
  readonly servicePointId: LineTurnOffer['servicePointId'];
}
