import { booleanAttribute, Component, computed, effect, inject, input, model, output } from '@angular/core';
import { FormControl, ReactiveFormsModule } from '@angular/forms';
import { DateHelper } from '@shared/helpers/date.helper';
import { CURRENCY } from '@shared/tables/currency.constants';
import { CheckboxComponent } from '@ui/checkbox/checkbox.component';
import { FullSheetService, TALL_SHEET } from '@ui/dialogs/full-sheet.service';
import { FormatDatePipe } from '@ui/pipes/format-date.pipe';
import { MoneyPipe } from '@ui/pipes/money.pipe';
import { ToggleComponent } from '@ui/toggle/toggle.component';
import { type Debt, gapIn, isWithoutData } from '../../debt';
import { PayServiceQuoteDetailComponent } from '../quote-detail/pay-service-quote-detail.component';
import { DebtAmountComponent } from './debt-amount.component';

const ADMIT = 'ADMIT';
const DAY_MS = 86_400_000;

/** A debt, with the choice to pay it and its amount. */
@Component({
  selector: 'qno-pay-service-payment',
  imports: [CheckboxComponent, DebtAmountComponent, FormatDatePipe, MoneyPipe, ReactiveFormsModule, ToggleComponent],
  templateUrl: './pay-service-payment.component.html',
  styleUrl: './pay-service-payment.component.css',
})
export class PayServicePaymentComponent {
  private readonly sheets = inject(FullSheetService);

  readonly payment = model.required<Debt>();
  /** Whether there are several debts with a typed amount. Each then has its own check box. */
  readonly isEspecial = input(false, { transform: booleanAttribute });
  /** Each new value makes the field show that the amount is missing. */
  readonly checks = input(0);
  /** Emits the number of the debt when the user ticks or unticks it. */
  readonly qnoSelected = output<number>();

  protected readonly money = computed(() => ({ currency: this.payment().currency.symbol }));
  protected readonly isPaymentWithoutData = computed(() => isWithoutData(this.payment()));
  /** Counts whole days, so a debt that is due tomorrow is already shown as overdue. */
  protected readonly isExpired = computed(() => {
    const due = DateHelper.dateToString(this.payment().expirationDate, '', 'YYYY-MM-DDTHH:mm:ss');
    return Math.trunc((new Date(due).getTime() - Date.now()) / DAY_MS) <= 0;
  });
  /** Why it can't be paid, if the bank has left something out. */
  protected readonly gap = computed(() => gapIn(this.payment()));
  protected readonly isLocked = computed(() => !this.payment().canBePaid || !!this.gap());
  protected readonly takesParts = computed(
    () => !this.gap() && this.payment().feePartialIndicator === ADMIT && this.payment().canBefullpaid,
  );
  protected readonly inSoles = computed(() => this.payment().currency.code === CURRENCY.pen.value);
  protected readonly fullPayment = new FormControl(true, { nonNullable: true });

  constructor() {
    effect(() => this.fullPayment.setValue(this.payment().isFullPayment));
  }

  protected onPaymentChecked(selected: boolean): void {
    const { total = NaN } = this.payment();
    this.update({ selected, ...(!selected && { isFullPayment: true, payableAmount: total }) });
    this.qnoSelected.emit(this.payment().orderNumber);
  }

  protected onPaymentCheckedEspacieal(selected: boolean): void {
    this.update({ selected });
  }

  protected onFullPaymentToggle(isFullPayment: boolean): void {
    const { total = NaN } = this.payment();
    this.update({ isFullPayment, payableAmount: isFullPayment ? total : NaN });
  }

  protected updatePaymentData(payableAmount: number): void {
    const isLone = this.isPaymentWithoutData() && !this.isEspecial();
    this.update({ payableAmount, ...(isLone && { selected: true, isFullPayment: true }) });
  }

  protected async goPaymentDetail(): Promise<void> {
    const props = { payment: this.payment(), expiredModal: false };
    await this.sheets.open(PayServiceQuoteDetailComponent, 'Detalle de cuota', props, TALL_SHEET);
  }

  private update(changes: Partial<Debt>): void {
    this.payment.update((payment) => ({ ...payment, ...changes }));
  }
}
