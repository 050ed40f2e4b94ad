import { Component, computed, inject, signal } from '@angular/core';
import { NavController } from '@ionic/angular/nav-controller';
import { companyAccountTexts } from '@operations/accounts/account-name';
import { ConfirmationComponent } from '@operations/confirmation/confirmation.component';
import { ReceiptOpenerService } from '@operations/receipt/receipt-opener.service';
import { ValidateHelper } from '@shared/helpers/validate.helper';
import { mainRoutesConst } from '@shared/routes/main-routes.constants';
import { sunatPaymentRoutesConst } from '@shared/routes/sunat-payment-routes.constants';
import { DetailRowComponent } from '@ui/detail-row/detail-row.component';
import { AlertService } from '@ui/dialogs/alert.service';
import { pageVisit } from '@ui/page/page-visit';
import { MoneyPipe } from '@ui/pipes/money.pipe';
import { SunatPaymentService } from '../confirm-modal/sunat-payment.service';
import { TaxData, type TaxPayment, taxSymbol } from '../tax-data';
import { TAX_FORM } from '../tax-form.constants';

/** The user checks the tax payment before it is sent. */
@Component({
  selector: 'qno-sunat-payment-confirmation',
  imports: [ConfirmationComponent, DetailRowComponent, MoneyPipe],
  template: `
    @let payment = sunatData();
    <qno-confirmation
      goal="realizar tu pago"
      action="Confirmar"
      [ready]="payment !== undefined && !isBusy()"
      (back)="onBack()"
      (confirm)="onAuthorizationConfirmation()"
    >
      <qno-detail-row label="TIPO DE PAGO" [value]="taxForm" />
      <qno-detail-row label="NÚMERO DE PAGO SUNAT (NPS)" [value]="payment?.nps" />
      <qno-detail-row
        label="MONTO A PAGAR"
        [value]="payment?.sunatValidate?.data?.amount | money: { currency: symbol() }"
      />
      <qno-detail-row label="CUENTA DE CARGO" [value]="account()" />
      <qno-detail-row label="DESCRIPCIÓN" [value]="payment?.dataForm?.description" />
    </qno-confirmation>
  `,
})
export class SunatPaymentConfirmationPage {
  private readonly data = inject(TaxData);
  private readonly sunatPayment = inject(SunatPaymentService);
  private readonly alertService = inject(AlertService);
  private readonly receipt = inject(ReceiptOpenerService);
  private readonly nav = inject(NavController);

  protected readonly sunatData = signal<TaxPayment | undefined>(undefined);
  protected readonly account = computed(() => companyAccountTexts(this.sunatData()?.dataForm.chargeAccount));
  protected readonly symbol = computed(() => taxSymbol(this.sunatData()?.sunatValidate.data));
  /** True from the tap on "Confirmar" until the sheet is closed. */
  protected readonly isBusy = signal(false);
  protected readonly taxForm = TAX_FORM;

  private readonly visit = pageVisit({ enter: () => this.enter(), back: () => undefined });

  private async enter(): Promise<void> {
    const { payment, sent } = await this.data.read('payment', 'sent');
    // There is no payment, or it was already sent and must not be sent again.
    if (!payment || sent) return this.onBack();
    const description = ValidateHelper.toString(payment.dataForm.description, '-');
    this.sunatData.set({ ...payment, dataForm: { ...payment.dataForm, description } });
  }

  protected async onBack(): Promise<void> {
    await this.nav.navigateBack(sunatPaymentRoutesConst.data.fullPath);
  }

  protected async onAuthorizationConfirmation(): Promise<void> {
    const payment = this.sunatData();
    if (!payment || this.isBusy()) return;
    this.isBusy.set(true);
    const { data } = await this.sunatPayment.presentModal(payment);
    this.isBusy.set(false);
    if (data?.success) await this.receipt.open(mainRoutesConst.operation.sunatPaymentConstancy.fullPath);
    else if (data?.error && this.visit.isShown) await this.alertService.warn(data.error);
  }
}
