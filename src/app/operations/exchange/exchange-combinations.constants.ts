import { CURRENCY, type CurrencyCode, type CurrencyRecord } from '@shared/tables/currency.constants';
import { EXCHANGE_RATE_OPERATIONS } from '@shared/tables/money-exchange.constants';

/** How a domestic transfer converts its amount. From soles to dollars, the bank sells dollars. */
export interface ExchangeCombination {
  /** Currencies of the charge account, of the typed amount and of the destination. */
  readonly combination: readonly [charge: CurrencyCode, amount: CurrencyCode, destination: CurrencyCode];
  readonly transferType: 'OWN' | 'THIRD';
  /** Which rate of the quote is used. */
  readonly exchange: (typeof EXCHANGE_RATE_OPERATIONS)[keyof typeof EXCHANGE_RATE_OPERATIONS];
  readonly referentialText: 'a cargarse' | 'a depositarse';
  readonly referentialCurrency: CurrencyRecord;
  readonly referentialAmount: (amount: number, rate: number) => number;
  /** Whether the transfer exchanges currency. */
  readonly apply: boolean;
  readonly fromCurrency: CurrencyRecord;
  readonly toCurrency: CurrencyRecord;
}

const toSoles = (amount: number, rate: number): number => amount * rate;
const toDollars = (amount: number, rate: number): number => amount / rate;
const unchanged = (amount: number): number => amount;

/** For a new transfer. Transfers between own accounts in the same currency are not listed: they show no exchange. */
export const EXCHANGE_COMBINATIONS: readonly ExchangeCombination[] = [
  {
    combination: ['PEN', 'USD', 'USD'],
    transferType: 'OWN',
    exchange: EXCHANGE_RATE_OPERATIONS.sale,
    referentialText: 'a cargarse',
    referentialCurrency: CURRENCY.pen,
    referentialAmount: toSoles,
    apply: true,
    fromCurrency: CURRENCY.pen,
    toCurrency: CURRENCY.usd,
  },
  {
    combination: ['PEN', 'PEN', 'USD'],
    transferType: 'OWN',
    exchange: EXCHANGE_RATE_OPERATIONS.sale,
    referentialText: 'a depositarse',
    referentialCurrency: CURRENCY.usd,
    referentialAmount: toDollars,
    apply: true,
    fromCurrency: CURRENCY.pen,
    toCurrency: CURRENCY.usd,
  },
  {
    combination: ['USD', 'PEN', 'PEN'],
    transferType: 'OWN',
    exchange: EXCHANGE_RATE_OPERATIONS.purchase,
    referentialText: 'a cargarse',
    referentialCurrency: CURRENCY.usd,
    referentialAmount: toDollars,
    apply: true,
    fromCurrency: CURRENCY.usd,
    toCurrency: CURRENCY.pen,
  },
  {
    combination: ['USD', 'USD', 'PEN'],
    transferType: 'OWN',
    exchange: EXCHANGE_RATE_OPERATIONS.purchase,
    referentialText: 'a depositarse',
    referentialCurrency: CURRENCY.pen,
    referentialAmount: toSoles,
    apply: true,
    fromCurrency: CURRENCY.usd,
    toCurrency: CURRENCY.pen,
  },
  {
    combination: ['PEN', 'PEN', 'PEN'],
    transferType: 'THIRD',
    exchange: EXCHANGE_RATE_OPERATIONS.sale,
    referentialText: 'a cargarse',
    referentialCurrency: CURRENCY.pen,
    referentialAmount: unchanged,
    apply: false,
    fromCurrency: CURRENCY.pen,
    toCurrency: CURRENCY.pen,
  },
  {
    combination: ['USD', 'USD', 'USD'],
    transferType: 'THIRD',
    exchange: EXCHANGE_RATE_OPERATIONS.sale,
    referentialText: 'a cargarse',
    referentialCurrency: CURRENCY.usd,
    referentialAmount: unchanged,
    apply: false,
    fromCurrency: CURRENCY.usd,
    toCurrency: CURRENCY.usd,
  },
  {
    combination: ['PEN', 'USD', 'USD'],
    transferType: 'THIRD',
    exchange: EXCHANGE_RATE_OPERATIONS.sale,
    referentialText: 'a cargarse',
    referentialCurrency: CURRENCY.pen,
    referentialAmount: toSoles,
    apply: true,
    fromCurrency: CURRENCY.pen,
    toCurrency: CURRENCY.usd,
  },
  {
    combination: ['USD', 'PEN', 'PEN'],
    transferType: 'THIRD',
    exchange: EXCHANGE_RATE_OPERATIONS.purchase,
    referentialText: 'a cargarse',
    referentialCurrency: CURRENCY.usd,
    referentialAmount: toDollars,
    apply: true,
    fromCurrency: CURRENCY.usd,
    toCurrency: CURRENCY.pen,
  },
  {
    combination: ['PEN', 'PEN', 'USD'],
    transferType: 'THIRD',
    exchange: EXCHANGE_RATE_OPERATIONS.sale,
    referentialText: 'a depositarse',
    referentialCurrency: CURRENCY.usd,
    referentialAmount: toDollars,
    apply: true,
    fromCurrency: CURRENCY.pen,
    toCurrency: CURRENCY.usd,
  },
  {
    combination: ['USD', 'USD', 'PEN'],
    transferType: 'THIRD',
    exchange: EXCHANGE_RATE_OPERATIONS.purchase,
    referentialText: 'a depositarse',
    referentialCurrency: CURRENCY.pen,
    referentialAmount: toSoles,
    apply: true,
    fromCurrency: CURRENCY.usd,
    toCurrency: CURRENCY.pen,
  },
];
