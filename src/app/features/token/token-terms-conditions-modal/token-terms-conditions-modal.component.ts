import { Component } from '@angular/core';
import { LegalTextComponent } from '@features/legal/legal-text.component';
import { FullSheetComponent } from '@ui/dialogs/full-sheet.component';
import { TOKEN_TERMS_CONDITIONS_DATA } from './token-terms-conditions.constants';

/** Shows the terms of the digital token. */
@Component({
  selector: 'qno-token-terms-conditions-modal',
  imports: [FullSheetComponent, LegalTextComponent],
  template: '<qno-full-sheet><qno-legal-text [sections]="tokenTermConditions" /></qno-full-sheet>',
})
export class TokenTermsConditionsModalComponent {
  protected readonly tokenTermConditions = TOKEN_TERMS_CONDITIONS_DATA;
}
