import { inject, Injectable } from '@angular/core';
import { defer, firstValueFrom, merge, retry, takeUntil, throwError, timeout, timer } from 'rxjs';
import type { ApiFailure } from '@bank/api-answer';
import { AuthService } from '@bank/auth/auth.service';
import { readExpiry } from '@bank/auth/jwt';
import type { TokenRecord } from '@bank/auth/token-record';
import { OpenSession } from '@bank/open-session';
import { SteadyClock } from '@phone/steady-clock';
import { TOKEN } from '@phone/storage/storage-keys.constants';
import { StorageService } from '@phone/storage/storage.service';
import { SESSION_EXPIRED_ALERT } from '@shared/tables/session.constants';
import { DataService } from './data.service';
import { SessionStorageService } from './session-storage.service';

/** `late`: the session has ended or a new one has started, so the result doesn't matter. */
export type Renewal = 'renewed' | 'refused' | 'late';

/** A failed renewal is repeated until the session token expires. */
const RETRY_LIMIT_MS = SESSION_EXPIRED_ALERT * 1000;
const ANSWER_LIMIT_MS = 8000;
const RETRY_PAUSE_MS = 1000;

/** Replaces the session token by a new one. */
@Injectable({ providedIn: 'root' })
export class SessionRenewalService {
  private readonly authService = inject(AuthService);
  private readonly storage = inject(StorageService);
  private readonly dataService = inject(DataService);
  private readonly sessionStorage = inject(SessionStorageService);
  private readonly openSession = inject(OpenSession);
  private readonly clock = inject(SteadyClock);
  /** The current token, and when it expires on the steady clock. */
  private ending?: { readonly token: string; readonly at: number | undefined };

  async renew(): Promise<Renewal> {
    const asked = await this.storedToken();
    if (!asked) return 'late';
    const isOpen = this.openSession.remember();
    const renewed = await this.ask();
    return this.sessionStorage.inTurn(async () => {
      if (!isOpen() || (await this.storedToken()) !== asked) return 'late';
      if (!renewed) return 'refused';
      await this.storage.set(TOKEN, renewed);
      this.startCountdown(renewed);
      return 'renewed';
    });
  }

  /**
   * Starts the countdown to the end of the token. Call it as soon as the token arrives: the time is counted from then
   * on, because the phone's clock may be wrong. An unreadable token doesn't change the countdown.
   */
  startCountdown({ token }: TokenRecord): void {
    if (this.ending?.token !== token) {
      const times = readExpiry(token);
      if (!times) return;
      const { exp, iat } = times;
      const isTimed = exp !== undefined && iat !== undefined;
      this.ending = { token, at: isTimed ? Math.floor(this.clock.now() / 1000) + exp - iat : exp };
    }
    this.dataService.expiredToken = this.ending.at;
  }

  /** `undefined` when the bank refuses or can't be reached for too long, and when the session ends first. */
  private ask(): Promise<TokenRecord | undefined> {
    const answer = defer(() => this.authService.refreshToken()).pipe(
      timeout(ANSWER_LIMIT_MS),
      retry({
        delay: (failure) => (isRefusal(failure) ? throwError(() => failure as unknown) : timer(RETRY_PAUSE_MS)),
      }),
      takeUntil(merge(timer(RETRY_LIMIT_MS), this.openSession.ended$)),
    );
    return firstValueFrom(answer).then(
      ({ data }) => data,
      () => undefined,
    );
  }

  private async storedToken(): Promise<string | undefined> {
    return (await this.storage.get<TokenRecord>(TOKEN))?.token;
  }
}

const isRefusal = ({ status = 0 }: ApiFailure): boolean => status >= 400 && status < 500;
