import type { Amount } from '@bank/operation';
import { needed, type Outline } from '@bank/outline';
import { isAboveZero, isExchanged } from './exchange-quote';

interface Side {
  readonly amount: number;
  readonly currency: string;
}

/** The customer gets `delivered` and pays `received`. The amount that the bank should calculate is 0. */
export interface MoneyExchangeRequest {
  readonly delivered: Amount;
  readonly received: Amount;
  readonly companyId: string;
}

export interface MoneyExchangeQuote {
  readonly delivered: Side;
  readonly received: Side;
  /** "SALE" when the bank sells dollars, "BUY" when it buys them. */
  readonly operationType?: 'SALE' | 'BUY';
  readonly exchangeRate: number;
  /** Whether the bank changed the amount to its lower or upper limit. */
  readonly adjustment?: 'LIMIT_MIN' | 'LIMIT_MAX' | 'NONE';
}

const SIDE: Outline<Side> = { amount: needed(), currency: needed() };
/** The user must see what is exchanged, and at which rate. */
export const MONEY_EXCHANGE_QUOTE = {
  delivered: SIDE,
  received: SIDE,
  exchangeRate: needed(),
} as const satisfies Outline<MoneyExchangeQuote>;
export const isUsableExchange = ({ delivered, received, exchangeRate }: MoneyExchangeQuote): boolean =>
  isAboveZero(exchangeRate) && [delivered, received].every(({ amount, currency }) => isExchanged(amount, currency));

/** A quote that the bank reserves for a few minutes. */
export interface ReservedMoneyExchange extends MoneyExchangeQuote {
  readonly reserveId: string;
}
