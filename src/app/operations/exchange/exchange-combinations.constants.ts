import { exactResult } from '@shared/helpers/exact-result';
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

type Currencies = ExchangeCombination['combination'];

const currencyOf = (code: CurrencyCode): CurrencyRecord => (code === CURRENCY.pen.value ? CURRENCY.pen : CURRENCY.usd);

/** The user has typed what leaves the account or what arrives. The referential amount is the other one. */
function combinationFor(transferType: 'OWN' | 'THIRD', combination: Currencies): ExchangeCombination {
  const [charge, amount, destination] = combination;
  const apply = charge !== destination;
  const referentialCurrency = currencyOf(amount === charge ? destination : charge);
  return {
    combination,
    transferType,
    exchange: EXCHANGE_RATE_OPERATIONS[apply && charge === CURRENCY.usd.value ? 'purchase' : 'sale'],
    referentialText: apply && amount === charge ? 'a depositarse' : 'a cargarse',
    referentialCurrency,
    referentialAmount: (typed, rate) => {
      if (!apply) return typed;
      return exactResult(referentialCurrency === CURRENCY.pen ? typed * rate : typed / rate);
    },
    apply,
    fromCurrency: currencyOf(charge),
    toCurrency: currencyOf(destination),
  };
}

const EXCHANGES: readonly Currencies[] = [
  ['PEN', 'USD', 'USD'],
  ['PEN', 'PEN', 'USD'],
  ['USD', 'PEN', 'PEN'],
  ['USD', 'USD', 'PEN'],
];

/** For a new transfer. Transfers between own accounts in the same currency are not listed: they show no exchange. */
export const EXCHANGE_COMBINATIONS: readonly ExchangeCombination[] = [
  ...EXCHANGES.map((currencies) => combinationFor('OWN', currencies)),
  combinationFor('THIRD', ['PEN', 'PEN', 'PEN']),
  combinationFor('THIRD', ['USD', 'USD', 'USD']),
  ...EXCHANGES.map((currencies) => combinationFor('THIRD', currencies)),
];
