import {
  booleanAttribute,
  Component,
  computed,
  forwardRef,
  inject,
  input,
  output,
  signal,
  viewChild,
} from '@angular/core';
import { NG_VALUE_ACCESSOR } from '@angular/forms';
import type { CreditQuota } from '@bank/credit/credit';
import { CreditPaymentService } from '@bank/credit/credit-payment.service';
import { CheckboxComponent } from '@ui/checkbox/checkbox.component';
import { FormField } from '@ui/field/form-field';
import { FormatDatePipe } from '@ui/pipes/format-date.pipe';
import { MoneyPipe } from '@ui/pipes/money.pipe';
import { OrDashPipe } from '@ui/pipes/or-dash.pipe';
import { CreditPaymentData } from '../credit-payment-data';
import { CREDITS_STATES } from '../credits.constants';
import { gapIn } from '../payable-quotas';
import { QuotaDetailService } from '../quota-detail/quota-detail.service';

/** A card for one instalment of a credit. The user ticks it to pay it. */
@Component({
  selector: 'qno-credit-quota-checkbox',
  imports: [CheckboxComponent, FormatDatePipe, MoneyPipe, OrDashPipe],
  templateUrl: './credit-quota-checkbox.component.html',
  styleUrl: './credit-quota-checkbox.component.css',
  providers: [{ provide: NG_VALUE_ACCESSOR, useExisting: forwardRef(() => CreditQuotaCheckboxComponent), multi: true }],
  host: { '[class.disabled]': 'disabled()' },
})
export class CreditQuotaCheckboxComponent extends FormField<boolean> {
  readonly quota = input.required<CreditQuota>();
  readonly creditCurrency = input<{ readonly symbol?: string }>();
  readonly disabled = input(false, { transform: booleanAttribute });
  readonly qnoChecked = output<boolean>();

  private readonly data = inject(CreditPaymentData);
  private readonly credits = inject(CreditPaymentService);
  private readonly quotaDetail = inject(QuotaDetailService);

  protected readonly checked = signal(false);
  protected readonly overdue = computed(() => this.quota().quotaStatus === CREDITS_STATES.overdue);
  /** Why the quota can't be paid, if the bank has left something out. */
  protected readonly gap = computed(() => gapIn(this.quota()));
  private readonly box = viewChild(CheckboxComponent);

  protected toggleValue(state = !this.checked()): void {
    if (this.disabled()) return;
    this.checked.set(state);
    this.tellForm(state);
    this.qnoChecked.emit(state);
  }

  /** Does nothing when no credit is stored. */
  protected async getQuotaDetail(): Promise<void> {
    const { creditDetail } = await this.data.read('creditDetail');
    if (!creditDetail) return;
    await this.quotaDetail.open(this.quota(), {
      creditNumber: creditDetail.data.creditNumber,
      ask: (request) => this.credits.quotaDetail(request),
    });
  }

  writeValue(value: boolean | null): void {
    this.checked.set(value ?? false);
    // The box has already changed by itself when the page undoes a tick.
    this.box()?.writeValue(value);
  }
}
