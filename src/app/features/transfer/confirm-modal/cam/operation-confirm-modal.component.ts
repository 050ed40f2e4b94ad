import { Component } from '@angular/core';
import type { ApiRefusal } from '@bank/api-answer';
import { SaveTransferOwnCamRequest } from '@bank/transfer/save-transfer-request';
import { CONFIRM_SHEET_IMPORTS } from '@operations/confirm-sheet/confirm-sheet';
import type { ErrorRecord } from '@shared/texts/alert.types';
import { TransferSheet } from '../transfer-sheet';

/** Confirms a transfer from the pages that know no reserved exchange rate. */
@Component({
  selector: 'qno-operation-confirm-modal',
  imports: CONFIRM_SHEET_IMPORTS,
  templateUrl: '../../../../operations/confirm-sheet/confirm-sheet.html',
  styleUrl: '../../../../operations/confirm-sheet/confirm-sheet.css',
})
export class OperationConfirmModalComponent extends TransferSheet<ErrorRecord> {
  protected override readonly ownRequest = SaveTransferOwnCamRequest.createFormObjectOwn;

  protected override refused(_refusal: ApiRefusal, error: ErrorRecord) {
    return { error };
  }
}
