import { Component, inject } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { IonIcon } from '@ionic/angular/ion-icon';
import { ModalController } from '@ionic/angular/modal-controller';
import { COMPANY_INFO } from '@shared/texts/company-info.constants';
import { HeaderComponent } from '@ui/header/header.component';

/** Explains how to get a token. */
@Component({
  selector: 'qno-token-affiliate-modal',
  imports: [HeaderComponent, IonContent, IonIcon],
  templateUrl: './token-affiliate-modal.component.html',
  styleUrl: './token-affiliate-modal.component.css',
})
export class TokenAffiliateModalComponent {
  private readonly modals = inject(ModalController);
  protected readonly companyInfo = COMPANY_INFO;

  protected onClose(): void {
    void this.modals.dismiss();
  }
}
