import { Component, computed, effect, ElementRef, input, output, untracked, viewChild } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { FormControl, ReactiveFormsModule, Validators } from '@angular/forms';
import { IonContent } from '@ionic/angular/ion-content';
import { IonIcon } from '@ionic/angular/ion-icon';
import type { TransferConfirmationData } from '@bank/transfer/transfer-confirmation-data';
import { REGEX } from '@shared/tables/regex.constants';
import { INTERMEDIARY, TRANSACTION_TYPES } from '@shared/tables/transfer-types.constants';
import { ButtonComponent } from '@ui/button/button.component';
import { CardMessageComponent } from '@ui/card-message/card-message.component';
import { DetailRowComponent } from '@ui/detail-row/detail-row.component';
import { FooterComponent } from '@ui/footer/footer.component';
import { FreeBadgeComponent } from '@ui/free-badge/free-badge.component';
import { HeaderComponent } from '@ui/header/header.component';
import { InputComponent } from '@ui/input/input.component';
import { FormatAccountPipe } from '@ui/pipes/format-account.pipe';
import { MoneyPipe } from '@ui/pipes/money.pipe';
import { ToggleComponent } from '@ui/toggle/toggle.component';
import type { ConfirmationInput } from './confirmation-data';

const NAME_LENGTH = 20;
const { own, otherBanks } = TRANSACTION_TYPES;

/** The screen of both confirmation pages. Content of the page appears below the transfer, the rate's timer above. */
@Component({
  selector: 'qno-confirmation-frame',
  imports: [
    ButtonComponent,
    CardMessageComponent,
    DetailRowComponent,
    FooterComponent,
    FormatAccountPipe,
    FreeBadgeComponent,
    HeaderComponent,
    InputComponent,
    IonContent,
    IonIcon,
    MoneyPipe,
    ReactiveFormsModule,
    ToggleComponent,
  ],
  templateUrl: './confirmation-frame.component.html',
  styleUrl: './confirmation-frame.component.css',
})
export class ConfirmationFrameComponent {
  /** Undefined until the page has read the earlier steps. */
  readonly transfer = input<TransferConfirmationData>();
  readonly steps = input<ConfirmationInput['steps']>();

  readonly back = output();
  readonly detail = output();
  /** Name for the frequent transfer, or empty if the user does not save it as one. */
  readonly confirm = output<string>();

  protected readonly freqOp = new FormControl(false, { nonNullable: true });
  protected readonly nameFreqOp = new FormControl('', {
    nonNullable: true,
    validators: [Validators.required, Validators.maxLength(NAME_LENGTH), Validators.pattern(REGEX.description.regular)],
  });
  protected readonly isKept = toSignal(this.freqOp.valueChanges, { initialValue: false });
  private readonly nameStatus = toSignal(this.nameFreqOp.statusChanges, { initialValue: this.nameFreqOp.status });
  protected readonly canSend = computed(() => !!this.transfer() && (!this.isKept() || this.nameStatus() === 'VALID'));
  protected readonly nameLength = NAME_LENGTH;
  protected readonly namePattern = REGEX.description.reverse;

  protected readonly isOwn = computed(() => this.transfer()?.transactionType === own.code);
  protected readonly isOther = computed(() => this.transfer()?.transactionType === otherBanks.code);
  protected readonly isImmediate = computed(() => this.transfer()?.sendtype === INTERMEDIARY.CCEI.code);
  /** Holder of an account at another bank, known only from the clearing house. */
  private readonly holder = computed(() =>
    this.isOther() && this.transfer()?.sendtype !== INTERMEDIARY.BCR.code
      ? this.steps()?.transferBeneficiary
      : undefined,
  );
  protected readonly charge = computed(() => {
    const { companyName, aliasChargeAccount, chargeAccountName, chargeAccount } = this.transfer() ?? {};
    return [companyName, aliasChargeAccount || `Cuenta ${chargeAccountName}`, chargeAccount];
  });
  protected readonly recipient = computed(() => {
    const { beneficiaryName, beneficiaryDocumentNumber } = this.transfer() ?? {};
    const name = isGiven(beneficiaryName) && (this.holder()?.beneficiaryName || beneficiaryName);
    const document =
      this.isOther() &&
      isGiven(beneficiaryDocumentNumber) &&
      (this.holder()?.beneficiaryDocumentNumber || beneficiaryDocumentNumber);
    return [name, document].filter((line) => typeof line === 'string');
  });
  protected readonly destinationName = computed(() => {
    const { aliasDestinyAccount, destinyAccountName } = this.transfer() ?? {};
    return aliasDestinyAccount || this.holder()?.beneficiaryBankName || destinyAccountName;
  });
  /** NaN if unknown, which must not look like a free transfer. */
  protected readonly fee = computed(() => parseFloat(String(this.transfer()?.commission)));

  private readonly nameField = viewChild('name', { read: ElementRef<HTMLElement> });

  constructor() {
    // The new field may be below the visible part of the page.
    effect(() => this.nameField()?.nativeElement.scrollIntoView({ behavior: 'smooth', block: 'center' }));
    // Each visit starts without a name.
    effect(() => {
      this.steps();
      untracked(() => {
        this.freqOp.reset();
        this.nameFreqOp.reset();
      });
    });
  }

  protected send(): void {
    this.confirm.emit(this.isKept() ? this.nameFreqOp.value.trim() : '');
  }
}

/** "0" stands for an unknown name or document. */
const isGiven = (text: string | undefined): boolean => !!text && text !== '0';
