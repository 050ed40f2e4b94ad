import { inject, signal, type WritableSignal } from '@angular/core';
import { interval } from 'rxjs';
import { SteadyClock } from '@phone/steady-clock';
import { OTP_GENERATOR_BLOCKED } from '@shared/tables/session.constants';
import type { Visit } from '@ui/page/visit';

/**
 * The countdowns of a page that asks for a code from an e-mail. Timers may stop while the user reads the e-mail in
 * another app, so the remaining time comes from the steady clock.
 */
export class CodeClocks {
  /** Seconds until the user is signed out. */
  readonly sessionExpired: WritableSignal<number>;
  /** Seconds until the user may ask for another code. */
  readonly otpGeneratorBloqued = signal<number>(OTP_GENERATOR_BLOCKED);
  private readonly clock = inject(SteadyClock);
  private sessionEnds = 0;
  private resendOpens = 0;

  constructor(validity: number) {
    this.sessionExpired = signal(validity);
  }

  /** Starts both anew, for a code that is valid for so many seconds. */
  restart(validity: number): void {
    const now = this.clock.now();
    this.sessionEnds = now + validity * 1000;
    this.resendOpens = now + OTP_GENERATOR_BLOCKED * 1000;
    this.show();
  }

  run(visit: Visit, expired: () => void): void {
    interval(1000)
      .pipe(visit.whileShown())
      .subscribe(() => (this.sessionExpired() === 0 ? expired() : this.show()));
  }

  private show(): void {
    this.sessionExpired.set(this.secondsUntil(this.sessionEnds));
    this.otpGeneratorBloqued.set(this.secondsUntil(this.resendOpens));
  }

  private secondsUntil(time: number): number {
    return Math.max(0, Math.round((time - this.clock.now()) / 1000));
  }
}
