import { Component, computed, inject } from '@angular/core';
import { AccountSideComponent } from '@operations/accounts/account-side.component';
import { ACCOUNT_CLOSED } from '@operations/accounts/live-account';
import { CardMessageComponent } from '@ui/card-message/card-message.component';
import { AmountStepService } from './amount-step.service';
import { LiveAccountsService } from './live-accounts.service';

/** Pickers for the charge account and, between own accounts, for the destination account. */
@Component({
  selector: 'qno-transfer-accounts',
  imports: [AccountSideComponent, CardMessageComponent],
  templateUrl: './transfer-accounts.component.html',
  styleUrl: './transfer-accounts.component.css',
})
export class TransferAccountsComponent {
  protected readonly step = inject(AmountStepService);
  protected readonly live = inject(LiveAccountsService);

  protected readonly chargeHeading = computed(() => {
    if (!this.live.isOwn() && !this.step.frequent()) return 'Transfiere desde';
    const isAlone = this.live.isOwn() && !this.step.frequent() && !this.step.companies().length;
    return isAlone ? 'Información de las cuentas' : 'Cuenta de cargo';
  });
  protected readonly closed = ACCOUNT_CLOSED;
}
