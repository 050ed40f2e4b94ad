/*
 * Each visit starts in initData, which empties the lists, has DebtsService ask the bank and splits
 * the answer into payable and expired debts. The payments signal is the shared state: rows and the
 * selection sheet hand back new Debt objects, and the selection, the totals, the heading and
 * canContinue are computed from it. submitForm has the bank check the totals, stores the choice
 * and opens the confirmation, while going back erases the choice. Several steps test visit.isShown
 * after a wait, because the user may have left the page in the meantime.
 */
import { Component, computed, inject, signal } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { ReactiveFormsModule } from '@angular/forms';
import { Router } from '@angular/router';
import { IonContent } from '@ionic/angular/ion-content';
import { NavController } from '@ionic/angular/nav-controller';
import { AnalitycUsecase } from '@analytics/analityc.usecase';
import type { ApiFailure } from '@bank/api-answer';
import type { Account } from '@bank/product/product';
import { TransferService } from '@bank/transfer/transfer.service';
import { createDescription, DescriptionFieldComponent } from '@operations/description/description-field.component';
import { readFailedSave } from '@operations/confirm-sheet/save-outcome';
import { CollectorPluginService } from '@phone/collector/collector-plugin.service';
import { GlobalHandleService } from '@session/errors/global-handle.service';
import { payServiceRoutesConst } from '@shared/routes/pay-service-routes.constants';
import { CURRENCY } from '@shared/tables/currency.constants';
import { CODE_ERROR } from '@shared/texts/code-error.constants';
import { MESSAGE_PAYMENT } from '@shared/texts/message-payment.constants';
import { ButtonComponent } from '@ui/button/button.component';
import { EButtonType } from '@ui/button/button.types';
import { CardMessageComponent } from '@ui/card-message/card-message.component';
import { CompanyPickerComponent } from '@ui/company-picker/company-picker.component';
import { AlertService } from '@ui/dialogs/alert.service';
import { FullSheetService, TALL_SHEET } from '@ui/dialogs/full-sheet.service';
import { LoadingService } from '@ui/dialogs/loading.service';
import { FooterComponent } from '@ui/footer/footer.component';
import { HeaderComponent } from '@ui/header/header.component';
import { holdPage } from '@ui/page/hold-page';
import { pageVisit } from '@ui/page/page-visit';
import { MoneyPipe } from '@ui/pipes/money.pipe';
import { OrDashPipe } from '@ui/pipes/or-dash.pipe';
import { SelectComponent } from '@ui/select/select.component';
import { BillData, type Customer } from '../bill-data';
import { amountsOf, type Debt, hasBills, hasValidAmount, isWithoutData, totalsOf } from '../debt';
import { ChargeAccountService } from './charge-account.service';
import { DebtsService } from './debts.service';
import { PayServiceExpiredModalComponent } from './expired/pay-service-expired-modal.component';
import { PayServicePaymentComponent } from './payment/pay-service-payment.component';
import { PayServiceSelectPaymentsModalComponent } from './select-payments/pay-service-select-payments-modal.component';
import { isExpired, selectedOf } from './selection';

/** Lists the debts of a customer code. The user chooses the debts, the amounts and the account. */
@Component({
  selector: 'qno-pay-service-quotes',
  imports: [
    ButtonComponent,
    CardMessageComponent,
    CompanyPickerComponent,
    DescriptionFieldComponent,
    FooterComponent,
    HeaderComponent,
    IonContent,
    MoneyPipe,
    OrDashPipe,
    PayServicePaymentComponent,
    ReactiveFormsModule,
    SelectComponent,
  ],
  providers: [ChargeAccountService],
  templateUrl: './pay-service-quotes.page.html',
  styleUrl: './pay-service-quotes.page.css',
})
export class PayServiceQuotesPage {
  private readonly debts = inject(DebtsService);
  private readonly transferService = inject(TransferService);
  private readonly data = inject(BillData);
  private readonly collector = inject(CollectorPluginService);
  private readonly analityc = inject(AnalitycUsecase);
  private readonly globalHandle = inject(GlobalHandleService);
  private readonly alertService = inject(AlertService);
  private readonly loading = inject(LoadingService);
  private readonly sheets = inject(FullSheetService);
  private readonly nav = inject(NavController);
  private readonly router = inject(Router);

  /**
   * Provided by this component, so the chosen account lives and ends with this page instance.
   */
  protected readonly charge = inject(ChargeAccountService);

  protected readonly customer = signal<Customer | undefined>(undefined);
  /** The debts that can be paid in the app, and those that can only be paid at the company. */
  protected readonly payments = signal<readonly Debt[]>([]);
  /**
   * Kept apart from payments because the selection and the totals are computed from payments
   * alone. A debt in this list can't add to the amount.
   */
  protected readonly paymentsExpirated = signal<readonly Debt[]>([]);
  protected readonly isPaymentWithoutData = signal(false);

  protected readonly selectedPayments = computed(() => selectedOf(this.payments()));
  protected readonly totals = computed(() => totalsOf(this.payments()));
  protected readonly validateMaster = computed(() => hasBills(this.payments()));
  /**
   * The count takes in both lists: 1 payable and 0 expired gives "la cuota", 2 payable and 1
   * expired gives "las cuotas". A frequent customer gets the shorter text without "a pagar".
   */
  protected readonly heading = computed(() => {
    if (this.isPaymentWithoutData() || !this.validateMaster()) return 'Ingresa el monto a pagar';
    const isOne = this.payments().length + this.paymentsExpirated().length === 1;
    return `Selecciona ${isOne ? 'la cuota' : 'las cuotas'}${this.customer()?.frequent ? '' : ' a pagar'}`;
  });

  protected readonly description = createDescription();
  /**
   * canContinue can only follow signals, so the form status is turned into one. statusChanges
   * doesn't emit when it is subscribed to, hence the initial value.
   */
  private readonly descriptionStatus = toSignal(this.description.statusChanges, { initialValue: 'VALID' });
  /**
   * every() is true for an empty list, so the check on the amounts is needed as well to catch a
   * page where nothing is chosen.
   */
  protected readonly canContinue = computed(
    () =>
      this.charge.account() !== undefined &&
      this.descriptionStatus() === 'VALID' &&
      amountsOf(this.totals()).length > 0 &&
      this.selectedPayments().every(hasValidAmount),
  );
  protected readonly circle = EButtonType.circle;
  /**
   * Taken from the first payable debt. An empty name also becomes a dash, because || is used and
   * not ??.
   */
  protected readonly debtorName = computed(() => this.payments()[0]?.debtorName || '-');
  protected readonly currency = CURRENCY;

  /**
   * Ionic can keep a page alive under another one, so the loading hangs on the visit and not on
   * the constructor. Leaving closes the loading overlay, which also covers the early returns in
   * initData and submitForm that don't dismiss it.
   */
  private readonly visit = pageVisit({
    enter: () => this.initData(),
    leave: () => this.loading.dismiss(),
    // While the debts load, nothing is chosen yet, and the user can still leave.
    back: () => (this.loading.isLoading && this.selectedPayments().length) || this.onBack(),
  });

  /**
   * Order matters here: the stored state decides first whether the page may open at all, then the
   * account and the description are restored, and the debts come last.
   */
  private async initData(): Promise<void> {
    // The rows are created again at each visit.
    this.payments.set([]);
    this.paymentsExpirated.set([]);
    const customer = await this.debts.customer();
    const { sent, paymentsToPay, description = '' } = await this.data.read('sent', 'paymentsToPay', 'description');
    // The payment was already sent and must not be sent again.
    if (!customer || sent) return this.goHub();
    // Set before the request, because leave() reads it after a failure to decide where to go back
    // to.
    this.customer.set(customer);
    await this.loading.show();
    try {
      // Only undefined means that no choice was stored. An empty stored value still counts as one.
      await this.charge.load(paymentsToPay !== undefined);
      // reset() also makes the field pristine and untouched again, which setValue() would not do.
      this.description.reset(description);
      const service = await this.debts.ask(customer, this.visit);
      if (!service || !this.visit.isShown) return;
      // A signal compares objects by reference, so the service is added in a new object and not
      // written into the old one.
      this.customer.set({ ...customer, service });
      await this.showDebts();
      await this.loading.dismiss();
    } catch (failure) {
      // Closed before the error is handled, so that the overlay doesn't lie over a message.
      await this.loading.dismiss();
      if (!(await this.globalHandle.handleError(failure, true)) || !this.visit.isShown) return;
      const { paymentsTemp } = await this.data.read('paymentsTemp');
      // While the bank fails, the user can go on with the bills of the last visit. After a refusal there are none.
      if (paymentsTemp && readFailedSave(failure).outcome !== 'refused') await this.showDebts();
      else await this.leave();
    }
  }

  /**
   * Used after a good answer and also after a failure with stored bills, so it leaves the loading
   * overlay to its caller. Each debt lands in exactly one of the two lists, in the order received.
   */
  private async showDebts(): Promise<void> {
    // This isWithoutData is a flag for the whole answer. Inside this method it hides the imported
    // function of the same name, which tests a single debt.
    const { debts, isWithoutData } = await this.debts.load();
    this.isPaymentWithoutData.set(isWithoutData);
    this.paymentsExpirated.set(debts.filter(isExpired));
    this.payments.set(debts.filter((debt) => !isExpired(debt)));
  }

  /**
   * Takes the changed copy that a row emits. For a lone debt without data, a new amount such as 50
   * instead of 20 makes hasValidAmount decide the selection, whatever the row has set. A change
   * that leaves the amount alone keeps the row's own choice.
   */
  protected replace(changed: Debt): void {
    const isLone = this.payments().length === 1 && isWithoutData(changed);
    // NaN is never equal to itself, so a row whose amount is still missing counts as typed at
    // every change.
    const wasTyped = changed.payableAmount !== this.payments()[0]?.payableAmount;
    // With only one debt, typing an amount chooses it.
    const next = isLone && wasTyped ? { ...changed, selected: hasValidAmount(changed) } : changed;
    // Matching by feeId keeps the order and the identity of the other debts. An unknown feeId
    // changes nothing.
    this.payments.update((payments) => payments.map((debt) => (debt.feeId === next.feeId ? next : debt)));
  }

  protected async selectPayments(): Promise<void> {
    const props = {
      oldPayments: this.payments(),
      company: this.customer()?.company,
      account: this.charge.account(),
    };
    const sheet = await this.sheets.open(
      PayServiceSelectPaymentsModalComponent,
      'Selecciona las cuotas',
      props,
      TALL_SHEET,
    );
    // The sheet answers with the whole list, ticked or not, so it can replace payments directly.
    // After a cancel there is no data and the page keeps its own list.
    const chosen = (await sheet?.onWillDismiss<readonly Debt[]>())?.data;
    if (chosen && this.visit.isShown) this.payments.set(chosen);
  }

  protected async showExpired(): Promise<void> {
    const props = { payments: this.paymentsExpirated(), company: this.customer()?.company };
    await this.sheets.open(PayServiceExpiredModalComponent, 'Cuotas Vencidas', props, TALL_SHEET);
  }

  /**
   * The bank's check comes first, and the choice is stored and the page changed only when it
   * passes. Any failure ends here with the user's choice still on the page.
   */
  protected readonly submitForm = holdPage(async () => {
    const [customer, account] = [this.customer(), this.charge.account()];
    if (!customer || !account) return;
    await this.loading.show();
    try {
      if (!(await this.visit.ask(this.getCombinations(account)))) return;
      await this.loading.dismiss();
    } catch (failure) {
      await this.loading.dismiss();
      // The optional chaining lets failures without a bank answer through: they compare as
      // undefined and go to the general handler.
      const isOverLimit = (failure as ApiFailure).error?.errorCode === CODE_ERROR.errorExceedsTransactionalLimits;
      if (isOverLimit) await this.alertService.dialogShow(MESSAGE_PAYMENT.paymentUpToTransactionalLimit);
      else await this.globalHandle.handleError(failure, true);
      return;
    }
    // Gets the full list, including the debts that aren't ticked, and must finish before the
    // navigation starts.
    await this.debts.keepChoice(customer, {
      debts: this.payments(),
      description: this.description.value,
      isWithoutData: this.isPaymentWithoutData(),
      account,
    });
    const { origin = '' } = await this.data.read('origin');
    this.analityc.payServiceStep4Continue(origin);
    await this.router.navigateByUrl(payServiceRoutesConst.payServiceConfirmation.fullPath);
    this.collector.sendContext('ZOVA_PAYMENT_BILL');
  });

  /** Asks the bank whether the amount is within the company's limits. */
  private getCombinations({ id }: Account) {
    // Both currencies are sent in one request, whichever of them the chosen debts use.
    const { pen, usd } = this.totals();
    return this.transferService.combinations({
      amounts: [
        { amount: pen, currency: CURRENCY.pen.value },
        { amount: usd, currency: CURRENCY.usd.value },
      ],
      ticketExchangeRate: '',
      transactionType: 'PAYMENT_BILL',
      idChargeProduct: id,
    });
  }

  protected async onBack(): Promise<void> {
    // With nothing chosen there is nothing to lose, so the question is skipped. Only the role
    // "secondary" confirms leaving. Closing the dialog in another way stays on the page.
    if (this.selectedPayments().length) {
      const { role } = await this.alertService.dialogShow(MESSAGE_PAYMENT.paymentInProgress);
      if (role !== 'secondary' || !this.visit.isShown) return;
    }
    await this.leave();
  }

  /**
   * The stored choice is erased before the navigation. A frequent customer returns to the hub,
   * others to the page for the customer data.
   */
  private async leave(): Promise<void> {
    await this.debts.forgetChoice();
    if (this.customer()?.frequent) await this.goHub();
    else await this.nav.navigateBack(payServiceRoutesConst.payServiceData.fullPath);
  }

  private async goHub(): Promise<void> {
    await this.nav.navigateBack(payServiceRoutesConst.payServiceTypes.fullPath);
  }
}
