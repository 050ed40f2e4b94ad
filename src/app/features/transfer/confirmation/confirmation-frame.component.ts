import { Component, computed, effect, input, output, untracked } from '@angular/core';
import type { TransferConfirmationData } from '@bank/transfer/transfer-confirmation-data';
import { ConfirmationComponent } from '@operations/confirmation/confirmation.component';
import { FrequentName, FrequentNameComponent } from '@operations/frequents/frequent-name.component';
import { recipientOf } from '@operations/transfer-detail/recipient';
import { joinTexts } from '@shared/helpers/join-texts';
import { INTERMEDIARY, TRANSACTION_TYPES } from '@shared/tables/transfer-types.constants';
import { CardMessageComponent } from '@ui/card-message/card-message.component';
import { DetailRowComponent } from '@ui/detail-row/detail-row.component';
import { FreeBadgeComponent } from '@ui/free-badge/free-badge.component';
import { FormatAccountPipe } from '@ui/pipes/format-account.pipe';
import { MoneyPipe } from '@ui/pipes/money.pipe';
import type { ConfirmationInput } from './confirmation-data';

const { own, otherBanks } = TRANSACTION_TYPES;

/** The content of both confirmation pages. What the page adds appears below the transfer, the timer of the rate above. */
@Component({
  selector: 'qno-confirmation-frame',
  imports: [
    CardMessageComponent,
    ConfirmationComponent,
    DetailRowComponent,
    FormatAccountPipe,
    FreeBadgeComponent,
    FrequentNameComponent,
    MoneyPipe,
  ],
  templateUrl: './confirmation-frame.component.html',
  host: { class: 'contents' },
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
    return [companyName, aliasChargeAccount || joinTexts('Cuenta', chargeAccountName), chargeAccount];
  });
  protected readonly recipient = computed(() => {
    const transfer = this.transfer();
    return transfer ? recipientOf(transfer, this.holder()) : [];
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
