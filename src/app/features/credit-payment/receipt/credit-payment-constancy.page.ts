import { Component, computed, inject } from '@angular/core';
import { NavController } from '@ionic/angular/nav-controller';
import { CreditPaymentService } from '@bank/credit/credit-payment.service';
import { accountLines } from '@operations/accounts/account-lines';
import { receiptTime } from '@operations/receipt/operation-track.component';
import { Receipt } from '@operations/receipt/receipt';
import { ReceiptFieldComponent } from '@operations/receipt/receipt-field.component';
import { ReceiptComponent, type ReceiptLooks } from '@operations/receipt/receipt.component';
import { creditPaymentRoutesConst } from '@shared/routes/credit-payment-routes.constants';
import { mainRoutesConst } from '@shared/routes/main-routes.constants';
import { CardMessageComponent } from '@ui/card-message/card-message.component';
import { FullSheetService } from '@ui/dialogs/full-sheet.service';
import { MoneyPipe } from '@ui/pipes/money.pipe';
import { OrDashPipe } from '@ui/pipes/or-dash.pipe';
import { ConsultCreditData } from '../consult-credit-data';
import { CreditPaymentData } from '../credit-payment-data';
import { CreditPaymentDetailComponent } from '../payment-detail/credit-payment-detail.component';

/** Receipt of a credit payment, which is being processed. */
@Component({
  selector: 'qno-credit-payment-constancy',
  imports: [CardMessageComponent, ReceiptComponent, ReceiptFieldComponent, OrDashPipe],
  templateUrl: './credit-payment-constancy.page.html',
})
export class CreditPaymentConstancyPage {
  private readonly credits = inject(CreditPaymentService);
  private readonly data = inject(CreditPaymentData);
  private readonly consulted = inject(ConsultCreditData);
  private readonly sheets = inject(FullSheetService);
  private readonly money = inject(MoneyPipe);
  private readonly nav = inject(NavController);

  protected readonly looks: ReceiptLooks = {
    untracked: { icon: 'process', title: 'Tu pago se está procesando' },
  };
  protected readonly receipt = new Receipt({
    code: mainRoutesConst.operation.creditPaymentConstancy.data.code,
    read: () => this.initData(),
    start: creditPaymentRoutesConst.creditPaymentHome.fullPath,
    backHome: true,
  });
  protected readonly amounts = computed(() => {
    const { request, payment } = this.receipt.saved() ?? {};
    const currency = payment?.creditDetail?.data.creditCurrency.symbol;
    return request ? [this.money.transform(request.transaction.amount, { currency })] : [];
  });
  protected readonly account = computed(() => accountLines(this.receipt.saved()?.payment.chargeAccount));

  private async initData() {
    const { saveRequest: request, saveResponse } = await this.data.read('saveRequest', 'saveResponse');
    if (!request || !saveResponse?.data) return undefined;
    const { operationNumber, operationDateTime } = saveResponse.data;
    return {
      request,
      operationNumber,
      operationDateTime: receiptTime(operationDateTime),
      payment: await this.data.chosen(),
    };
  }

  protected async onConstancyDetail(): Promise<void> {
    const sent = this.receipt.saved();
    if (!sent) return;
    const { payment: payload, operationNumber, operationDateTime } = sent;
    const props = { constancy: true, payload, operationNumber, operationDateTime };
    await this.sheets.open(CreditPaymentDetailComponent, 'Detalle de pago', props);
  }

  protected async shareImageConstancy(): Promise<void> {
    await this.receipt.share(({ request, operationNumber }) => ({
      request: this.credits.shareImageCredit({
        companyID: request.chargeCompany.idCompany,
        accountID: request.chargeProduct.idProduct,
        requestCode: operationNumber,
      }),
      name: operationNumber,
    }));
  }

  /** Deletes the payment, but not the list of credits. The next payment loads that again. */
  protected async onNewCreditPayment(): Promise<void> {
    await this.data.forgetPayment();
    await this.consulted.forget('creditConsult');
    await this.nav.navigateForward(creditPaymentRoutesConst.creditPaymentHome.fullPath);
  }
}
