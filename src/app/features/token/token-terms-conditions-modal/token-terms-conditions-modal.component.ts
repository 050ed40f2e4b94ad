import { Component, inject } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { ModalController } from '@ionic/angular/modal-controller';
import { LegalTextComponent } from '@features/legal/legal-text.component';
import { HeaderComponent } from '@ui/header/header.component';
import { TOKEN_TERMS_CONDITIONS_DATA } from './token-terms-conditions.constants';

/** Shows the terms of the digital token. */
@Component({
  selector: 'qno-token-terms-conditions-modal',
  imports: [HeaderComponent, IonContent, LegalTextComponent],
  template: `
    <qno-header showActionRight (qnoActionRight)="onClose()" />
    <ion-content><qno-legal-text [sections]="tokenTermConditions" /></ion-content>
  `,
})
export class TokenTermsConditionsModalComponent {
  private readonly modals = inject(ModalController);
  protected readonly tokenTermConditions = TOKEN_TERMS_CONDITIONS_DATA;

  protected onClose(): void {
    void this.modals.dismiss();
  }
}
