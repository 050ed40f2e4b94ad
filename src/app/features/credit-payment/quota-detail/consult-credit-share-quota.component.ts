import { Component, inject, input } from '@angular/core';
import { ModalController } from '@ionic/angular/modal-controller';
import type { ApiAnswer } from '@bank/api-answer';
import type { CreditQuota, QuotaDetail, QuotaEmailRequest } from '@bank/credit/credit';
import { CreditPaymentService } from '@bank/credit/credit-payment.service';
import { EmailBoxService } from '@operations/receipt/email-box.service';
import { CompanyData } from '@session/company-data';
import { MESSAGE_PAYMENT } from '@shared/texts/message-payment.constants';
import { LoadingService } from '@ui/dialogs/loading.service';
import { EmailBoxComponent } from '@ui/email-box/email-box.component';
import { ConsultCreditData } from '../consult-credit-data';

/** Sends the detail of a quota by e-mail. */
@Component({
  selector: 'qno-consult-credit-share-quota',
  imports: [EmailBoxComponent],
  template: `
    <qno-email-box heading="Envío de detalle de cuota" action="Continuar" (send)="goToShare($event)">
      Ingresa el correo electrónico donde deseas que te llegue el detalle de la cuota.
    </qno-email-box>
  `,
})
export class ConsultCreditShareQuotaComponent {
  readonly quota = input.required<CreditQuota>();
  readonly quotaDetail = input.required<ApiAnswer<QuotaDetail>>();
  private readonly credits = inject(CreditPaymentService);
  private readonly company = inject(CompanyData);
  private readonly data = inject(ConsultCreditData);
  private readonly emailBoxes = inject(EmailBoxService);
  private readonly loading = inject(LoadingService);
  private readonly modals = inject(ModalController);

  protected async goToShare(email: string): Promise<void> {
    await this.modals.dismiss();
    await this.loading.show();
    const request = this.credits.sendQuotaEmail(await this.getSendEmailRequest(email));
    await this.emailBoxes.send(request, email, MESSAGE_PAYMENT.sendQuotaSuccess);
    await this.loading.dismiss();
  }

  private async getSendEmailRequest(email: string): Promise<QuotaEmailRequest> {
    const { quotaNumber, quotaDueDate, quotaCurrency } = this.quotaDetail().data;
    const { selected: companyID } = await this.company.read('selected');
    const { creditDetail: credit } = await this.data.read('creditDetail');
    return {
      companyID,
      creditNumber: credit?.data.creditNumber,
      quotaNumber: String(quotaNumber),
      reliefInsurance: credit?.data.details?.find(({ number }) => number === quotaNumber)?.reliefInsurance,
      cancellationDate: quotaDueDate,
      meanQuota: this.quota().meanQuota,
      creditCurrency: quotaCurrency.symbol,
      creditProduct: credit?.data.creditProduct,
      email,
      subject: 'Detalle de cuota',
    };
  }
}
