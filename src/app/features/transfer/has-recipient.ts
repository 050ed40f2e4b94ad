import type { TransferSteps } from '@operations/transfer-steps/transfer-steps';
import { TRANSFER_TYPE_THIRD, TRANSFER_TYPES } from '@shared/tables/transfer-types.constants';

/** Whether the earlier pages have stored whose account gets the money. For own accounts, the amount page asks. */
export function hasRecipient(steps: Partial<TransferSteps>): boolean {
  const { transferType, thirdTransferType, destinationForm, beneficiary } = steps;
  if (transferType === TRANSFER_TYPES.own.code) return true;
  return thirdTransferType === TRANSFER_TYPE_THIRD.other.code
    ? !!destinationForm?.cciNumber
    : !!beneficiary && !!destinationForm?.accountNumber;
}
