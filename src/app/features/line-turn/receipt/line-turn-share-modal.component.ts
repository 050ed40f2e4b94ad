import { Component, inject, input } from '@angular/core';
import { ModalController } from '@ionic/angular/modal-controller';
import type { LineTurnEmailRequest } from '@bank/credit/line-turn';
import { LineTurnService } from '@bank/credit/line-turn.service';
import { EmailBoxService } from '@operations/receipt/email-box.service';
import { MESSAGE } from '@shared/texts/message.constants';
import { AlertService } from '@ui/dialogs/alert.service';
import { EmailBoxComponent } from '@ui/email-box/email-box.component';
import type { SentDraw } from '../draw';

/** Sends the detail of a draw by e-mail, to the user's own address or another one. */
@Component({
  selector: 'qno-line-turn-share-modal',
  imports: [EmailBoxComponent],
  template: `
    <qno-email-box
      heading="Envío de detalle de solicitud"
      action="Confirmar"
      [email]="sent().customer?.email ?? ''"
      (send)="goToShare($event)"
    >
      Confirma o ingresa el correo electrónico donde deseas que te llegue el detalle de la solicitud.
    </qno-email-box>
  `,
})
export class LineTurnShareModalComponent {
  readonly sent = input.required<SentDraw>();
  private readonly lineTurn = inject(LineTurnService);
  private readonly alertService = inject(AlertService);
  private readonly emailBoxes = inject(EmailBoxService);
  private readonly modals = inject(ModalController);

  protected async goToShare(email: string): Promise<void> {
    await this.modals.dismiss();
    const { customer } = this.sent();
    // Without the user's id, the request would be refused.
    if (!customer?.id) return void this.alertService.warn(MESSAGE.unexpectedError);
    const report = this.lineTurn.reportLine(this.request(email, Number(customer.id)));
    await this.emailBoxes.send(report, email, MESSAGE.sendLineTurn);
  }

  private request(email: string, userID: number): LineTurnEmailRequest {
    const { draw, saved } = this.sent();
    return {
      businessId: draw.selectedChargeAccount.identifier.replace('-', ''),
      amount: Number(draw.form.amount),
      creditNumber: draw.creditNumber,
      userID,
      servicePointID: draw.servicePointId,
      numberRequestId: saved.campaignId,
      email,
    };
  }
}
