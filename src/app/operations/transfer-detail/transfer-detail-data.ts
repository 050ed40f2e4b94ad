import { Injectable } from '@angular/core';
import { TRANSFER_DATA } from '@phone/storage/flow-keys.constants';
import { FlowData } from '@session/flow-data';
import type { TransferSteps } from '../transfer-steps/transfer-steps';

type Shown =
  | 'commission'
  | 'transferBeneficiary'
  | 'chargeAccount'
  | 'destinyAccount'
  | 'transferDetailData'
  | 'trackerDetailData';

/** The stored data of a transfer that its detail sheets show. */
@Injectable({ providedIn: 'root' })
export class TransferDetailData extends FlowData<Pick<TransferSteps, Shown>> {
  protected readonly keys = TRANSFER_DATA;
}
