import { Component, computed, ElementRef, inject, input, linkedSignal, type OnInit, signal } from '@angular/core';
import { FormControl, ReactiveFormsModule } from '@angular/forms';
import { IonContent } from '@ionic/angular/ion-content';
import type { CompanyRate } from '@bank/exchange/company-rate';
import type { PayableCompany } from '@bank/payment/payable-service';
import type { Account } from '@bank/product/product';
import { CompanyData } from '@session/company-data';
import { CURRENCY } from '@shared/tables/currency.constants';
import { MESSAGE_PAYMENT } from '@shared/texts/message-payment.constants';
import { ButtonComponent } from '@ui/button/button.component';
import { CardMessageComponent } from '@ui/card-message/card-message.component';
import { CheckboxComponent } from '@ui/checkbox/checkbox.component';
import { AlertService } from '@ui/dialogs/alert.service';
import { FooterComponent } from '@ui/footer/footer.component';
import { HeaderComponent } from '@ui/header/header.component';
import { OrDashPipe } from '@ui/pipes/or-dash.pipe';
import { amountToPay, type Debt, hasValidAmount, isKnown } from '../../debt';
import { PayServicePaymentComponent } from '../payment/pay-service-payment.component';
import {
  afterSelectAll,
  afterTick,
  isAllSelected,
  isExpired,
  isInOrder,
  MAX_PAYMENTS_PER_OPERATION,
  opened,
  selectedOf,
} from '../selection';

/** Enough rows for a screen. The others are added when the sheet is open. */
const FIRST_ROWS = 6;

/** Lets the user choose several debts. Its answer is the changed list, or nothing when the user cancels. */
@Component({
  selector: 'qno-pay-service-select-payments-modal',
  imports: [
    ButtonComponent,
    CardMessageComponent,
    CheckboxComponent,
    FooterComponent,
    HeaderComponent,
    IonContent,
    OrDashPipe,
    PayServicePaymentComponent,
    ReactiveFormsModule,
  ],
  templateUrl: './pay-service-select-payments-modal.component.html',
  styleUrl: './pay-service-select-payments-modal.component.css',
  host: { '(ionViewDidEnter)': 'showMoreRows()' },
})
export class PayServiceSelectPaymentsModalComponent implements OnInit {
  private readonly data = inject(CompanyData);
  private readonly alertService = inject(AlertService);
  private readonly host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;

  /** The debts of the page. */
  readonly oldPayments = input.required<readonly Debt[]>();
  readonly company = input<PayableCompany>();
  /** The account that pays, if the user has chosen one. */
  readonly account = input<Account>();

  protected readonly payments = linkedSignal(() => opened(this.oldPayments()));
  protected readonly selectedPayments = computed(() => selectedOf(this.payments()));
  /** The oldest bill isn't in the list, so the later ones can't be paid. */
  protected readonly sucesiveExpirationFirst = computed(() => !this.oldPayments()[0]?.canBePaid);
  protected readonly areKnown = computed(() => this.oldPayments().every(isKnown));
  protected readonly hasLockedPayments = computed(() => this.oldPayments().some(isExpired));
  protected readonly hasVisiblePayments = computed(() => this.oldPayments().some(isInOrder));
  protected readonly selectAllControl = new FormControl(false, { nonNullable: true });
  /** State of the check box after the last tap. */
  private lessEvent = false;
  protected readonly checks = signal(0);
  private readonly rows = signal(FIRST_ROWS);
  protected readonly shownPayments = computed(() => this.payments().slice(0, this.rows()));

  ngOnInit(): void {
    this.lessEvent = isAllSelected(this.payments());
    this.selectAllControl.setValue(this.lessEvent);
  }

  /** Adds a few rows at a time, so that the sheet reacts to taps in between. */
  protected showMoreRows(): void {
    if (this.rows() >= this.payments().length) return;
    this.rows.update((rows) => rows + 2);
    requestAnimationFrame(() => this.showMoreRows());
  }

  protected replace(changed: Debt): void {
    this.payments.update((payments) => payments.map((debt) => (debt.feeId === changed.feeId ? changed : debt)));
  }

  protected async onSelectPayment(number: number): Promise<void> {
    if (!(await this.validSelectedPayments())) {
      this.payments.update((payments) =>
        payments.map((debt) => (debt.orderNumber === number ? { ...debt, selected: false } : debt)),
      );
      return;
    }
    this.payments.update((payments) => afterTick(payments, number));
    this.selectAllControl.setValue(isAllSelected(this.payments()));
  }

  protected onSelectAllPayments(isOn: boolean): void {
    const isFirst = isOn !== this.lessEvent;
    this.lessEvent = isOn;
    const isFull = this.selectedPayments().length === MAX_PAYMENTS_PER_OPERATION;
    // The user has ticked the highest possible number one by one. The check box doesn't change then.
    const isKept = !isFirst && isFull;
    this.selectAllControl.setValue(isOn || isKept);
    if (!isKept) this.payments.update((payments) => afterSelectAll(payments, isOn, isFirst));
  }

  protected async closeModal(validate = false): Promise<void> {
    if (!validate) return this.close();
    if (!(await this.validSelectedPayments()) || !(await this.validAccountAmount())) return;
    if (this.validatequotePartial()) await this.close(this.payments());
  }

  private async validSelectedPayments(): Promise<boolean> {
    if (this.selectedPayments().length <= MAX_PAYMENTS_PER_OPERATION) return true;
    await this.alertService.dialogShow(MESSAGE_PAYMENT.paymentMaxQuotes);
    return false;
  }

  /** The user may choose more than the balance, but sees a warning. */
  private async validAccountAmount(): Promise<boolean> {
    const account = this.account();
    const available = account?.balances?.available;
    if (!account || available === undefined) return true;
    const { rate } = await this.data.read('rate');
    const total = this.selectedPayments().reduce((sum, debt) => sum + (amountToPay(debt) || 0), 0);
    const charged = inCurrencyOf(account, { total, currency: this.payments()[0]?.currency.code }, rate);
    if (Math.round(charged) <= available) return true;
    return (await this.alertService.dialogShow(MESSAGE_PAYMENT.paymentUpToAccountAmount)).role === 'primary';
  }

  private validatequotePartial(): boolean {
    this.checks.update((count) => count + 1);
    return this.selectedPayments().every(hasValidAmount);
  }

  private async close(payments?: readonly Debt[]): Promise<void> {
    await this.host.closest('ion-modal')?.dismiss(payments);
  }
}

/** From an account in soles, the bank sells the dollars. From an account in dollars, it buys them. */
function inCurrencyOf(
  { currency }: Account,
  debts: { readonly total: number; readonly currency?: string },
  rate?: CompanyRate,
): number {
  const { pen, usd } = CURRENCY;
  if (currency.code === pen.value && debts.currency === usd.value)
    return debts.total * (Number(rate?.sale?.currencyValue) || 1);
  if (currency.code === usd.value && debts.currency === pen.value) {
    return debts.total / (Number(rate?.purchase?.currencyValue) || 1);
  }
  return debts.total;
}
