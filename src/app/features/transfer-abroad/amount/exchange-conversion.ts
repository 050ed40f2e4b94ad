import type { ExchangeQuote, TicketRate } from '@bank/exchange/exchange-quote';
import { exactResult } from '@shared/helpers/exact-result';
import { CURRENCY } from '@shared/tables/currency.constants';

/** What leaves the account at the current rates, without fees. A member is missing if there is no such exchange. */
export interface ExchangeConversion {
  /** Soles for a dollar. */
  readonly currencyValue?: number;
  /** Dollars for the sent currency. */
  readonly arbitrationRate?: number;
  /** The amount in dollars, when another foreign currency is sent. */
  readonly arbitrationSale?: number;
  /** The amount in soles. */
  readonly sale?: number;
  /** Of the amount that leaves the account. */
  readonly symbol?: string;
}

/** Converts the sent amount. The rates of a ticket replace those of the quote. */
export function exchangeConversion(
  amount: number,
  quote: ExchangeQuote | undefined,
  ticket: TicketRate | undefined,
): ExchangeConversion {
  // The bank also writes 0 as "0.000".
  const arbitration = Number(quote?.arbitrationSale?.currencyValue) || undefined;
  const soles = Number(quote?.sale?.currencyValue) || undefined;
  // A ticket always names soles for a dollar, also for an account in dollars.
  const currencyValue = soles && (Number(ticket?.currencyValue) || soles);
  const arbitrationRate = Number(ticket?.arbitrationRate) || arbitration;
  const arbitrationSale = arbitration && arbitrationRate ? exactResult(amount * arbitrationRate) : undefined;
  const sale = currencyValue && exactResult((arbitrationSale ?? amount) * currencyValue);
  // Without a symbol, the next pages would show these dollars as soles.
  const dollars = arbitrationSale && (quote?.arbitrationSale?.currencySymbol || CURRENCY.usd.code);
  const symbol = sale ? quote?.sale?.currencySymbol : dollars || undefined;
  return { currencyValue, arbitrationRate, arbitrationSale, sale: sale || undefined, symbol };
}
