import { Component, inject } from '@angular/core';
import type { ApiRefusal } from '@bank/api-answer';
import {
  SaveTransferRequest,
  SaveTransferRequestOwn,
  SaveTransferTinObRequest,
} from '@bank/transfer/save-transfer-request';
import { ConfirmFormComponent } from '@operations/confirm-sheet/confirm-form.component';
import type { Approval } from '@operations/confirm-sheet/confirm-sheet';
import { RateHolderService } from '@operations/exchange/rate-holder.service';
import { TransferGeneralService } from '../../transfer-general.service';
import { TransferSheet } from '../transfer-sheet';

/** Confirms a transfer to a third party, or between own accounts with a reserved exchange rate. */
@Component({
  selector: 'qno-operation-confirm-modal',
  imports: [ConfirmFormComponent],
  template: '<qno-confirm-form [sheet]="this" />',
})
export class OperationConfirmModalComponent extends TransferSheet<ApiRefusal> {
  private readonly rates = inject(RateHolderService);
  protected override readonly flow = inject(TransferGeneralService);
  protected override readonly requests = {
    own: SaveTransferRequestOwn.createFormObjectOwn,
    sameBank: SaveTransferRequest.createFormObject,
    otherBank: SaveTransferTinObRequest.createFormObject,
  };

  protected override async save(approval: Approval) {
    return this.rates.spend(await super.save(approval));
  }

  /** Shows the bank's own text when the rate has expired. */
  protected override refused(error: ApiRefusal) {
    return { error };
  }
}
