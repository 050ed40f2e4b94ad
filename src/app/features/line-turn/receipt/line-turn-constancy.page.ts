import { Component, computed, inject } from '@angular/core';
import { NavController } from '@ionic/angular/nav-controller';
import type { CustomerProfile } from '@bank/customer/customer-profile';
import { EmailBoxService } from '@operations/receipt/email-box.service';
import { Receipt } from '@operations/receipt/receipt';
import { ReceiptFieldComponent } from '@operations/receipt/receipt-field.component';
import { ReceiptComponent, type ReceiptLooks } from '@operations/receipt/receipt.component';
import { EncryptionService } from '@phone/storage/encryption.service';
import { CUSTOMER } from '@phone/storage/storage-keys.constants';
import { mainRoutesConst } from '@shared/routes/main-routes.constants';
import { CardMessageComponent } from '@ui/card-message/card-message.component';
import { FullSheetService } from '@ui/dialogs/full-sheet.service';
import { FormatDatePipe } from '@ui/pipes/format-date.pipe';
import { MoneyPipe } from '@ui/pipes/money.pipe';
import { drawAccountTexts, type SentDraw } from '../draw';
import { DrawData } from '../draw-data';
import { LineTurnConstancyDetailComponent } from './line-turn-constancy-detail.component';
import { LineTurnShareModalComponent } from './line-turn-share-modal.component';
import { maskedEmail } from './masked-email';

/** Receipt of a draw. The user gets the bank's decision by e-mail. */
@Component({
  selector: 'qno-line-turn-constancy',
  imports: [CardMessageComponent, FormatDatePipe, MoneyPipe, ReceiptComponent, ReceiptFieldComponent],
  templateUrl: './line-turn-constancy.page.html',
})
export class LineTurnConstancyPage {
  private readonly data = inject(DrawData);
  private readonly encryption = inject(EncryptionService);
  private readonly sheets = inject(FullSheetService);
  private readonly emailBoxes = inject(EmailBoxService);
  private readonly nav = inject(NavController);

  protected readonly looks: ReceiptLooks = {
    untracked: {
      icon: 'process',
      title: 'Tu solicitud ha sido enviada',
      note: 'Te informaremos sobre el estado de tu solicitud a través de un correo electrónico',
    },
  };
  protected readonly receipt = new Receipt({
    code: mainRoutesConst.operation.lineTurnConstancy.data.code,
    read: () => this.readSent(),
    start: mainRoutesConst.home.fullPath,
    backHome: true,
  });
  protected readonly account = computed(() => {
    const sent = this.receipt.saved();
    return sent && drawAccountTexts(sent.draw);
  });
  protected readonly email = computed(() => maskedEmail(this.receipt.saved()?.customer?.email));

  private async readSent(): Promise<SentDraw | undefined> {
    const customer = await this.encryption.decryptData<CustomerProfile>(CUSTOMER);
    const { draw, saveResponse } = await this.data.read('draw', 'saveResponse');
    return draw && saveResponse && { draw, customer, saved: saveResponse.data };
  }

  protected async goDetailConstancy(): Promise<void> {
    await this.sheets.open(LineTurnConstancyDetailComponent, 'Detalle de pago', { sent: this.receipt.saved() });
  }

  protected async goShareConstancy(): Promise<void> {
    const sent = this.receipt.saved();
    if (sent) await this.emailBoxes.open(LineTurnShareModalComponent, 'Envío de detalle de solicitud', { sent });
  }

  protected async onNewTransfer(): Promise<void> {
    await this.nav.navigateRoot(mainRoutesConst.home.fullPath);
  }
}
