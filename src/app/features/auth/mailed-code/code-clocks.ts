import { signal, type WritableSignal } from '@angular/core';
import { interval } from 'rxjs';
import { OTP_GENERATOR_BLOCKED } from '@shared/tables/session.constants';
import type { Visit } from '@ui/page/visit';

const inSeconds = (seconds: number): number => Date.now() + seconds * 1000;
const secondsUntil = (time: number): number => Math.max(0, Math.round((time - Date.now()) / 1000));

/**
 * The countdowns of a page that asks for a code from an e-mail. Timers may stop while the user reads the e-mail in
 * another app, so the remaining time comes from the phone's clock.
 */
export class CodeClocks {
  /** Seconds until the user is signed out. */
  readonly sessionExpired: WritableSignal<number>;
  /** Seconds until the user may ask for another code. */
  readonly otpGeneratorBloqued = signal<number>(OTP_GENERATOR_BLOCKED);
  private sessionEnds = 0;
  private resendOpens = 0;

  constructor(validity: number) {
    this.sessionExpired = signal(validity);
  }

  /** Starts both anew, for a code that is valid for so many seconds. */
  restart(validity: number): void {
    this.sessionEnds = inSeconds(validity);
    this.resendOpens = inSeconds(OTP_GENERATOR_BLOCKED);
    this.show();
  }

  run(visit: Visit, expired: () => void): void {
    interval(1000)
      .pipe(visit.whileShown())
      .subscribe(() => (this.sessionExpired() === 0 ? expired() : this.show()));
  }

  private show(): void {
    this.sessionExpired.set(secondsUntil(this.sessionEnds));
    this.otpGeneratorBloqued.set(secondsUntil(this.resendOpens));
  }
}
