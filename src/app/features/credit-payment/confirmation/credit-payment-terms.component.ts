/*
 * Passes its sections to the legal text inside a full sheet; the confirmation page opens it
 * without a payload, so there the input keeps its default.
 */
import { Component, input } from '@angular/core';
import { LegalTextComponent } from '@features/legal/legal-text.component';
import { FullSheetComponent } from '@ui/dialogs/full-sheet.component';
import { CREDIT_TERMS_CONDITIONS } from '../credit-terms.constants';

/** The terms of a credit payment, unless it gets others. */
@Component({
  selector: 'qno-credit-payment-terms',
  imports: [FullSheetComponent, LegalTextComponent],
  template: '<qno-full-sheet><qno-legal-text [sections]="data()" /></qno-full-sheet>',
})
export class CreditPaymentTermsComponent {
  readonly data = input(CREDIT_TERMS_CONDITIONS);
}
