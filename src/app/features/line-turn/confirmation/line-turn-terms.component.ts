/*
 * Shows the fixed legal text of a draw inside a full-screen sheet. The confirmation page opens it
 * through FullSheetService; it takes no input and returns no choice.
 */
import { Component } from '@angular/core';
import { LegalTextComponent } from '@features/legal/legal-text.component';
import { FullSheetComponent } from '@ui/dialogs/full-sheet.component';
import { LINE_TURN_TERMS_CONDITIONS_DATA } from './line-turn-terms.constants';

/** The terms of a draw on the credit line. */
@Component({
  selector: 'qno-line-turn-terms',
  imports: [FullSheetComponent, LegalTextComponent],
  template: '<qno-full-sheet><qno-legal-text [sections]="terms" /></qno-full-sheet>',
})
export class LineTurnTermsComponent {
  protected readonly terms = LINE_TURN_TERMS_CONDITIONS_DATA;
}
