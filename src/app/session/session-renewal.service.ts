import { inject, Injectable } from '@angular/core';
import { defer, firstValueFrom, retry, takeUntil, throwError, timeout, timer } from 'rxjs';
import type { ApiFailure } from '@bank/api-answer';
import { AuthService } from '@bank/auth/auth.service';
import { readExpiry } from '@bank/auth/jwt';
import type { TokenRecord } from '@bank/auth/token-record';
import { TOKEN } from '@phone/storage/storage-keys.constants';
import { StorageService } from '@phone/storage/storage.service';
import { SESSION_EXPIRED_ALERT } from '@shared/tables/session.constants';
import { DataService } from './data.service';
import { SessionService } from './session.service';

/** `late`: the session that asked is over, or another one has begun; its outcome means nothing any more. */
export type Renewal = 'renewed' | 'refused' | 'late';

/** A lost renewal is repeated for as long as the session token lasts when the renewal begins. */
const TRIES_MS = SESSION_EXPIRED_ALERT * 1000;
const TRY_MS = 8000;
const PAUSE_MS = 1000;

/** Trades the session token for a new one. */
@Injectable({ providedIn: 'root' })
export class SessionRenewalService {
  private readonly authService = inject(AuthService);
  private readonly storage = inject(StorageService);
  private readonly dataService = inject(DataService);
  private readonly sessionService = inject(SessionService);
  /** The token whose countdown began last, and when it ends by this phone's clock. */
  private ending?: { readonly token: string; readonly at: number | undefined };

  async renew(): Promise<Renewal> {
    const asked = await this.storedToken();
    if (!asked) return 'late';
    const renewed = await this.ask();
    return this.sessionService.inTurn(async () => {
      if ((await this.storedToken()) !== asked) return 'late';
      if (!renewed) return 'refused';
      await this.storage.set(TOKEN, renewed);
      this.startCountdown(renewed);
      return 'renewed';
    });
  }

  /**
   * Counts down to the record's end. Call it as soon as the record arrives: a token's life begins then, since the
   * phone's clock may be wrong. An unreadable token leaves the countdown as it is.
   */
  startCountdown({ token }: TokenRecord): void {
    if (this.ending?.token !== token) {
      const times = readExpiry(token);
      if (!times) return;
      const { exp, iat } = times;
      const isTimed = exp !== undefined && iat !== undefined;
      this.ending = { token, at: isTimed ? Math.floor(Date.now() / 1000) + exp - iat : exp };
    }
    this.dataService.expiredToken = this.ending.at;
  }

  /** Nothing when the bank refuses, or stays out of reach for too long. */
  private ask(): Promise<TokenRecord | undefined> {
    const answer = defer(() => this.authService.refreshToken()).pipe(
      timeout(TRY_MS),
      retry({ delay: (failure) => (isRefusal(failure) ? throwError(() => failure as unknown) : timer(PAUSE_MS)) }),
      takeUntil(timer(TRIES_MS)),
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
