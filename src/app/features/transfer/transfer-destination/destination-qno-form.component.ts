import { Component, computed, DestroyRef, ElementRef, inject, signal } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { FormControl, ReactiveFormsModule, Validators } from '@angular/forms';
import { TitleCasePipe } from '@ui/pipes/title-case.pipe';
import { finalize, type Subscription } from 'rxjs';
import type { ApiAnswer, ApiFailure } from '@bank/api-answer';
import type { AccountBeneficiary } from '@bank/transfer/other-bank';
import { TransferService } from '@bank/transfer/transfer.service';
import { ACCOUNT_TYPES } from '@operations/accounts/account.constants';
import { GlobalHandleService } from '@session/errors/global-handle.service';
import { CODE_ERROR } from '@shared/texts/code-error.constants';
import { LoadingService } from '@ui/dialogs/loading.service';
import { InputComponent } from '@ui/input/input.component';
import { TransferData } from '../transfer-data';
import type { DestinationForm } from './found-destination';
import { leaveFirstField } from './leave-field';

const DIGITS = 13;
const UNKNOWN_ACCOUNT: readonly (string | undefined)[] = [
  CODE_ERROR.beneficiaryErrorByAccount,
  CODE_ERROR.beneficiaryErrorByOther,
];

/** Form for somebody else's account at this bank, with its holder's name. */
@Component({
  selector: 'qno-destination-qno-form',
  imports: [InputComponent, ReactiveFormsModule, TitleCasePipe],
  templateUrl: './destination-qno-form.component.html',
  styleUrl: './destination-qno-form.component.css',
})
export class DestinationQnoFormComponent implements DestinationForm {
  private readonly transferService = inject(TransferService);
  private readonly data = inject(TransferData);
  private readonly loading = inject(LoadingService);
  private readonly globalHandle = inject(GlobalHandleService);

  protected readonly accountNumber = new FormControl('', {
    nonNullable: true,
    validators: [Validators.required, Validators.minLength(DIGITS), Validators.maxLength(DIGITS)],
  });
  protected readonly beneficiary = signal<ApiAnswer<AccountBeneficiary> | undefined>(undefined);
  protected readonly beneficiaryError = signal('');
  protected readonly accountTypeLabel = computed(() => {
    const { currencyCode, subProductCode } = this.beneficiary()?.data ?? {};
    return ACCOUNT_TYPES.find((type) => type.currencyCode === currencyCode && type.productCode === subProductCode)
      ?.label;
  });
  protected readonly isRestored = signal(false);
  private readonly form = inject<ElementRef<HTMLElement>>(ElementRef);
  private readonly life = inject(DestroyRef);
  private lookUp?: Subscription;

  readonly destination = computed(() => {
    const beneficiary = this.beneficiary();
    return beneficiary && { destinationForm: { accountNumber: this.accountNumber.value }, beneficiary };
  });

  constructor() {
    void this.restore();
  }

  private async restore(): Promise<void> {
    const { destinationForm, beneficiary } = await this.data.read('destinationForm', 'beneficiary');
    this.accountNumber.setValue(destinationForm?.accountNumber ?? '');
    this.beneficiary.set(beneficiary);
    this.isRestored.set(true);
  }

  protected onAccountNumberChange(): void {
    this.lookUp?.unsubscribe();
    this.beneficiary.set(undefined);
    this.beneficiaryError.set('');
    if (this.accountNumber.invalid) return;
    void this.loading.show();
    this.lookUp = this.transferService
      .getBeneficiary(this.accountNumber.value)
      .pipe(
        finalize(() => void this.loading.dismiss()),
        takeUntilDestroyed(this.life),
      )
      .subscribe({
        next: (beneficiary) => this.beneficiary.set(beneficiary),
        error: (failure: ApiFailure) => void this.onFailure(failure),
      });
  }

  private async onFailure(failure: ApiFailure): Promise<void> {
    // The loading overlay returns the focus to the field when it closes.
    await this.loading.dismiss();
    if (UNKNOWN_ACCOUNT.includes(failure.error?.errorCode)) {
      this.beneficiaryError.set('El número de cuenta ingresado es inválido');
      leaveFirstField(this.form.nativeElement);
      return;
    }
    this.accountNumber.reset();
    void this.globalHandle.handleError(failure, true);
  }
}
