import { Component, inject, input } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { ModalController } from '@ionic/angular/modal-controller';
import { LegalTextComponent } from '@features/legal/legal-text.component';
import { HeaderComponent } from '@ui/header/header.component';
import { CREDIT_TERMS_CONDITIONS } from './credit-terms.constants';

/** Shows the terms of a credit payment. */
@Component({
  selector: 'qno-credit-payment-terms',
  imports: [HeaderComponent, IonContent, LegalTextComponent],
  template: `
    <qno-header showActionRight (qnoActionRight)="onClose()" />
    <ion-content><qno-legal-text [sections]="data()" /></ion-content>
  `,
})
export class CreditPaymentTermsComponent {
  readonly data = input(CREDIT_TERMS_CONDITIONS);
  private readonly modals = inject(ModalController);

  protected onClose(): void {
    void this.modals.dismiss();
  }
}
