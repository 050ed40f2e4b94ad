import { Component, inject } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { ModalController } from '@ionic/angular/modal-controller';
import { HeaderComponent } from '@ui/header/header.component';
import { LegalTextComponent } from './legal-text.component';
import { TERMS_CONDITIONS_DATA } from './terms-conditions.constants';

/** Shows the terms of use. */
@Component({
  selector: 'qno-terms-conditions-modal',
  imports: [HeaderComponent, IonContent, LegalTextComponent],
  template: `
    <qno-header showActionRight (qnoActionRight)="onClose()" />
    <ion-content><qno-legal-text [sections]="termsConditionsData" /></ion-content>
  `,
})
export class TermsConditionModalComponent {
  private readonly modals = inject(ModalController);

  protected readonly termsConditionsData = TERMS_CONDITIONS_DATA;

  protected onClose(): void {
    void this.modals.dismiss();
  }
}
