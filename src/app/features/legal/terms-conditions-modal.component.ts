/*
 * Wires the static terms array into the legal text element inside a full sheet; wording changes
 * belong in the constants.
 */
import { Component } from '@angular/core';
import { FullSheetComponent } from '@ui/dialogs/full-sheet.component';
import { LegalTextComponent } from './legal-text.component';
import { TERMS_CONDITIONS_DATA } from './terms-conditions.constants';

/** Shows the terms of use. */
@Component({
  selector: 'qno-terms-conditions-modal',
  imports: [FullSheetComponent, LegalTextComponent],
  template: '<qno-full-sheet><qno-legal-text [sections]="termsConditionsData" /></qno-full-sheet>',
})
export class TermsConditionModalComponent {
  /**
   * Holds the same readonly array reference for each instance, not a copy; the template binds to
   * this name.
   */
  protected readonly termsConditionsData = TERMS_CONDITIONS_DATA;
}
