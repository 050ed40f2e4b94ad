import { map } from 'rxjs';
import type { ApiAnswer } from '@bank/api-answer';
import { needed, type Outline } from '@bank/outline';

interface Money {
  readonly currencyValue: number;
  readonly currencyCode: string;
}

interface Rate extends Money {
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

/** Exchange rate for an amount. The bank sells dollars (`sale`) or buys them (`purchase`). */
export interface ExchangeQuote {
  readonly sale?: Rate;
  readonly purchase?: Rate;
  /** Between two foreign currencies. */
  readonly arbitrationSale?: Rate;
  readonly requested?: Money;
  readonly total?: Money;
  /** Whether the bank changed the amount to its lower or upper limit. */
  readonly adjustment?: 'LIMIT_MIN' | 'LIMIT_MAX' | 'NONE';
  /** Better than the normal rate. */
  readonly betterAny?: boolean;
  readonly hasTicket?: boolean;
}

/** Refuses a quote without its rate: each amount would be converted to 0. */
export const withRate = <Quote extends ExchangeQuote>() =>
  map((answer: ApiAnswer<Quote>) => {
    const { sale, purchase, arbitrationSale } = answer.data;
    const rates = [sale, purchase, arbitrationSale].filter((rate) => rate != null);
    if (rates.length && rates.every(({ currencyValue }) => currencyValue)) return answer;
    throw new Error('A quote without its rate');
  });

const MONEY: Outline<Money> = { currencyValue: needed(), currencyCode: needed() };
/** For quotes in which the bank has calculated both amounts. */
export const CALCULATED_QUOTE = { requested: MONEY, total: MONEY } as const satisfies Outline<ExchangeQuote>;

/** Exchange rate that the bank reserves for a few minutes. */
export interface ReservedQuote extends ExchangeQuote {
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
  readonly exchangeRate: ExchangeQuote;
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

export interface TicketRate {
  readonly currencyValue: number;
  /** Between two foreign currencies. */
  readonly arbitrationRate?: number;
}

/** The normal rate in soles for a dollar. */
export interface PublicRate {
  readonly purchase: number;
  readonly sale: number;
}
