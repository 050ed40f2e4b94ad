import { needed, type Outline } from '@bank/outline';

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
    const rate = quote[name]?.currencyValue;
    // The bank may also sell the other currency directly for soles.
    const canBeZero = name === 'arbitrationSale' && names.includes('sale');
    return canBeZero ? rate != null : Number(rate) > 0;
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

/** It names only one of the two rates. */
export const hasRate = (quote: OwnQuote): boolean => hasRates(quote, [quote.sale ? 'sale' : 'purchase']);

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
export interface RateComparison {
  readonly result: 'BETTER' | 'SAME' | 'WORST';
  readonly exchangeRate: OwnQuote;
}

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

/** The normal rate in soles for a dollar. */
export interface PublicRate {
  readonly purchase: number;
  readonly sale: number;
}
