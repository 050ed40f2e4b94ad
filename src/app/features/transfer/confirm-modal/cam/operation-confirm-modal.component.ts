import { Component } from '@angular/core';
import type { ApiRefusal } from '@bank/api-answer';
import {
  SaveTransferCamObRequest,
  SaveTransferCamRequest,
  SaveTransferOwnCamRequest,
} from '@bank/transfer/save-transfer-request';
import { ConfirmFormComponent } from '@operations/confirm-sheet/confirm-form.component';
import type { ErrorRecord } from '@shared/texts/alert.types';
import { TransferSheet } from '../transfer-sheet';

/** Confirms a transfer from the pages without a reserved exchange rate. */
@Component({
  selector: 'qno-operation-confirm-modal',
  imports: [ConfirmFormComponent],
  template: '<qno-confirm-form [sheet]="this" />',
})
export class OperationConfirmModalComponent extends TransferSheet<ErrorRecord> {
  protected override readonly requests = {
    own: SaveTransferOwnCamRequest.createFormObjectOwn,
    sameBank: SaveTransferCamRequest.createFormObject,
    otherBank: SaveTransferCamObRequest.createFormObject,
  };

  protected override refused(_refusal: ApiRefusal, error: ErrorRecord) {
    return { error };
  }
}
