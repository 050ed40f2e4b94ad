import { Component } from '@angular/core';
import type { ApiRefusal } from '@domain/entities/api-answer';
import { SaveTransferOwnCamRequest } from '@domain/entities/transfer/save-transfer-request';
import type { ErrorRecord } from '@shared/services/alert.types';
import { CONFIRM_SHEET_IMPORTS } from '../confirm-sheet/confirm-sheet';
import { TransferSheet } from '../confirm-sheet/transfer-sheet';

/** Confirms a transfer from the pages that know no reserved exchange rate. */
@Component({
  selector: 'qno-operation-confirm-modal',
  imports: CONFIRM_SHEET_IMPORTS,
  templateUrl: '../confirm-sheet/confirm-sheet.html',
  styleUrl: '../confirm-sheet/confirm-sheet.css',
})
export class OperationConfirmModalComponent extends TransferSheet<ErrorRecord> {
  protected override readonly ownRequest = SaveTransferOwnCamRequest.createFormObjectOwn;

  protected override refused(_refusal: ApiRefusal, error: ErrorRecord) {
    return { error };
  }
}
