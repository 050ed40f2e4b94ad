import type { MoneyExchangeQuote } from '@bank/exchange/money-exchange';
import type { Account } from '@bank/product/product';
import { CURRENCYOPTIONS, type CurrencyOption } from '@shared/tables/currency.constants';
import { MONEY_EXCHANGE_OPERATIONS } from '@shared/tables/money-exchange.constants';

export type AmountSide = 'startAmount' | 'endAmount';

/** An exchange while the user enters it. The company pays `startAmount` and gets `endAmount`. */
export interface ExchangeForm {
  /** Id of the company. */
  readonly economicGroup: string;
  readonly startCurrency: CurrencyOption;
  /** Amounts have two decimals and no commas. The one that the bank calculates is empty until it has done so. */
  readonly startAmount: string;
  readonly endCurrency: CurrencyOption;
  readonly endAmount: string;
  /** The amount that the user typed. */
  readonly formControlSelected: AmountSide;
  readonly operationType?: MoneyExchangeQuote['operationType'] | undefined;
  /** Soles for a dollar. */
  readonly exchangeRate?: number | undefined;
  readonly reserveId?: string;
  readonly chargeAccount?: Account | undefined;
  readonly destinyAccount?: Account | undefined;
  readonly description: string;
}

const [DOLLARS, SOLES] = CURRENCYOPTIONS;
const { sale, purchase } = MONEY_EXCHANGE_OPERATIONS;

export const NEW_EXCHANGE: ExchangeForm = {
  economicGroup: '',
  startCurrency: SOLES,
  startAmount: '',
  endCurrency: DOLLARS,
  endAmount: '',
  formControlSelected: 'startAmount',
  description: '',
};

/** Without the bank's word for it, the operation follows from the currency that the company gets. */
export const operationOf = ({ operationType, delivered }: MoneyExchangeQuote) =>
  operationType || (delivered.currency === DOLLARS.value.alias ? sale : purchase).code;

export const otherSide = (side: AmountSide): AmountSide => (side === 'startAmount' ? 'endAmount' : 'startAmount');

export const dollarSide = ({ endCurrency }: ExchangeForm): AmountSide =>
  endCurrency.value.alias === DOLLARS.value.alias ? 'endAmount' : 'startAmount';
