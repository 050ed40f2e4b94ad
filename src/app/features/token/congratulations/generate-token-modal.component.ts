import { Component, inject } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { ModalController } from '@ionic/angular/modal-controller';
import { AnalitycUsecase } from '@analytics/analityc.usecase';
import { HeaderComponent } from '@ui/header/header.component';
import { TokenGenerationBlockComponent } from '../token-generation-block/token-generation-block.component';

/** Shows the codes of the new digital token. */
@Component({
  selector: 'qno-generate-token-modal',
  imports: [HeaderComponent, IonContent, TokenGenerationBlockComponent],
  template: `
    <qno-header showActionRight (qnoActionRight)="onClose()" />
    <ion-content><qno-token-generation-block /></ion-content>
  `,
  styleUrl: '../token-generation/token-generation.css',
})
export class GenerateTokenModalComponent {
  private readonly modals = inject(ModalController);

  constructor() {
    inject(AnalitycUsecase).generateTokenModalView();
  }

  protected onClose(): void {
    void this.modals.dismiss();
  }
}
