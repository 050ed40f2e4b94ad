import { Component, inject } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { ModalController } from '@ionic/angular/modal-controller';
import { CardMessageComponent } from '@shared/components/card-message/card-message.component';
import { HeaderComponent } from '@shared/components/header/header.component';
import { COMPANY_INFO } from '@shared/utils/constants/company-info.constants';

/** Help for users who must type a token code. The form beneath keeps what was typed. */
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
