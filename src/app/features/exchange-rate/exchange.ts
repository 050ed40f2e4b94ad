import type { CompanyRate } from '@bank/exchange/company-rate';
import type { PublicRate } from '@bank/exchange/exchange-quote';
import type { ApiAnswer } from '@bank/api-answer';
import type { SavedOperation } from '@bank/operation';
import type { Account } from '@bank/product/product';
import type { CompanyWithAccounts } from '@operations/accounts/economic-group.service';
import { CURRENCY } from '@shared/tables/currency.constants';
import type { EXCHANGE_RATE_OPERATIONS } from '@shared/tables/money-exchange.constants';

/** The bank's side: with a "sale" the company gets dollars, with a "purchase" it gives them. */
export type ExchangeOperation = keyof typeof EXCHANGE_RATE_OPERATIONS;

/** The field that the user typed in last. The exchange is ordered in its currency. */
export const TCInputClicked = { startAmount: 0, endAmount: 1 } as const;
export type TCInputClicked = (typeof TCInputClicked)[keyof typeof TCInputClicked];

/** A checked ticket with its rate. The rate has a text only for the operation that the ticket was checked for. */
export interface TicketValidation {
  readonly ticketValidateSale: string | null;
  readonly ticketValidatePurchase: string | null;
  readonly ticketValue: number;
  readonly ticket: string;
}

/** What the pages of an exchange store for each other. */
export interface StoredExchange {
  readonly operation: ExchangeOperation;
  /** What the company gives, and what it gets. */
  readonly startAmount: number;
  readonly endAmount: number;
  readonly inputClicked: TCInputClicked;
  readonly updateStartAmountStatus: TCInputClicked;
  readonly transactionCurrency: string;
  readonly ticket: string;
  readonly ticketValidation: TicketValidation;
  readonly companySelect: string;
  /** With the ticket's rate, if there is a ticket. */
  readonly companyExchangeRate: CompanyRate;
  readonly genericExchangeRate: PublicRate;
  readonly chargeEconomicGroup: CompanyWithAccounts;
  readonly destinyEconomicGroup: CompanyWithAccounts;
  readonly chargeAccount: Account;
  readonly destinyAccount: Account;
  readonly description: string;
  readonly saveRequest: { readonly chargeProduct: { readonly idProduct: string } };
  readonly saveResponse: ApiAnswer<SavedOperation>;
  readonly history: string;
}

/** An exchange that can be sent. */
export type CompleteExchange = Partial<StoredExchange> &
  Pick<StoredExchange, 'operation' | 'chargeAccount' | 'destinyAccount'>;

export const isComplete = (exchange: Partial<StoredExchange>): exchange is CompleteExchange =>
  !!(exchange.operation && exchange.chargeAccount && exchange.destinyAccount);

const { pen, usd } = CURRENCY;
/** The currency that the company gives, and the one that it gets. */
export const CURRENCIES = { sale: { from: pen, to: usd }, purchase: { from: usd, to: pen } } as const;

/** The amount that the user typed, in its currency. */
export function orderedAmount(exchange: Partial<StoredExchange>) {
  const { operation = 'purchase', inputClicked, startAmount = 0, endAmount = 0 } = exchange;
  const { from, to } = CURRENCIES[operation];
  return inputClicked === TCInputClicked.startAmount
    ? { amount: startAmount, currency: from }
    : { amount: endAmount, currency: to };
}
