import { Component } from '@angular/core';
import { CONSTANCY_SHEET_IMPORTS, ConstancySheet } from './constancy-sheet';

/** For transfers between own accounts without a reserved rate. */
@Component({
  selector: 'qno-constancy-detail-modal',
  imports: CONSTANCY_SHEET_IMPORTS,
  templateUrl: './constancy-sheet.html',
  styleUrl: '../detail-sheet.css',
})
export class ConstancyDetailCamModalComponent extends ConstancySheet {
  protected override readonly hasReservedRate = false;
}
