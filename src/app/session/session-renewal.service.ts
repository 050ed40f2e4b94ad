import { inject, Injectable } from '@angular/core';
import { firstValueFrom } from 'rxjs';
import { AuthService } from '@bank/auth/auth.service';
import { readExpiry } from '@bank/auth/jwt';
import type { TokenRecord } from '@bank/auth/token-record';
import { TOKEN } from '@phone/storage/storage-keys.constants';
import { StorageService } from '@phone/storage/storage.service';
import { DataService } from './data.service';
import { SessionService } from './session.service';

/** `late`: the session that asked is over, or another one has begun; its outcome means nothing any more. */
export type Renewal = 'renewed' | 'refused' | 'late';

/** Trades the session token for a new one. */
@Injectable({ providedIn: 'root' })
export class SessionRenewalService {
  private readonly authService = inject(AuthService);
  private readonly storage = inject(StorageService);
  private readonly dataService = inject(DataService);
  private readonly sessionService = inject(SessionService);

  async renew(): Promise<Renewal> {
    const asked = await this.storedToken();
    if (!asked) return 'late';
    const renewed = await firstValueFrom(this.authService.refreshToken()).then(
      ({ data }) => data,
      () => undefined,
    );
    return this.sessionService.inTurn(async () => {
      if ((await this.storedToken()) !== asked) return 'late';
      if (!renewed) return 'refused';
      await this.storage.set(TOKEN, renewed);
      this.startCountdown(renewed);
      return 'renewed';
    });
  }

  /** Counts down to the record's expiry. An unreadable token leaves the countdown as it is. */
  startCountdown(login: TokenRecord): void {
    const expiry = readExpiry(login.token);
    if (expiry) this.dataService.expiredToken = expiry.exp;
  }

  private async storedToken(): Promise<string | undefined> {
    return (await this.storage.get<TokenRecord>(TOKEN))?.token;
  }
}
