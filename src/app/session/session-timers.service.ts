import { inject, Injectable } from '@angular/core';
import { Subject } from 'rxjs';
import type { TokenRecord } from '@bank/auth/token-record';
import { PhoneAppService } from '@phone/phone-app.service';
import { SelphiPluginService } from '@phone/selphi-plugin.service';
import { SteadyClock } from '@phone/steady-clock';
import { TOKEN } from '@phone/storage/storage-keys.constants';
import { StorageService } from '@phone/storage/storage.service';
import {
  DOWNTIME_BACKGROUND,
  SESSION_EXPIRED_ALERT,
  SESSION_EXPIRED_DOWNTIME,
  USER_INACTIVE,
} from '@shared/tables/session.constants';
import { AlertType } from '@shared/texts/alert.types';
import { MESSAGE_SESSION } from '@shared/texts/message-session.constants';
import { AlertService } from '@ui/dialogs/alert.service';
import { DataService } from './data.service';
import { RefreshTokenModalService } from './refresh-token-modal/refresh-token-modal.service';
import { SessionEndService } from './session-end.service';
import { SessionRenewalService } from './session-renewal.service';

type Timer = ReturnType<typeof setTimeout>;

/** A selfie takes up to a minute, and the camera first shows how to take it. */
const DOWNTIME_CAMERA = 3 * 60_000;
/** The countdown ends this much earlier than the token. */
const HEAD_START_SECONDS = 1;

/**
 * The timers of a session. They renew the token of an active user, ask an inactive user whether to stay signed in, and
 * end the session after a minute in the background.
 */
@Injectable({ providedIn: 'root' })
export class SessionTimersService {
  private readonly storage = inject(StorageService);
  private readonly dataService = inject(DataService);
  private readonly phoneApp = inject(PhoneAppService);
  private readonly alertService = inject(AlertService);
  private readonly refreshModal = inject(RefreshTokenModalService);
  private readonly renewal = inject(SessionRenewalService);
  private readonly sessionEnd = inject(SessionEndService);
  private readonly selphi = inject(SelphiPluginService);
  private readonly clock = inject(SteadyClock);

  /** Emits when the user has been away for a minute and nobody is signed in any more, and again when they come back. */
  readonly awayTooLong = new Subject<void>();

  private idle?: Timer;
  private interaction?: Timer;
  private background?: Timer;
  private countdown?: Timer;
  private isActive = true;
  /** When the app went to the background. */
  private leftAt = 0;
  /** How long the user may stay away. */
  private awayLimit = DOWNTIME_BACKGROUND;

  onTouchStart(): void {
    this.handleUserInteraction();
    this.idleUserInactive();
  }

  /** After half a minute without a touch, the token is no longer renewed without asking. */
  idleUserInactive(): void {
    this.dataService.userInactive = false;
    clearTimeout(this.idle);
    this.idle = setTimeout(() => (this.dataService.userInactive = true), USER_INACTIVE * 1000);
  }

  /** Starts to watch when the app goes to the background and comes back. */
  async appState(): Promise<void> {
    await this.phoneApp.onActiveChange((isActive) => void this.activeChanged(isActive));
  }

  /** Starts to watch the token's expiry. Each new value restarts the countdown, null stops it. */
  expiredToken(): void {
    this.dataService.onExpiredToken().subscribe((expiry) => {
      clearInterval(this.countdown);
      if (!expiry) return;
      this.countdown = setInterval(() => {
        // Ticks can't be counted: a page that freezes misses some.
        const remaining = Math.trunc(expiry - this.clock.now() / 1000) - HEAD_START_SECONDS;
        if (remaining > SESSION_EXPIRED_ALERT) return;
        clearInterval(this.countdown);
        // An active user's token only seems to be over when the phone's clock was set forward. The bank knows.
        const isOver = remaining < 0 && (this.dataService.userInactive || !this.isActive);
        void (isOver ? this.sessionEnd.end() : this.refreshToken(remaining));
      }, 1000);
    });
  }

  private handleUserInteraction(): void {
    clearTimeout(this.interaction);
    this.interaction = setTimeout(() => void this.warnIdleUser(), SESSION_EXPIRED_DOWNTIME);
  }

  private async warnIdleUser(): Promise<void> {
    this.dataService.expiredToken = null;
    if (await this.storedLogin()) await this.askIdleUser(SESSION_EXPIRED_ALERT);
  }

  /** The code of the question may be missing when the phone is offline. */
  private async askIdleUser(seconds: number): Promise<void> {
    try {
      await this.refreshModal.presentModal(seconds);
    } catch {
      await this.sessionEnd.signOut();
    }
  }

  private async activeChanged(isActive: boolean): Promise<void> {
    if (this.isActive && !isActive) {
      this.leftAt = this.clock.now();
      // On Android, the camera covers the app, which then counts as being in the background.
      this.awayLimit = this.selphi.isOpen ? DOWNTIME_CAMERA : DOWNTIME_BACKGROUND;
    }
    // Timers stop while the phone sleeps.
    const wasAwayTooLong = !this.isActive && this.clock.now() - this.leftAt >= this.awayLimit;
    this.isActive = isActive;
    // Read this first: after stopping the timer, an inactivity dialog that is due would be missed.
    const login = await this.storedLogin();
    // Reading may take long. By then, the app may be in the foreground again.
    if (this.isActive !== isActive) return;
    clearTimeout(this.background);
    if (isActive) {
      if (wasAwayTooLong && login) return this.lock(login);
      if (wasAwayTooLong) this.awayTooLong.next();
      this.onTouchStart();
      if (login) this.renewal.startCountdown(login);
      return;
    }
    clearTimeout(this.interaction);
    this.background = setTimeout(() => void (login ? this.lock(login) : this.awayTooLong.next()), this.awayLimit);
  }

  private async refreshToken(seconds: number): Promise<void> {
    if (this.dataService.userInactive && !this.selphi.isOpen) return this.askIdleUser(seconds);
    if ((await this.renewal.renew()) === 'refused') await this.sessionEnd.end();
  }

  /** The dialog says that the session has ended, so it ends first. */
  private async lock(login: TokenRecord): Promise<void> {
    if (this.sessionEnd.isLeaving) return;
    clearTimeout(this.interaction);
    await this.sessionEnd.signOut(login);
    // If the sign-in page was still loading this session, it holds the typed password.
    this.awayTooLong.next();
    await this.alertService.dialogShow(
      { ...MESSAGE_SESSION.inactivityUser, type: AlertType.alert, css: 'alert-priority' },
      false,
    );
  }

  private storedLogin(): Promise<TokenRecord | null | undefined> {
    return this.storage.get<TokenRecord>(TOKEN);
  }
}
