import { EMPTY_AUTHORIZATION, EMPTY_CLIENT } from '@bank/save-operation';
import type { Approval } from '@operations/confirm-sheet/confirm-sheet';
import { type CompleteExchange, orderedAmount } from '../exchange';

export type SaveOwnRequest = ReturnType<typeof saveOwnRequest>;

/**
 * The bank gets the amount that the user typed, in its currency. It calculates the other one at the company's rate or
 * the ticket's.
 */
export function exchangeOrder(exchange: CompleteExchange) {
  const { amount, currency } = orderedAmount(exchange);
  return {
    chargeProduct: { idProduct: exchange.chargeAccount.id },
    destination: { idProduct: exchange.destinyAccount.id },
    details: { description: exchange.description ?? '', originModule: 'EXCHANGE_RATE' },
    transaction: {
      amount,
      currency: currency.value,
      executionType: 'AUTOMATIC',
      frequentOperation: { name: '' },
      ticketExchangeRate: exchange.ticket ?? null,
    },
  };
}

/** In the order in which the bank describes it. */
export function saveOwnRequest(
  exchange: CompleteExchange,
  { password, monitor, device }: Approval,
  csid: string | null,
) {
  const { chargeProduct, destination, details, transaction } = exchangeOrder(exchange);
  const { browser, ipAddress, location, operativeSystem } = EMPTY_CLIENT;
  return {
    authorization: EMPTY_AUTHORIZATION,
    chargeProduct,
    clientData: { browser, ipAddress, location, monitor, operativeSystem, csid },
    credentials: { keyboard: null, password },
    destination,
    details,
    transaction,
    evidenceData: device,
  };
}
