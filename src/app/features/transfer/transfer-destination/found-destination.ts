import type { Signal } from '@angular/core';
import type { TransferSteps } from '@operations/transfer-steps/transfer-steps';

export type FoundDestination = Pick<TransferSteps, 'destinationForm'> &
  Partial<Pick<TransferSteps, 'bank' | 'beneficiary'>>;

/** One of the two forms for the destination account. */
export interface DestinationForm {
  /** Undefined until the form is complete and the bank has found the account. */
  readonly destination: Signal<FoundDestination | undefined>;
}
