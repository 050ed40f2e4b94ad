import { Component, inject } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { ModalController } from '@ionic/angular/modal-controller';
import { COMPANY_INFO } from '@shared/texts/company-info.constants';
import { HeaderComponent } from '@ui/header/header.component';

/** Explains how to change the user's personal and contact data. */
@Component({
  selector: 'qno-update-data-modal',
  imports: [HeaderComponent, IonContent],
  templateUrl: './update-data-modal.component.html',
  styleUrl: './data-help.css',
})
export class UpdateDataModalComponent {
  private readonly modals = inject(ModalController);
  protected readonly companyInfo = COMPANY_INFO;

  protected onClose(): void {
    void this.modals.dismiss();
  }
}
