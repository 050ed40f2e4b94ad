import type { Signal } from '@angular/core';
import type { TransferSteps } from '@operations/transfer-steps/transfer-steps';

export type FoundDestination = Pick<TransferSteps, 'destinationForm'> &
  Partial<Pick<TransferSteps, 'bank' | 'beneficiary'>>;

/** One of the two forms for the account that gets the money. */
export interface DestinationForm {
  /** Undefined until all is typed and the bank knows the account. */
  readonly destination: Signal<FoundDestination | undefined>;
}
