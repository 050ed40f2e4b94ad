import { CURRENCY } from '@shared/tables/currency.constants';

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

/** What the company pays for a dollar, and gets for one. */
export function dollarRateRequest(companyID: string): CompanyRateRequest {
  return {
    companyID,
    originCurrency: CURRENCY.usd.value,
    destinationCurrency: CURRENCY.pen.value,
    checkTicket: '',
    checkIsBetter: true,
  };
}
