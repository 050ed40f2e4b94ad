import { Component, inject } from '@angular/core';
import { ModalController } from '@ionic/angular/modal-controller';
import { PolicyPrivacyModalComponent } from '@features/legal/policy-privacy-modal.component';
import { TermsConditionModalComponent } from '@features/legal/terms-conditions-modal.component';
import { ButtonComponent } from '@ui/button/button.component';

@Component({
  selector: 'qno-legal-section',
  imports: [ButtonComponent],
  template: `
    <qno-button label="Términos y Condiciones" fill="clear" (clicked)="open(terms)" />
    <qno-button label="Política de privacidad" fill="clear" (clicked)="open(policy)" />
  `,
})
export default class LegalSection {
  private readonly modals = inject(ModalController);
  protected readonly terms = TermsConditionModalComponent;
  protected readonly policy = PolicyPrivacyModalComponent;

  protected async open(component: typeof this.terms | typeof this.policy): Promise<void> {
    await (await this.modals.create({ component })).present();
  }
}
