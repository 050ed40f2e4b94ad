/*
 * Shows the receipt after a service payment and leads on to its details, its picture or a new
 * payment. A `Receipt` object drives the page: it gets callbacks to read the saved payment and to
 * ask for its tracking, and its `saved` signal feeds the computed texts. Those texts therefore
 * have to cope with a payment that isn't there yet. The detail sheet takes part of its data from
 * storage, so the tracker is stored before the sheet opens.
 */
import { Component, computed, inject } from '@angular/core';
import { NavController } from '@ionic/angular/nav-controller';
import type { SavedOperation } from '@bank/operation';
import { ShareImgRequest } from '@bank/payment/payment-request';
import { PaymentService } from '@bank/payment/payment.service';
import { HistoryDetailRequest } from '@bank/transfer/transfer-detail-request';
import { TransferService } from '@bank/transfer/transfer.service';
import { accountTexts } from '@operations/accounts/account-name';
import { receiptTime } from '@operations/receipt/operation-track.component';
import { PAYMENT_LOOKS } from '@operations/receipt/payment-looks.constants';
import { Receipt } from '@operations/receipt/receipt';
import { ReceiptFieldComponent } from '@operations/receipt/receipt-field.component';
import { ReceiptComponent } from '@operations/receipt/receipt.component';
import { mainRoutesConst } from '@shared/routes/main-routes.constants';
import { payServiceRoutesConst } from '@shared/routes/pay-service-routes.constants';
import { CardMessageComponent } from '@ui/card-message/card-message.component';
import { FullSheetService } from '@ui/dialogs/full-sheet.service';
import { MoneyPipe } from '@ui/pipes/money.pipe';
import { BillData, type BillPayment } from '../bill-data';
import { amountsOf, hasBills, totalsOf } from '../debt';
import { PayServiceConstancyDetailComponent } from './pay-service-constancy-detail.component';

/**
 * Joins the saved operation with the payment it was made from, so that the callbacks of `receipt`
 * get the request number and the account together.
 */
interface SentPayment extends SavedOperation {
  readonly payment: BillPayment;
  /** Saving the payment under a name has failed. */
  readonly hasLostName: boolean;
}

/** Receipt of a service payment. */
@Component({
  selector: 'qno-pay-service-constancy',
  imports: [CardMessageComponent, ReceiptComponent, ReceiptFieldComponent],
  templateUrl: './pay-service-constancy.page.html',
})
export class PayServiceConstancyPage {
  private readonly data = inject(BillData);
  private readonly paymentService = inject(PaymentService);
  private readonly transferService = inject(TransferService);
  private readonly sheets = inject(FullSheetService);
  private readonly money = inject(MoneyPipe);
  private readonly nav = inject(NavController);

  protected readonly looks = PAYMENT_LOOKS;
  protected readonly receipt = new Receipt<SentPayment>({
    code: mainRoutesConst.operation.payConstancy.data.code,
    read: () => this.readPayment(),
    // The request number is a text in the saved operation, while this request takes it as a
    // number. The account that was charged completes the key.
    track: ({ requestNumber, payment }) =>
      this.transferService.trackerDetail(
        HistoryDetailRequest.createFormObject(parseInt(requestNumber, 10), payment.account.id),
      ),
    backHome: true,
    start: payServiceRoutesConst.payServiceTypes.fullPath,
  });
  private readonly payment = computed(() => this.receipt.saved()?.payment);
  /**
   * The totals come from the stored debts, whereas `quotes` counts the payment lines. Without a
   * saved payment the list is empty and no amount is shown.
   */
  protected readonly amounts = computed(() =>
    amountsOf(totalsOf(this.payment()?.payments ?? [])).map(({ amount, symbol }) =>
      this.money.transform(amount, { currency: symbol }),
    ),
  );
  protected readonly account = computed(() => accountTexts(this.payment()?.account));
  protected readonly service = computed(() => [
    this.payment()?.debtorCode,
    this.payment()?.company?.companyServiceName,
  ]);
  /**
   * Empty until the payment is read. A payment without data whose debts pass `hasBills` shows 'Sin
   * cuotas'; otherwise the number of payment lines is shown, for example 3 for three lines.
   */
  protected readonly quotes = computed(() => {
    const payment = this.payment();
    if (!payment) return '';
    return payment.isPaymentWithoutData && hasBills(payment.payments) ? 'Sin cuotas' : payment.paymentsToPay.length;
  });
  protected readonly time = computed(() => receiptTime(this.receipt.saved()?.operationDateTime));

  private async readPayment(): Promise<SentPayment | undefined> {
    const payment = await this.data.payment();
    const { sent, hasLostName = false } = await this.data.read('sent', 'hasLostName');
    // Both parts are needed: if the payment or the sent operation is missing, the result is
    // undefined. The payment and the flag come after the spread, so they win over fields of the
    // same name in `sent`.
    return payment && sent && { ...sent, payment, hasLostName };
  }

  protected async goDetailConstancy(): Promise<void> {
    await this.receipt.openDetail(
      ({ requestNumber, payment }) =>
        this.paymentService.historyDetail({ requestNumber, productChargeId: payment.account.id }),
      async ({ requestNumber, payment }, dataDetail, trackerDetailData) => {
        // The sheet reads the tracker from storage in its `ngOnInit`, so the write must be
        // finished before it opens. If `keep` answers false, the sheet stays closed.
        if (!(await this.data.keep({ trackerDetailData }))) return;
        // `history` is left out and so stays false, which lets the sheet use the stored flag for
        // payments without data.
        const props = { requestNumber, productChargeId: payment.account.id, dataDetail };
        await this.sheets.open(PayServiceConstancyDetailComponent, 'Detalle de pago', props);
      },
    );
  }

  protected async shareImageConstancy(): Promise<void> {
    await this.receipt.share(({ requestNumber: number, payment }) => {
      // The text is renamed to `number` above, which frees the name for the parsed value. That
      // value serves both as a field of the request and as the name of the shared picture.
      const requestNumber = parseInt(number, 10);
      const request = ShareImgRequest.createFormObject({ requestNumber, productChargeId: payment.account.id });
      return { request: this.paymentService.shareImageTransfer(request), name: requestNumber };
    });
  }

  protected async onNewTransfer(): Promise<void> {
    await this.data.forgetPayment();
    // The origin is written after the old payment is forgotten, so the clearing can't remove it.
    // Both steps are awaited, so the company page opens on settled data.
    await this.data.keep({ origin: 'Organic' });
    await this.nav.navigateForward(payServiceRoutesConst.payServiceCompany.fullPath);
  }
}
