import { Component, computed, DestroyRef, ElementRef, inject, signal } from '@angular/core';
import { takeUntilDestroyed, toSignal } from '@angular/core/rxjs-interop';
import { FormControl, FormGroup, ReactiveFormsModule, type ValidatorFn, Validators } from '@angular/forms';
import { map, merge, type Subscription } from 'rxjs';
import { type ApiAnswer, type ApiFailure, isRefused } from '@bank/api-answer';
import type { DestinationBank } from '@bank/transfer/other-bank';
import type { TransferDestination } from '@bank/transfer/transfer-confirmation-data';
import { TransferService } from '@bank/transfer/transfer.service';
import type { TransferSteps } from '@operations/transfer-steps/transfer-steps';
import { GlobalHandleService } from '@session/errors/global-handle.service';
import { DOCUMENT_TYPE } from '@shared/tables/document-type.constants';
import { MASK_CCI } from '@shared/tables/mask.constants';
import { REGEX } from '@shared/tables/regex.constants';
import { AlertType } from '@shared/texts/alert.types';
import { MESSAGE_TRANSFER } from '@shared/texts/message-transfer.constants';
import { AlertService } from '@ui/dialogs/alert.service';
import { InputComponent } from '@ui/input/input.component';
import { SelectInputComponent } from '@ui/select-input/select-input.component';
import { ToggleComponent } from '@ui/toggle/toggle.component';
import { BANKS_WITH_LOGO } from '../banks-with-logo.constants';
import { TransferData } from '../transfer-data';
import type { DestinationForm } from './found-destination';
import { leaveFirstField } from './leave-field';

type Bank = TransferSteps['bank'];

const DIGITS = 20;
const NAME_LENGTH = 30;
const { ruc, dni, cex, pex } = DOCUMENT_TYPE;
const DOCUMENT_TYPES = [ruc, dni, cex, pex];
type DocumentType = (typeof DOCUMENT_TYPES)[number];

/** Texts for the holder's name, for companies and for persons. */
const SOCIAL_NAME = {
  company: {
    placeholder: 'Ingresar razón social o nombre del titular',
    msgRequired: 'Debes ingresar la razón social o nombre del titular',
    msgMaxlength: 'La razón social debe tener máximo 30 caracteres',
  },
  person: {
    placeholder: 'Ingresar nombres y apellidos',
    msgRequired: 'Debes ingresar los nombres y apellidos',
    msgMaxlength: 'Los nombres debe tener máximo 30 caracteres',
  },
} as const;

const required = (...rules: ValidatorFn[]) =>
  new FormControl('', { nonNullable: true, validators: [Validators.required, ...rules] });

/** Form for an account at another bank and its holder. */
@Component({
  selector: 'qno-destination-other-form',
  imports: [InputComponent, ReactiveFormsModule, SelectInputComponent, ToggleComponent],
  templateUrl: './destination-other-form.component.html',
  styleUrl: './destination-other-form.component.css',
})
export class DestinationOtherFormComponent implements DestinationForm {
  private readonly transferService = inject(TransferService);
  private readonly data = inject(TransferData);
  private readonly alertService = inject(AlertService);
  private readonly globalHandle = inject(GlobalHandleService);
  private readonly form = inject<ElementRef<HTMLElement>>(ElementRef);
  private readonly life = inject(DestroyRef);

  protected readonly cciNumber = required(Validators.minLength(DIGITS), Validators.maxLength(DIGITS));
  protected readonly companyIsOwner = new FormControl(false, { nonNullable: true });
  protected readonly holder = new FormGroup({
    documentNumber: required(),
    socialName: required(Validators.maxLength(NAME_LENGTH), Validators.pattern(REGEX.description.regular)),
  });
  protected readonly isOwner = toSignal(this.companyIsOwner.valueChanges, { initialValue: false });
  protected readonly documentTypes = DOCUMENT_TYPES;
  protected readonly documentType = signal<DocumentType>(ruc);
  protected readonly socialName = computed(() => SOCIAL_NAME[this.documentType() === ruc ? 'company' : 'person']);

  protected readonly bank = signal<Bank | undefined>(undefined);
  protected readonly cciError = signal('');
  protected readonly isRestored = signal(false);
  protected readonly mask = MASK_CCI;
  protected readonly nameLength = NAME_LENGTH;
  protected readonly namePattern = REGEX.description.reverse;
  private lookUp?: Subscription;

  /** Undefined while the form is incomplete or invalid. */
  private readonly destinationForm = toSignal(
    merge(this.cciNumber.events, this.companyIsOwner.events, this.holder.events).pipe(map(() => this.read())),
  );
  readonly destination = computed(() => {
    const bank = this.bank();
    const destinationForm = this.destinationForm();
    return bank && destinationForm && { destinationForm, bank };
  });

  constructor() {
    void this.restore();
  }

  private read(): TransferDestination | undefined {
    const cciNumber = this.cciNumber.value;
    const companyIsOwner = this.companyIsOwner.value;
    if (this.cciNumber.invalid || (!companyIsOwner && this.holder.invalid)) return undefined;
    if (companyIsOwner) return { cciNumber, companyIsOwner };
    return { cciNumber, companyIsOwner, documentType: this.documentType().value, ...this.holder.getRawValue() };
  }

  private async restore(): Promise<void> {
    const { destinationForm = {}, bank } = await this.data.read('destinationForm', 'bank');
    const { cciNumber, companyIsOwner, documentType, documentNumber, socialName } = destinationForm;
    this.onDocumentTypeSelected(DOCUMENT_TYPES.find(({ value }) => value === documentType) ?? ruc);
    this.holder.setValue({ documentNumber: documentNumber ?? '', socialName: socialName ?? '' });
    this.bank.set(bank);
    this.companyIsOwner.setValue(companyIsOwner ?? false);
    this.cciNumber.setValue(cciNumber ?? '');
    this.isRestored.set(true);
  }

  protected onCCINumberChange(): void {
    this.lookUp?.unsubscribe();
    this.bank.set(undefined);
    this.cciError.set('');
    if (this.cciNumber.invalid) return;
    this.lookUp = this.transferService
      .getBank(this.cciNumber.value)
      .pipe(takeUntilDestroyed(this.life))
      .subscribe({
        next: (answer) => this.onBank(answer),
        error: (failure: ApiFailure) => {
          const isInvalid = isRefused(failure);
          if (isInvalid) {
            this.cciError.set('Código interbancario inválido');
            leaveFirstField(this.form.nativeElement);
          }
          void this.globalHandle.handleError(failure, !isInvalid);
        },
      });
  }

  private onBank(answer: ApiAnswer<DestinationBank>): void {
    const { shortName, cce, bcr } = answer.data;
    if (cce || bcr) {
      this.bank.set({ ...answer, icon: BANKS_WITH_LOGO.find((bank) => bank.shortName === shortName)?.icon });
    } else {
      void this.alertService.dialogShow({ ...MESSAGE_TRANSFER.InvalidAccountType, type: AlertType.warning });
    }
  }

  /** Clears the holder's fields after the user has declared the company as the holder. */
  protected onCompanyIsOwnerToggled(): void {
    this.holder.reset();
    this.onDocumentTypeSelected(ruc);
  }

  protected onDocumentTypeSelected(type: DocumentType): void {
    this.documentType.set(type);
    const { documentNumber } = this.holder.controls;
    documentNumber.setValidators([
      Validators.required,
      Validators.minLength(type.minLength),
      Validators.maxLength(type.maxLength),
      Validators.pattern(type.pattern),
    ]);
    documentNumber.reset();
  }
}
