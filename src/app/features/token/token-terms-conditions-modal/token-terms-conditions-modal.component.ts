import { Component, inject } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { ModalController } from '@ionic/angular/modal-controller';
import { HeaderComponent } from '@ui/header/header.component';

/** The conditions that a user accepts with the digital token. */
@Component({
  selector: 'qno-token-terms-conditions-modal',
  imports: [HeaderComponent, IonContent],
  template: `
    <qno-header showActionRight (qnoActionRight)="onClose()" />
    <ion-content class="ion-padding">
      <h1>Términos y condiciones</h1>
    </ion-content>
  `,
})
export class TokenTermsConditionsModalComponent {
  private readonly modals = inject(ModalController);

  protected onClose(): void {
    void this.modals.dismiss();
  }
}
