import { booleanAttribute, Component, computed, inject, input, type OnInit, signal } from '@angular/core';
import type { OperationTracker } from '@bank/operation';
import type { SunatPaymentDetail } from '@bank/sunat/sunat-payment';
import { ShareSunatRequest } from '@bank/sunat/sunat-request';
import { SunatService } from '@bank/sunat/sunat.service';
import { OperationTrackComponent } from '@operations/receipt/operation-track.component';
import { PendingNoticeComponent } from '@operations/receipt/pending-notice.component';
import { ReceiptPictureService } from '@operations/receipt/receipt-picture.service';
import { joinTexts } from '@shared/helpers/join-texts';
import { ValidateHelper } from '@shared/helpers/validate.helper';
import { DetailRowComponent } from '@ui/detail-row/detail-row.component';
import { DetailSectionComponent } from '@ui/detail-row/detail-section.component';
import { FullSheetComponent } from '@ui/dialogs/full-sheet.component';
import { MoneyPipe } from '@ui/pipes/money.pipe';
import { TaxData } from '../tax-data';
import { TAX_FORM } from '../tax-form.constants';

/** All details of a sent tax payment. The caller has stored its state. */
@Component({
  selector: 'qno-sunat-payment-constancy-detail',
  imports: [
    DetailRowComponent,
    DetailSectionComponent,
    FullSheetComponent,
    MoneyPipe,
    OperationTrackComponent,
    PendingNoticeComponent,
  ],
  template: `
    @let payment = dataDetail();
    <qno-full-sheet heading="Detalle de pago" [shareable]="history()" (shared)="shareImageConstancy()">
      @if (tracker() !== undefined) {
        <qno-pending-notice [tracker]="tracker()" />
        <qno-detail-section heading="Información del pago">
          <qno-detail-row label="TIPO DE PAGO" [value]="taxForm" />
          <qno-detail-row label="NÚMERO DE PAGO SUNAT (NPS)" [value]="payment.codeDebtor" />
          <qno-detail-row label="NÚMERO DE ORDEN" [value]="orDash(payment.orderNumber)" />
          <qno-detail-row label="CUENTA DE CARGO" [value]="account()" />
          <qno-detail-row
            label="TOTAL A PAGAR"
            [value]="payment.transactionAmount.amount | money: { currency: payment.transactionAmount.currency.symbol }"
          />
        </qno-detail-section>
        <qno-detail-section heading="Información de envío">
          <qno-operation-track [tracker]="tracker()" [requestNumber]="orDash(payment.requestNumber)" />
          <qno-detail-row label="DESCRIPCIÓN" [value]="orDash(payment.description)" />
        </qno-detail-section>
      }
    </qno-full-sheet>
  `,
})
export class SunatPaymentConstancyDetailComponent implements OnInit {
  private readonly data = inject(TaxData);
  private readonly sunatService = inject(SunatService);
  private readonly pictures = inject(ReceiptPictureService);

  readonly dataDetail = input.required<SunatPaymentDetail>();
  /** Whether the history has opened the sheet. It then has a button to share the receipt. */
  readonly history = input(false, { transform: booleanAttribute });

  /** Null when the bank doesn't know it, undefined until it is read. */
  protected readonly tracker = signal<OperationTracker | null | undefined>(undefined);
  protected readonly taxForm = TAX_FORM;
  protected readonly orDash = (text: unknown) => ValidateHelper.toString(text, '-');
  protected readonly account = computed(() => {
    const { companyName, chargeAccount } = this.dataDetail();
    const { typeAccount, currencyName, accountNumber } = chargeAccount;
    return [companyName, joinTexts('Cuenta', typeAccount, currencyName), accountNumber];
  });

  async ngOnInit(): Promise<void> {
    this.tracker.set((await this.data.read('trackerDetailData')).trackerDetailData ?? null);
  }

  protected async shareImageConstancy(): Promise<void> {
    const { requestNumber, chargeAccount } = this.dataDetail();
    const { productChargeId } = chargeAccount;
    const request =
      requestNumber && productChargeId
        ? ShareSunatRequest.createObjectDefault(parseInt(requestNumber, 10), productChargeId)
        : undefined;
    await this.pictures.share(request && this.sunatService.share(request), requestNumber);
  }
}
