import { Component, inject } from '@angular/core';
import type { ApiRefusal } from '@domain/entities/api-answer';
import { SaveTransferRequestOwn } from '@domain/entities/transfer/save-transfer-request';
import { TransferGeneralService } from '@features/transfer/transfer-general.service';
import { CONFIRM_SHEET_IMPORTS } from '../confirm-sheet/confirm-sheet';
import { TransferSheet } from '../confirm-sheet/transfer-sheet';

/** Confirms a transfer to a third party, or between own accounts where a reserved exchange rate is offered. */
@Component({
  selector: 'qno-operation-confirm-modal',
  imports: CONFIRM_SHEET_IMPORTS,
  templateUrl: '../confirm-sheet/confirm-sheet.html',
  styleUrl: '../confirm-sheet/confirm-sheet.css',
})
export class OperationConfirmModalComponent extends TransferSheet<ApiRefusal> {
  protected override readonly flow = inject(TransferGeneralService);
  protected override readonly ownRequest = SaveTransferRequestOwn.createFormObjectOwn;

  /** The bank's own words tell of a rate that has run out. */
  protected override refused(error: ApiRefusal) {
    return { error };
  }
}
