import { inject, Injectable } from '@angular/core';
import { firstValueFrom } from 'rxjs';
import { AuthService } from '@bank/auth/auth.service';
import type { TokenRecord } from '@bank/auth/token-record';
import { OpenSession } from '@bank/open-session';
import { SteadyClock } from '@phone/steady-clock';
import { SIGNING_KEY, TOKEN } from '@phone/storage/storage-keys.constants';
import { StorageService } from '@phone/storage/storage.service';

interface StoredHash {
  readonly key: string;
  /** From then on the key must be renewed: ISO text, on the steady clock. */
  readonly expiresIn: string;
}

const GAP_30_SECONDS = 30000;

/** Keeps a valid key for signing operations. */
@Injectable({ providedIn: 'root' })
export class DigitalEvidenceService {
  private readonly auth = inject(AuthService);
  private readonly storage = inject(StorageService);
  private readonly session = inject(OpenSession);
  private readonly clock = inject(SteadyClock);

  /**
   * Renews the key if necessary. Wait for it before sending an operation. It fails only when there is no key at all: the
   * bank decides about an old one. After the end of the session it doesn't answer, so that an operation of this user never
   * continues in the next user's session.
   */
  async getValidHash(): Promise<void> {
    const isOpen = this.session.remember();
    if (!(await this.isHashExpired())) return;
    const bearer = await this.storedToken();
    const key = await this.fetchKey();
    if (!isOpen()) return new Promise<never>(() => undefined);
    // The key belongs to one session token, which has been renewed in the meantime.
    if (bearer !== (await this.storedToken())) return this.getValidHash();
    if (key && bearer) await this.storage.set(SIGNING_KEY, key);
  }

  getStoredHash(): Promise<StoredHash | null | undefined> {
    return this.storage.get<StoredHash>(SIGNING_KEY);
  }

  async isHashExpired(): Promise<boolean> {
    const stored = await this.getStoredHash();
    return !stored || this.clock.now() > Date.parse(stored.expiresIn);
  }

  private async fetchKey(): Promise<StoredHash | undefined> {
    try {
      // A key that doesn't tell how long it is valid serves one operation.
      const { key, expiresIn = 0 } = (await firstValueFrom(this.auth.getValidationKey())).data;
      return { key, expiresIn: new Date(this.clock.now() + expiresIn - GAP_30_SECONDS).toISOString() };
    } catch (failure) {
      if (!(await this.getStoredHash())) throw failure;
      console.warn('The key that signs operations was not renewed', failure);
      return undefined;
    }
  }

  private async storedToken(): Promise<string | undefined> {
    return (await this.storage.get<TokenRecord>(TOKEN))?.token;
  }
}
