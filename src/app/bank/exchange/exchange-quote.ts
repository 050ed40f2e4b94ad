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

/** Rate for one amount. The bank sells dollars (`sale`) or buys them (`purchase`). */
export interface ExchangeQuote {
  readonly sale?: Rate;
  readonly purchase?: Rate;
  /** Between two foreign currencies. */
  readonly arbitrationSale?: Rate;
  readonly requested?: Money;
  readonly total?: Money;
  /** Whether the bank raised or lowered the amount to its limits. */
  readonly adjustment?: 'LIMIT_MIN' | 'LIMIT_MAX' | 'NONE';
  /** Better than everybody's rate. */
  readonly betterAny?: boolean;
  readonly hasTicket?: boolean;
}

/** Rate that the bank holds for some minutes. */
export interface ReservedQuote extends ExchangeQuote {
  readonly reserveId: string;
  readonly timestampReserve: string;
}

export interface ComparisonRequest {
  readonly previousExchangeRateType: string;
  readonly previousExchangeRate: { readonly currencyCode: string; readonly currencyValue: string | number };
  readonly exchangeRateRequest: QuoteRequest;
}

/** How today's rate stands against an earlier one, seen by the customer. */
export interface RateComparison {
  readonly result: 'BETTER' | 'SAME' | 'WORST';
  readonly exchangeRate: ExchangeQuote;
}

/** Amount for which a customer negotiated the rate of a ticket; asked for an account or for a company. */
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

/** Soles for a dollar, for everybody. */
export interface PublicRate {
  readonly purchase: number;
  readonly sale: number;
}
