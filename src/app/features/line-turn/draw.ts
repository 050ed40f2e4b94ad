import type { LineTurnOffer, SavedLineTurn } from '@bank/credit/line-turn';
import type { CustomerProfile } from '@bank/customer/customer-profile';
import type { Account } from '@bank/product/product';
import { accountTexts } from '@operations/accounts/account-name';

/** The bank finds the account by its number. */
export type DrawAccount = Account & { readonly identifier: string };

export const receivesDraws = (account: Account): account is DrawAccount => !!account.identifier;

/** A draw on the credit line. The first page stores it for the next ones. */
export interface Draw {
  readonly form: {
    /** In soles: the offered amount as a number, or the typed one as a text with two decimals. */
    readonly amount: number | string;
    readonly chargeAccount: string;
  };
  /** Monthly payment. */
  readonly monthQuote: number;
  readonly monthQuoteSymbol: string;
  /** Months. */
  readonly paymentDeadline: number;
  readonly companyUniqueCode: LineTurnOffer['companyUniqueCode'];
  /** Percent. */
  readonly specialTea: number;
  readonly creditNumber: LineTurnOffer['creditNumber'];
  /** The account that receives the money. */
  readonly selectedChargeAccount: DrawAccount;
  readonly servicePointId: LineTurnOffer['servicePointId'];
}

/** Kind and number of the account that receives the money. */
export const drawAccountTexts = ({ selectedChargeAccount }: Draw): readonly (string | undefined)[] =>
  accountTexts({ ...selectedChargeAccount, alias: null });

/** A sent draw, with the bank's confirmation and the user's data. */
export interface SentDraw {
  readonly draw: Draw;
  readonly saved: SavedLineTurn;
  readonly customer?: CustomerProfile | null;
}
