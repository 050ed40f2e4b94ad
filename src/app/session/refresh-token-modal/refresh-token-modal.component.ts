import { Component, inject, input, linkedSignal, type OnDestroy, type OnInit, signal } from '@angular/core';
import { ModalController } from '@ionic/angular/modal-controller';
import { PhoneBackButtonService } from '@phone/phone-back-button.service';
import { ButtonComponent } from '@ui/button/button.component';
import { LoadingService } from '@ui/dialogs/loading.service';
import { SessionEndService } from '../session-end.service';
import { SessionRenewalService } from '../session-renewal.service';

/** Higher than all others: what opens late lies below the question. */
const BACK_PRIORITY = 102;

/** Asks an inactive user whether to stay signed in, with a countdown to the sign-out. */
@Component({
  selector: 'qno-refresh-token-modal',
  imports: [ButtonComponent],
  templateUrl: './refresh-token-modal.component.html',
  styleUrl: './refresh-token-modal.component.css',
  // Has an overlay of its own, because that of a payment must stay until the payment is answered.
  providers: [LoadingService],
})
export class RefreshTokenModalComponent implements OnInit, OnDestroy {
  private readonly renewal = inject(SessionRenewalService);
  private readonly sessionEnd = inject(SessionEndService);
  private readonly loading = inject(LoadingService);
  private readonly modals = inject(ModalController);

  /** Seconds to answer. */
  readonly timer = input(0);
  protected readonly secondsLeft = linkedSignal(this.timer);
  protected readonly busy = signal(false);
  private expiredInterval?: ReturnType<typeof setInterval>;
  /** Otherwise the back button would change the page below. */
  private readonly releaseBackButton = inject(PhoneBackButtonService).register(BACK_PRIORITY, () => undefined);

  ngOnInit(): void {
    this.expiredInterval = setInterval(() => {
      this.secondsLeft.update((seconds) => seconds - 1);
      if (this.secondsLeft() <= 0) void this.onLogout();
    }, 1000);
  }

  /** After it is closed, the countdown must not end the next session. */
  ngOnDestroy(): void {
    clearInterval(this.expiredInterval);
    this.releaseBackButton();
  }

  protected async onContinue(): Promise<void> {
    if (!this.begin()) return;
    await this.loading.show();
    const outcome = await this.renewal.renew();
    await this.loading.dismiss();
    if (outcome === 'refused') await this.sessionEnd.signOut();
    else await this.close();
  }

  protected async onLogout(): Promise<void> {
    if (this.begin()) await this.sessionEnd.signOut();
  }

  /** Only the first event counts: one of the buttons, or the end of the countdown. */
  private begin(): boolean {
    if (this.busy()) return false;
    this.busy.set(true);
    clearInterval(this.expiredInterval);
    return true;
  }

  private async close(): Promise<void> {
    // The session has ended in another way, which has already closed this dialog.
    await this.modals.dismiss(undefined, undefined, 'refresh').catch(() => false);
  }
}
