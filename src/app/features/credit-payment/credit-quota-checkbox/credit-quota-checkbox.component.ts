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
import type { ApiAnswer } from '@bank/api-answer';
import type { CreditDetail, CreditQuota } from '@bank/credit/credit';
import { CreditPaymentService } from '@bank/credit/credit-payment.service';
import { COMPANY_SELECTED, CREDIT_PAYMENT_DATA } from '@phone/storage/storage-keys.constants';
import { StorageService } from '@phone/storage/storage.service';
import { GlobalHandleService } from '@session/errors/global-handle.service';
import { FORMAT_DDMMYYYY } from '@shared/tables/date-format.constants';
import { CheckboxComponent } from '@ui/checkbox/checkbox.component';
import { LoadingService } from '@ui/dialogs/loading.service';
import { FormatDatePipe } from '@ui/pipes/format-date.pipe';
import { MoneyPipe } from '@ui/pipes/money.pipe';
import { CREDITS_STATES } from '../credits.constants';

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
    const { CreditPaymentQuotaDetailComponent } = await import('../quota-detail/credit-payment-quota-detail.component');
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
