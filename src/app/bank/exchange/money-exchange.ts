interface Side {
  readonly amount: number;
  readonly currency: string;
}

/** The customer gets `delivered` and pays `received`. The side to work out is 0. */
export interface MoneyExchangeRequest {
  readonly delivered: Side;
  readonly received: Side;
  readonly companyId: string;
}

export interface MoneyExchangeQuote {
  readonly delivered: Side;
  readonly received: Side;
  /** "SALE" when the bank sells dollars, "BUY" when it buys them. */
  readonly operationType: 'SALE' | 'BUY';
  readonly exchangeRate: number;
  /** Whether the bank raised or lowered the amount to its limits. */
  readonly adjustment?: 'LIMIT_MIN' | 'LIMIT_MAX' | 'NONE';
}

/** Quote that the bank holds for some minutes. */
export interface ReservedMoneyExchange extends MoneyExchangeQuote {
  readonly reserveId: string;
  readonly timestampReserve: string;
}
