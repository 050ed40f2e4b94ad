import { Component, computed, inject } from '@angular/core';
import { NavController } from '@ionic/angular/nav-controller';
import type { SavedOperation } from '@bank/operation';
import { DetailSunatRequest, ShareSunatRequest } from '@bank/sunat/sunat-request';
import { SunatService } from '@bank/sunat/sunat.service';
import { companyAccountTexts } from '@operations/accounts/account-name';
import { receiptTime } from '@operations/receipt/operation-track.component';
import { PAYMENT_LOOKS } from '@operations/receipt/payment-looks.constants';
import { Receipt } from '@operations/receipt/receipt';
import { ReceiptFieldComponent } from '@operations/receipt/receipt-field.component';
import { ReceiptComponent, type ReceiptLooks } from '@operations/receipt/receipt.component';
import { mainRoutesConst } from '@shared/routes/main-routes.constants';
import { sunatPaymentRoutesConst } from '@shared/routes/sunat-payment-routes.constants';
import { FullSheetService } from '@ui/dialogs/full-sheet.service';
import { MoneyPipe } from '@ui/pipes/money.pipe';
import { TaxData, type TaxPayment, taxSymbol } from '../tax-data';
import { TAX_FORM } from '../tax-form.constants';
import { SunatPaymentConstancyDetailComponent } from './sunat-payment-constancy-detail.component';

interface SentTaxPayment extends SavedOperation {
  readonly payment: TaxPayment;
}

const requestOf = ({ requestNumber, payment }: SentTaxPayment): DetailSunatRequest =>
  DetailSunatRequest.createObjectDefault(payment.dataForm.economicGroup, parseInt(requestNumber, 10));

/** Receipt of a tax payment. */
@Component({
  selector: 'qno-sunat-payment-constancy',
  imports: [ReceiptComponent, ReceiptFieldComponent],
  template: `
    @let saved = receipt.saved();
    <qno-receipt
      [receipt]="receipt"
      [looks]="looks"
      [amounts]="amounts()"
      heading="Detalle de pago"
      next="Nuevo pago"
      (more)="goDetailConstancy()"
      (shared)="shareImageConstancy()"
      (begin)="onNewTransfer()"
    >
      <qno-receipt-field label="Número de solicitud:">{{ saved?.requestNumber }}</qno-receipt-field>
      <qno-receipt-field label="Cuenta de cargo:" lines="3" [texts]="account()" />
      <qno-receipt-field label="Tipo de pago:">{{ taxForm }}</qno-receipt-field>
      <qno-receipt-field label="Número de pago SUNAT (NPS):">{{ saved?.payment?.nps }}</qno-receipt-field>
      <qno-receipt-field label="Fecha y hora de operación:">{{ time() }}</qno-receipt-field>
    </qno-receipt>
  `,
})
export class SunatPaymentConstancyPage {
  private readonly data = inject(TaxData);
  private readonly sunatService = inject(SunatService);
  private readonly sheets = inject(FullSheetService);
  private readonly money = inject(MoneyPipe);
  private readonly nav = inject(NavController);

  protected readonly taxForm = TAX_FORM;
  protected readonly looks = PAYMENT_LOOKS;
  protected readonly receipt = new Receipt<SentTaxPayment>({
    code: mainRoutesConst.operation.sunatPaymentConstancy.data.code,
    read: () => this.readPayment(),
    track: (saved) => this.sunatService.tracker(requestOf(saved)),
    start: sunatPaymentRoutesConst.data.fullPath,
  });
  /** For a state without a heading, the amount is missing too. */
  protected readonly amounts = computed(() => {
    const { saved, stage, state } = this.receipt;
    const look = this.looks[stage() === 'tracked' ? (state() as keyof ReceiptLooks) : 'untracked'];
    const paid = saved()?.payment.sunatValidate.data;
    return look && paid ? [this.money.transform(paid.amount, { currency: taxSymbol(paid) })] : [];
  });
  protected readonly account = computed(() =>
    companyAccountTexts(this.receipt.saved()?.payment.dataForm.chargeAccount),
  );
  protected readonly time = computed(() => receiptTime(this.receipt.saved()?.operationDateTime));

  private async readPayment(): Promise<SentTaxPayment | undefined> {
    const { payment, sent } = await this.data.read('payment', 'sent');
    return payment && sent && { ...sent, payment };
  }

  protected async goDetailConstancy(): Promise<void> {
    await this.receipt.openDetail(
      (saved) => this.sunatService.detail(requestOf(saved)),
      async (_saved, dataDetail, trackerDetailData) => {
        if (!(await this.data.keep({ trackerDetailData }))) return;
        await this.sheets.open(SunatPaymentConstancyDetailComponent, 'Detalle de pago', { dataDetail });
      },
    );
  }

  protected async shareImageConstancy(): Promise<void> {
    await this.receipt.share(({ requestNumber, payment }) => {
      const name = parseInt(requestNumber, 10);
      const request = ShareSunatRequest.createObjectDefault(name, payment.dataForm.chargeAccount.id);
      return { request: this.sunatService.share(request), name };
    });
  }

  protected async onNewTransfer(): Promise<void> {
    await this.data.forgetPayment();
    await this.nav.navigateForward(sunatPaymentRoutesConst.data.fullPath);
  }
}
