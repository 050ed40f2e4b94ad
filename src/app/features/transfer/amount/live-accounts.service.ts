import { computed, inject, Injectable } from '@angular/core';
import { liveAccount } from '@operations/accounts/live-account';
import { AmountStepService } from './amount-step.service';
import { TransferPriceService } from './transfer-price.service';

/**
 * Checks the accounts of the transfer. Between own accounts it asks the bank for their current balances. For other
 * transfers it uses the balance of the last load, and a low balance only causes a warning.
 */
@Injectable()
export class LiveAccountsService {
  private readonly step = inject(AmountStepService);
  private readonly price = inject(TransferPriceService);

  readonly isOwn = computed(() => this.price.transfer()?.kind === 'OWN');
  private readonly charge = liveAccount(
    () => (this.isOwn() ? this.step.charge()?.id : undefined),
    () => this.step.takeCharge(undefined),
  );
  private readonly destiny = liveAccount(
    () => (this.isOwn() && !this.step.frequent() ? this.step.destiny()?.id : undefined),
    () => this.step.takeDestiny(undefined),
  );

  /** Undefined until the bank has answered. */
  readonly chargeBalance = computed(() =>
    this.isOwn() ? this.charge.balance() : (this.step.charge()?.balances.available ?? null),
  );
  readonly destinyBalance = this.destiny.balance;
  readonly isShort = computed(() => (this.price.charged() ?? 0) > (this.chargeBalance() ?? Infinity));
  readonly isChargeClosed = this.charge.isClosed;
  readonly isDestinyClosed = this.destiny.isClosed;
  readonly canPay = computed(() => {
    if (!this.isOwn()) return true;
    return this.chargeBalance() !== undefined && !this.isShort() && !this.isChargeClosed() && !this.isDestinyClosed();
  });
}
