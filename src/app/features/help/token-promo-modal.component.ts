import { Component, inject } from '@angular/core';
import { IonIcon } from '@ionic/angular/ion-icon';
import { ModalController } from '@ionic/angular/modal-controller';
import { COMPANY_INFO } from '@shared/texts/company-info.constants';
import { CardMessageComponent } from '@ui/card-message/card-message.component';

/**
 * Invites the user to get the digital token. Open it with the classes `modal` and `token-promo-modal`, and with
 * `backdropDismiss` false.
 */
@Component({
  selector: 'qno-token-promo-modal',
  imports: [CardMessageComponent, IonIcon],
  templateUrl: './token-promo-modal.component.html',
  styleUrl: './token-promo-modal.component.css',
})
export class TokenPromoModalComponent {
  private readonly modals = inject(ModalController);
  protected readonly companyInfo = COMPANY_INFO;

  protected onClose(): void {
    void this.modals.dismiss();
  }
}
