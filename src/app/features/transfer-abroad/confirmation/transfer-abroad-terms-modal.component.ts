import { Component } from '@angular/core';
import { LegalTextComponent } from '@features/legal/legal-text.component';
import { FullSheetComponent } from '@ui/dialogs/full-sheet.component';
import { TRANSFER_TERMS_CONDITIONS_DATA } from './transfer-terms.constants';

/** Shows the terms of transfers abroad. */
@Component({
  selector: 'qno-transfer-abroad-terms-modal',
  imports: [FullSheetComponent, LegalTextComponent],
  template: '<qno-full-sheet><qno-legal-text [sections]="terms" /></qno-full-sheet>',
})
export class TransferAbroadTermsModalComponent {
  protected readonly terms = TRANSFER_TERMS_CONDITIONS_DATA;
}
