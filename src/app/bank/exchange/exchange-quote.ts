import { isWhole, needed, type Outline } from '@bank/outline';
import { CURRENCY } from '@shared/tables/currency.constants';

/** A rate or amount of 0 is a missing one, also as a text such as "0.000". */
export const isAboveZero = (value: string | number | undefined): boolean => Number(value) > 0;

const EXCHANGED: readonly string[] = [CURRENCY.pen.value, CURRENCY.usd.value];
/** One side of an exchange that can be shown. Pages would take an unknown currency for soles. */
export const isExchanged = (amount: number, currency: string): boolean =>
  isAboveZero(amount) && EXCHANGED.includes(currency);

interface Money {
  readonly currencyValue: number;
  readonly currencyCode: string;
}

interface Rate {
  readonly currencyValue: number;
  readonly currencySymbol?: string;
}

export interface QuoteRequest {
  readonly productChargeId: string;
  readonly destinationCurrency: string;
  readonly transactionAmount: string | number;
  readonly transactionCurrency: string;
  /** "PRO" own accounts, "TER" third party, "CCE" other bank, "CMX" abroad. */
  readonly transactionType: string;
  readonly checkTicket?: boolean;
  readonly checkIsBetter?: boolean;
}

/** Exchange rates for an amount. The bank sells dollars (`sale`) or buys them (`purchase`). */
export interface ExchangeQuote {
  readonly sale?: Rate;
  readonly purchase?: Rate;
  /** Between two foreign currencies. Its value is 0 when there is no such exchange. */
  readonly arbitrationSale?: Rate;
  /** Better than the normal rate. */
  readonly betterAny?: boolean;
  readonly hasTicket?: boolean;
}

export type RateName = 'sale' | 'purchase' | 'arbitrationSale';

/** Whether a quote has the rates that convert its amount. Without one, the amount would be converted at another. */
export function hasRates(quote: ExchangeQuote, names: readonly RateName[]): boolean {
  return names.every((name) => {
    const rate = parseFloat(String(quote[name]?.currencyValue));
    // The bank may also sell the other currency directly for soles.
    const canBeZero = name === 'arbitrationSale' && names.includes('sale');
    return canBeZero ? rate >= 0 : rate > 0;
  });
}

/** A quote for an exchange between own accounts. The bank has calculated both amounts. */
export interface OwnQuote extends ExchangeQuote {
  readonly requested: Money;
  readonly total: Money;
  /** Whether the bank changed the amount to its lower or upper limit. */
  readonly adjustment?: 'LIMIT_MIN' | 'LIMIT_MAX' | 'NONE';
}

const MONEY: Outline<Money> = { currencyValue: needed(), currencyCode: needed() };
export const OWN_QUOTE = { requested: MONEY, total: MONEY } as const satisfies Outline<OwnQuote>;

/** Whether the user can see what is exchanged, and at which rate. The quote names only one of the two rates. */
export const isUsableQuote = (quote: OwnQuote): boolean =>
  hasRates(quote, [quote.sale ? 'sale' : 'purchase']) &&
  [quote.requested, quote.total].every(({ currencyValue, currencyCode }) => isExchanged(currencyValue, currencyCode));

/** Exchange rate that the bank reserves for a few minutes. */
export interface ReservedQuote extends OwnQuote {
  readonly reserveId: string;
}

export interface ComparisonRequest {
  readonly previousExchangeRateType: string;
  readonly previousExchangeRate: { readonly currencyCode: string; readonly currencyValue: string | number };
  readonly exchangeRateRequest: QuoteRequest;
}

/** Whether the new rate is better or worse for the customer than the earlier one. */
export type RateComparison =
  /** The quote that was compared stays valid. */
  { readonly result: 'SAME' } | { readonly result: 'BETTER' | 'WORST'; readonly exchangeRate: OwnQuote };

export const isUsableComparison = (compared: RateComparison): boolean =>
  compared.result === 'SAME' || (isWhole(compared.exchangeRate, OWN_QUOTE) && isUsableQuote(compared.exchangeRate));

/** Checks a ticket, which gives a negotiated rate for an amount. Name either an account or a company. */
export interface TicketRequest {
  readonly productChargeId?: string;
  readonly companyID?: string;
  readonly originCurrency?: string;
  readonly destinationCurrency: string;
  readonly transactionAmount: string | number;
  readonly transactionCurrency: string;
  readonly transactionType: string;
  readonly checkTicket?: null;
}

/** It has at least one of the two rates. */
export interface TicketRate {
  /** Soles for a dollar. */
  readonly currencyValue?: number;
  /** Between two foreign currencies. */
  readonly arbitrationRate?: number;
}

/** The normal rate in soles for a dollar. It is only shown for comparison. */
export interface PublicRate {
  readonly purchase?: number;
  readonly sale?: number;
}
