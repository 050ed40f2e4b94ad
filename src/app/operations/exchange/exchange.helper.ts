import { EXCHANGE_COMBINATIONS, type ExchangeCombination } from './exchange-combinations.constants';
import { EXCHANGE, type ExchangeTotal } from './exchange-total.constants';

type Currencies = readonly [string | undefined, string | undefined, string | undefined];

/**
 * How a new transfer converts its amount; `undefined` without an exchange. Needs the currency codes of the charge
 * account, the amount and the destination.
 */
export function findExchangeCombination(codes: Currencies, transferType: string): ExchangeCombination | undefined {
  return EXCHANGE_COMBINATIONS.find((row) => row.transferType === transferType && matches(row.combination, codes));
}

/** Which total a receipt shows. Needs the names of the currencies of charge account, destination and amount. */
export function findExchangeTotal(descriptions: Currencies): ExchangeTotal['type'] | undefined {
  return EXCHANGE.find(({ combination }) => matches(combination, descriptions))?.type;
}

function matches(combination: readonly string[], currencies: Currencies): boolean {
  return combination.every((currency, at) => currency === currencies[at]);
}
