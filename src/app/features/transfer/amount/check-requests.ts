/*
 * Turns the entries of an amount page into the bodies of two bank requests. Both are plain
 * mappings that check nothing and leave the amount as it was typed.
 */
import type { CombinationsRequest, OwnDuplicateRequest } from '@bank/transfer/transfer-checks';
import type { TransferAmountForm } from '@operations/transfer-steps/transfer-steps';
import type { TransferType } from '@shared/tables/transfer-types.constants';

export function combinationsRequest(
  { amount, currency, chargeAccount, ticket }: TransferAmountForm,
  { transferHistory }: TransferType,
): CombinationsRequest {
  return {
    amounts: [{ amount, currency }],
    idChargeProduct: chargeAccount,
    ticketExchangeRate: ticket,
    transactionType: transferHistory,
  };
}

export function ownDuplicateRequest(form: TransferAmountForm): OwnDuplicateRequest {
  // `record` leaves out the destination account unless the transfer is between own accounts, hence
  // the default.
  const { amount, currency, chargeAccount, destinyAccount = '' } = form;
  return {
    chargeProduct: { idProduct: chargeAccount },
    destination: { idProduct: destinyAccount },
    transaction: { amount, currency },
  };
}
