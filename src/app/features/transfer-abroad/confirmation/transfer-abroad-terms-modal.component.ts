import { Component, inject } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { ModalController } from '@ionic/angular/modal-controller';
import { LegalTextComponent } from '@features/legal/legal-text.component';
import { HeaderComponent } from '@ui/header/header.component';
import { TRANSFER_TERMS_CONDITIONS_DATA } from './transfer-terms.constants';

/** The terms of transfers abroad. */
@Component({
  selector: 'qno-transfer-abroad-terms-modal',
  imports: [HeaderComponent, IonContent, LegalTextComponent],
  template: `
    <qno-header showActionRight (qnoActionRight)="onClose()" />
    <ion-content><qno-legal-text [sections]="terms" /></ion-content>
  `,
})
export class TransferAbroadTermsModalComponent {
  private readonly modals = inject(ModalController);

  protected readonly terms = TRANSFER_TERMS_CONDITIONS_DATA;

  protected onClose(): void {
    void this.modals.dismiss();
  }
}
