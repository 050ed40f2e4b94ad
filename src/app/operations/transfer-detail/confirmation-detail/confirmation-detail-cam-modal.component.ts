import { Component } from '@angular/core';
import { CONFIRMATION_SHEET_IMPORTS, ConfirmationSheet } from './confirmation-sheet';

/** For transfers between own accounts without a reserved rate. */
@Component({
  selector: 'qno-confirmation-detail-modal',
  imports: CONFIRMATION_SHEET_IMPORTS,
  templateUrl: './confirmation-sheet.html',
  styleUrl: '../detail-sheet.css',
})
export class ConfirmationDetailCamModalComponent extends ConfirmationSheet {
  protected override readonly hasReservedRate = false;
}
