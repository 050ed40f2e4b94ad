import {
  booleanAttribute,
  Component,
  computed,
  DestroyRef,
  forwardRef,
  inject,
  input,
  output,
  signal,
  viewChild,
} from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { type ControlValueAccessor, NG_VALUE_ACCESSOR } from '@angular/forms';
import { ModalController } from '@ionic/angular/modal-controller';
import { lastValueFrom } from 'rxjs';
import { CreditPaymentService } from '@data/services/credit-payment.service';
import type { ApiAnswer } from '@domain/entities/api-answer';
import type { CreditDetail, CreditQuota } from '@domain/entities/credit-payment/credit';
import { StorageService } from '@infra/storage.service';
import { FormatDatePipe } from '@shared/pipes/format-date.pipe';
import { MoneyPipe } from '@shared/pipes/money.pipe';
import { GlobalHandleService } from '@shared/services/global-handle.service';
import { LoadingService } from '@shared/services/loading.service';
import { CREDITS_STATES } from '@shared/utils/constants/credits.constants';
import { FORMAT_DDMMYYYY } from '@shared/utils/constants/date-format.constants';
import { COMPANY_SELECTED, CREDIT_PAYMENT_DATA } from '@shared/utils/constants/storage-keys.constants';
import { CheckboxComponent } from '../checkbox/checkbox.component';

/** A card for one instalment of a credit, to be ticked for payment. */
@Component({
  selector: 'qno-credit-quota-checkbox',
  imports: [CheckboxComponent, FormatDatePipe, MoneyPipe],
  templateUrl: './credit-quota-checkbox.component.html',
  styleUrl: './credit-quota-checkbox.component.css',
  providers: [{ provide: NG_VALUE_ACCESSOR, useExisting: forwardRef(() => CreditQuotaCheckboxComponent), multi: true }],
  host: { '[class.disabled]': 'disabled()' },
})
export class CreditQuotaCheckboxComponent implements ControlValueAccessor {
  readonly quota = input.required<CreditQuota>();
  readonly creditCurrency = input<{ readonly symbol: string }>();
  readonly disabled = input(false, { transform: booleanAttribute });
  readonly qnoChecked = output<boolean>();

  private readonly storage = inject(StorageService);
  private readonly credits = inject(CreditPaymentService);
  private readonly loading = inject(LoadingService);
  private readonly globalHandle = inject(GlobalHandleService);
  private readonly modals = inject(ModalController);
  private readonly destroyRef = inject(DestroyRef);

  protected readonly format = FORMAT_DDMMYYYY;
  protected readonly checked = signal(false);
  protected readonly overdue = computed(() => this.quota().quotaStatus === CREDITS_STATES.overdue);
  private readonly box = viewChild(CheckboxComponent);
  private onChange: (value: boolean) => void = () => undefined;
  private onTouched: () => void = () => undefined;

  protected toggleValue(state = !this.checked()): void {
    if (this.disabled()) return;
    this.checked.set(state);
    this.onTouched();
    this.onChange(state);
    this.qnoChecked.emit(state);
  }

  protected async getQuotaDetail(): Promise<void> {
    await this.loading.show();
    try {
      const quotaDetail = await this.load();
      if (quotaDetail) await this.openDetail(quotaDetail);
      await this.loading.dismiss();
    } catch (failure) {
      await this.loading.dismiss();
      await this.globalHandle.handleError(failure, true);
    }
  }

  /** Answers nothing when no credit is stored, or when the card is gone before the bank has answered. */
  private async load() {
    const companyID = await this.storage.get<string>(COMPANY_SELECTED);
    const credit = await this.storage.get<ApiAnswer<CreditDetail>>(CREDIT_PAYMENT_DATA.creditDetail);
    if (!credit) return undefined;
    const { creditNumber } = credit.data;
    const request = { companyID: companyID ?? '', creditNumber, quotaNumber: this.quota().number };
    const answer = this.credits.quotaDetail(request).pipe(takeUntilDestroyed(this.destroyRef));
    return lastValueFrom(answer, { defaultValue: undefined });
  }

  private async openDetail(quotaDetail: unknown): Promise<void> {
    const { CreditPaymentQuotaDetailComponent } =
      await import('@features/operation/credit-payment/_components/credit-payment-quota-detail/credit-payment-quota-detail.component');
    const modal = await this.modals.create({
      component: CreditPaymentQuotaDetailComponent,
      componentProps: { quota: this.quota(), quotaDetail },
    });
    await modal.present();
  }

  writeValue(value: boolean | null): void {
    this.checked.set(value ?? false);
    // The box has flipped by itself when the page takes a tick back.
    this.box()?.writeValue(value);
  }

  registerOnChange(onChange: (value: boolean) => void): void {
    this.onChange = onChange;
  }

  registerOnTouched(onTouched: () => void): void {
    this.onTouched = onTouched;
  }
}
