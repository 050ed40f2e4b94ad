import { Component } from '@angular/core';
import { CONFIRMATION_SHEET_IMPORTS, ConfirmationSheet } from './confirmation-sheet';

/** For transfers to third parties, and between own accounts with a reserved rate. */
@Component({
  selector: 'qno-confirmation-detail-modal',
  imports: CONFIRMATION_SHEET_IMPORTS,
  templateUrl: './confirmation-sheet.html',
  styleUrl: '../detail-sheet.css',
})
export class ConfirmationDetailTinModalComponent extends ConfirmationSheet {
  protected override readonly hasReservedRate = true;
}
