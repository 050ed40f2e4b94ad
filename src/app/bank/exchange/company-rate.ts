import type { Outline } from '@bank/outline';
import { CURRENCY } from '@shared/tables/currency.constants';

/** A company's exchange rate in soles. The bank buys dollars at `purchase` and sells them at `sale`. */
export interface CompanyRate {
  readonly purchase: RateSide;
  readonly sale: RateSide;
  /** The company has a better rate than other customers. */
  readonly betterAny?: boolean;
  /** The company may get tickets for a better rate. */
  readonly hasTicket?: boolean;
}

export const COMPANY_RATE: Outline<CompanyRate> = { purchase: {}, sale: {} };

/** One rate is enough to exchange money in its direction. */
export const hasCompanyRate = ({ purchase, sale }: CompanyRate): boolean =>
  [purchase, sale].some(({ currencyValue }) => Number(currencyValue) > 0);

interface RateSide {
  readonly currencySymbol?: string;
  /** With three decimals, such as "3.750". Without a rate it is missing or "0.000". */
  readonly currencyValue?: string;
}

export interface CompanyRateRequest {
  readonly companyID: string;
  readonly originCurrency: string;
  readonly destinationCurrency: string;
  readonly checkTicket: string | boolean;
  readonly checkIsBetter: boolean;
}

/** Asks for a company's rates for the dollar. */
export function dollarRateRequest(companyID: string): CompanyRateRequest {
  return {
    companyID,
    originCurrency: CURRENCY.usd.value,
    destinationCurrency: CURRENCY.pen.value,
    checkTicket: '',
    checkIsBetter: true,
  };
}
