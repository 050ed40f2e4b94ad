import { Component, inject } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { ModalController } from '@ionic/angular/modal-controller';
import { COMPANY_INFO } from '@shared/texts/company-info.constants';
import { CardMessageComponent } from '@ui/card-message/card-message.component';
import { HeaderComponent } from '@ui/header/header.component';

/** Explains where to find a token code. The form below keeps its values. */
@Component({
  selector: 'qno-token-information-modal',
  imports: [CardMessageComponent, HeaderComponent, IonContent],
  templateUrl: './token-information-modal.component.html',
  styleUrl: './token-information-modal.component.css',
})
export class TokenInformationModalComponent {
  private readonly modals = inject(ModalController);

  protected readonly companyInfo = COMPANY_INFO;

  protected onClose(): void {
    void this.modals.dismiss();
  }
}
