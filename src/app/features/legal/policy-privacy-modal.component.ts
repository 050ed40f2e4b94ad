import { Component, inject } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { ModalController } from '@ionic/angular/modal-controller';
import { HeaderComponent } from '@ui/header/header.component';
import { LegalTextComponent } from './legal-text.component';
import { POLICY_PRIVACY_DATA } from './policy-privacy.constants';

/** Shows the privacy policy. */
@Component({
  selector: 'qno-policy-privacy-modal',
  imports: [HeaderComponent, IonContent, LegalTextComponent],
  template: `
    <qno-header showActionRight (qnoActionRight)="onClose()" />
    <ion-content><qno-legal-text [sections]="policyPrivacyData" /></ion-content>
  `,
})
export class PolicyPrivacyModalComponent {
  private readonly modals = inject(ModalController);

  protected readonly policyPrivacyData = POLICY_PRIVACY_DATA;

  protected onClose(): void {
    void this.modals.dismiss();
  }
}
