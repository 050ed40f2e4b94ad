/** Price of a dollar for one company. The bank buys at `purchase` and sells at `sale`. */
export interface CompanyRate {
  readonly purchase: RateSide;
  readonly sale: RateSide;
  /** The company gets a better rate than everybody's. */
  readonly betterAny?: boolean;
}

interface RateSide {
  readonly currencySymbol: string;
  readonly currencyValue: number;
}

export interface CompanyRateRequest {
  readonly companyID: string;
  readonly originCurrency: string;
  readonly destinationCurrency: string;
  readonly checkTicket: string | boolean;
  readonly checkIsBetter: boolean;
}
