/*
 * Passes a fixed section list to the legal text element projected into a full sheet, with no
 * inputs or logic here.
 */
import { Component } from '@angular/core';
import { FullSheetComponent } from '@ui/dialogs/full-sheet.component';
import { LegalTextComponent } from './legal-text.component';
import { POLICY_PRIVACY_DATA } from './policy-privacy.constants';

/** Shows the privacy policy. */
@Component({
  selector: 'qno-policy-privacy-modal',
  imports: [FullSheetComponent, LegalTextComponent],
  template: '<qno-full-sheet><qno-legal-text [sections]="policyPrivacyData" /></qno-full-sheet>',
})
export class PolicyPrivacyModalComponent {
  /**
   * Templates can't see imported constants, so this field exposes it; protected still allows
   * template access.
   */
  protected readonly policyPrivacyData = POLICY_PRIVACY_DATA;
}
