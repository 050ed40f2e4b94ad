import { inject, Injectable } from '@angular/core';
import { AbroadData } from '@features/transfer-abroad/abroad-data';
import type { TransferSteps } from '@operations/transfer-steps/transfer-steps';
import { TRANSFER_DATA } from '@phone/storage/flow-keys.constants';
import { FlowData } from '@session/flow-data';

/** Values stored by the amount page and the later ones. */
const AMOUNT = [
  'transferAmount',
  'amountForm',
  'commission',
  'exchangeRate',
  'ticket',
  'sendtype',
  'frequent',
  'TRANSFER_TC',
] as const;

/** What the pages of a transfer share. */
@Injectable({ providedIn: 'root' })
export class TransferData extends FlowData<TransferSteps> {
  protected readonly keys = TRANSFER_DATA;
  private readonly abroad = inject(AbroadData);

  /** Deletes the data of one transfer, also of one abroad. The kind of transfer stays. */
  async clear(): Promise<void> {
    await Promise.all([
      this.forget(
        'thirdTransferType',
        'destinationForm',
        'bank',
        'beneficiary',
        ...AMOUNT,
        'transferData',
        'transferDetailData',
        'trackerDetailData',
      ),
      this.abroad.clear(),
    ]);
  }

  forgetAmount(): Promise<void> {
    return this.forget(...AMOUNT);
  }
}
