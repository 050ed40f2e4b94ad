import { Component, computed, effect, input, output, untracked } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { IonIcon } from '@ionic/angular/ion-icon';
import type { TransferConfirmationData } from '@bank/transfer/transfer-confirmation-data';
import { FrequentName, FrequentNameComponent } from '@operations/frequents/frequent-name.component';
import { INTERMEDIARY, TRANSACTION_TYPES } from '@shared/tables/transfer-types.constants';
import { ButtonComponent } from '@ui/button/button.component';
import { CardMessageComponent } from '@ui/card-message/card-message.component';
import { DetailRowComponent } from '@ui/detail-row/detail-row.component';
import { FooterComponent } from '@ui/footer/footer.component';
import { FreeBadgeComponent } from '@ui/free-badge/free-badge.component';
import { HeaderComponent } from '@ui/header/header.component';
import { FormatAccountPipe } from '@ui/pipes/format-account.pipe';
import { MoneyPipe } from '@ui/pipes/money.pipe';
import type { ConfirmationInput } from './confirmation-data';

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
    FrequentNameComponent,
    HeaderComponent,
    IonContent,
    IonIcon,
    MoneyPipe,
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

  protected readonly frequentName = new FrequentName();
  protected readonly canSend = computed(() => !!this.transfer() && this.frequentName.isReady());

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

  constructor() {
    // Each visit starts without a name.
    effect(() => {
      this.steps();
      untracked(() => this.frequentName.reset());
    });
  }
}

/** "0" stands for an unknown name or document. */
const isGiven = (text: string | undefined): boolean => !!text && text !== '0';
