import { Component, computed, inject, signal } from '@angular/core';
import { NavController } from '@ionic/angular/nav-controller';
import type { CustomerProfile } from '@bank/customer/customer-profile';
import type { FrequentPaymentRequest } from '@bank/payment/payable-service';
import { PaymentService } from '@bank/payment/payment.service';
import { companyAccountTexts } from '@operations/accounts/account-name';
import { ConfirmationComponent } from '@operations/confirmation/confirmation.component';
import { FrequentName, FrequentNameComponent } from '@operations/frequents/frequent-name.component';
import { ReceiptOpenerService } from '@operations/receipt/receipt-opener.service';
import { CollectorPluginService } from '@phone/collector/collector-plugin.service';
import { EncryptionService } from '@phone/storage/encryption.service';
import { CUSTOMER } from '@phone/storage/storage-keys.constants';
import { mainRoutesConst } from '@shared/routes/main-routes.constants';
import { payServiceRoutesConst } from '@shared/routes/pay-service-routes.constants';
import { DetailRowComponent } from '@ui/detail-row/detail-row.component';
import { MESSAGE_PAYMENT } from '@shared/texts/message-payment.constants';
import { AlertService } from '@ui/dialogs/alert.service';
import { FullSheetService } from '@ui/dialogs/full-sheet.service';
import { LoadingService } from '@ui/dialogs/loading.service';
import { pageVisit } from '@ui/page/page-visit';
import { MoneyPipe } from '@ui/pipes/money.pipe';
import { BillData, type BillPayment } from '../bill-data';
import { PayConfirmModalService } from '../confirm-modal/pay-confirm-modal.service';
import { amountsOf, hasBills, totalsOf } from '../debt';
import { PayServicePaymentDetailComponent } from '../payment-detail/pay-service-payment-detail.component';
import { PaymentReportService } from './payment-report.service';

/** Somebody else has paid one of the bills, or all of them. */
const ALREADY_PAID = 'PaymentBill.0742';

/** The user checks the payment, and can save it as a frequent one. */
@Component({
  selector: 'qno-pay-service-confirmation',
  imports: [ConfirmationComponent, DetailRowComponent, FrequentNameComponent],
  providers: [PayConfirmModalService],
  templateUrl: './pay-service-confirmation.page.html',
})
export class PayServiceConfirmationPage {
  private readonly data = inject(BillData);
  private readonly paymentService = inject(PaymentService);
  private readonly payConfirm = inject(PayConfirmModalService);
  private readonly report = inject(PaymentReportService);
  private readonly encryption = inject(EncryptionService);
  private readonly collector = inject(CollectorPluginService);
  private readonly alertService = inject(AlertService);
  private readonly loading = inject(LoadingService);
  private readonly sheets = inject(FullSheetService);
  private readonly receipt = inject(ReceiptOpenerService);
  private readonly money = inject(MoneyPipe);
  private readonly nav = inject(NavController);

  protected readonly payment = signal<BillPayment | undefined>(undefined);
  private readonly frequents = signal<readonly Partial<FrequentPaymentRequest>[]>([]);
  private readonly amounts = computed(() => amountsOf(totalsOf(this.payment()?.payments ?? [])));
  protected readonly shownAmounts = computed(() =>
    this.amounts().map(({ amount, symbol }) => this.money.transform(amount, { currency: symbol })),
  );
  protected readonly account = computed(() => companyAccountTexts(this.payment()?.account));
  protected readonly showsQuotes = computed(() => {
    const payment = this.payment();
    return payment && (!payment.isPaymentWithoutData || !hasBills(payment.payments));
  });
  protected readonly canSaveFrequent = computed(() => {
    const { frequent, service, debtorCode } = this.payment() ?? {};
    const keyOf = (serviceCode = '', code = '') => `${serviceCode} ${code}`.toUpperCase();
    const key = keyOf(service?.serviceCode, debtorCode);
    return !frequent && !this.frequents().some((kept) => keyOf(kept.serviceCode, kept.debtorCode) === key);
  });

  protected readonly frequentName = new FrequentName();
  /** True from the tap on "Confirmar" until the sheet is closed. */
  private readonly isBusy = signal(false);
  protected readonly isReady = computed(
    () => this.payment() !== undefined && !this.isBusy() && this.frequentName.isReady(),
  );

  private readonly visit = pageVisit({
    enter: () => this.enter(),
    leave: () => this.loading.dismiss(),
    back: () => undefined,
  });

  private async enter(): Promise<void> {
    const payment = await this.data.payment();
    const { sent, frequents = [] } = await this.data.read('sent', 'frequents');
    // There is no payment, or it was already sent and must not be sent again.
    if (!payment || sent) {
      await this.nav.navigateBack(payServiceRoutesConst.payServiceTypes.fullPath);
      return;
    }
    this.frequentName.reset();
    this.frequents.set(frequents);
    this.payment.set(payment);
  }

  protected async onBack(): Promise<void> {
    await this.nav.navigateBack(payServiceRoutesConst.payServiceQuotes.fullPath);
  }

  protected async goDetailConfirmation(): Promise<void> {
    await this.sheets.open(PayServicePaymentDetailComponent, 'Detalle de pago', { payment: this.payment() });
  }

  protected async onSendConfirmation(): Promise<void> {
    const payment = this.payment();
    if (!payment || this.isBusy()) return;
    this.isBusy.set(true);
    const { data } = await this.payConfirm.presentModal(await this.requestOf(payment), this.amounts());
    this.isBusy.set(false);
    if (data?.success) await this.saveFrequent(payment);
    else if (data?.error) {
      this.report.failed(data.error);
      const isPaid = data.error.code === ALREADY_PAID;
      await this.alertService.warn(isPaid ? MESSAGE_PAYMENT.billAlreadyPaid : data.error);
      if (isPaid) await this.onBack();
    }
  }

  /** The sheet adds the password and the code. */
  private async requestOf({ account, paymentsToPay, description }: BillPayment) {
    const customer = await this.encryption.decryptData<CustomerProfile>(CUSTOMER);
    return {
      chargeProduct: { idProduct: account.id },
      destination: { paymentList: paymentsToPay },
      details: { requestName: description, servicePointName: customer?.servicePointName },
      transaction: { executionType: 'AUTOMATIC' },
    };
  }

  /** Saves the payment under a name. A failure doesn't matter for the payment, which is already made. */
  private async saveFrequent(payment: BillPayment): Promise<void> {
    if (!this.frequentName.value) {
      await this.data.keep({ hasLostName: false });
      return this.goToConstancy(payment);
    }
    const { company, service, debtorCode } = payment;
    const frequent = {
      companyServiceCode: company.companyServiceCode,
      debtorCode,
      frequentPaymentName: this.frequentName.value,
      sectorCode: service.sectorCode,
      serviceCode: service.serviceCode,
    };
    await this.loading.show();
    try {
      if (!(await this.visit.ask(this.paymentService.saveFrequent(frequent)))) return;
      await this.data.keep({ frequents: [...this.frequents(), frequent], hasLostName: false });
    } catch {
      await this.data.keep({ hasLostName: true });
    }
    await this.loading.dismiss();
    await this.goToConstancy(payment);
  }

  private async goToConstancy(payment: BillPayment): Promise<void> {
    void this.report.sent(payment);
    this.collector.sendContext('ZOVA_PAYMENT_BILL');
    await this.receipt.open(mainRoutesConst.operation.payConstancy.fullPath);
  }
}
