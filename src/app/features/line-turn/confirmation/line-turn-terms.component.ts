import { Component, inject } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { ModalController } from '@ionic/angular/modal-controller';
import { LegalTextComponent } from '@features/legal/legal-text.component';
import { HeaderComponent } from '@ui/header/header.component';
import { LINE_TURN_TERMS_CONDITIONS_DATA } from './line-turn-terms.constants';

/** Shows the terms of a draw on the credit line. */
@Component({
  selector: 'qno-line-turn-terms',
  imports: [HeaderComponent, IonContent, LegalTextComponent],
  template: `
    <qno-header showActionRight (qnoActionRight)="onClose()" />
    <ion-content><qno-legal-text [sections]="terms" /></ion-content>
  `,
})
export class LineTurnTermsComponent {
  private readonly modals = inject(ModalController);

  protected readonly terms = LINE_TURN_TERMS_CONDITIONS_DATA;

  protected onClose(): void {
    void this.modals.dismiss();
  }
}
