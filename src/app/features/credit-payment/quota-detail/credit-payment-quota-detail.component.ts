import { Component, inject, input } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { ModalController } from '@ionic/angular/modal-controller';
import type { ApiAnswer } from '@bank/api-answer';
import type { CreditQuota, QuotaDetail } from '@bank/credit/credit';
import { HeaderComponent } from '@ui/header/header.component';

/** Everything about one instalment of a credit. */
@Component({
  selector: 'qno-credit-payment-quota-detail',
  imports: [HeaderComponent, IonContent],
  template: `
    <qno-header showActionRight (qnoActionRight)="onClose()" />
    <ion-content class="ion-padding"><h1>Detalle de la cuota</h1></ion-content>
  `,
})
export class CreditPaymentQuotaDetailComponent {
  readonly quota = input.required<CreditQuota>();
  readonly quotaDetail = input.required<ApiAnswer<QuotaDetail>>();
  private readonly modals = inject(ModalController);

  protected onClose(): void {
    void this.modals.dismiss();
  }
}
