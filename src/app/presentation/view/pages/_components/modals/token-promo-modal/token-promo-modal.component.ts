import { Component, inject } from '@angular/core';
import { IonIcon } from '@ionic/angular/ion-icon';
import { ModalController } from '@ionic/angular/modal-controller';
import { CardMessageComponent } from '@shared/components/card-message/card-message.component';
import { COMPANY_INFO } from '@shared/utils/constants/company-info.constants';

/**
 * Invites to the digital token. Open it with the classes `modal` and `token-promo-modal` and without closing on the
 * backdrop.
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
