import { inject, Injectable } from '@angular/core';
import { firstValueFrom } from 'rxjs';
import { AuthService } from '@bank/auth/auth.service';
import type { TokenRecord } from '@bank/auth/token-record';
import { SIGNING_KEY, TOKEN } from '@phone/storage/storage-keys.constants';
import { StorageService } from '@phone/storage/storage.service';

interface StoredHash {
  readonly key: string;
  /** Instant from which the key is renewed, as ISO text. */
  readonly expiresIn: string;
}

const GAP_30_SECONDS = 30000;

/** Keeps the key with which operations are signed. */
@Injectable({ providedIn: 'root' })
export class DigitalEvidenceService {
  private readonly auth = inject(AuthService);
  private readonly storage = inject(StorageService);

  /** Goes up with each session that ends. */
  private session = 0;

  /**
   * Wait for it before each save. Never fails: without a new key the save itself tells what is wrong. Once the session
   * is over it does not answer either, so that no operation of this user goes on in the name of the next.
   */
  async getValidHash(): Promise<void> {
    if (!(await this.isHashExpired())) return;
    const { session } = this;
    const bearer = await this.storedToken();
    const key = await this.fetchKey();
    if (session !== this.session) return new Promise<never>(() => undefined);
    // The bank gives the key to one token. That one was renewed meanwhile.
    if (bearer !== (await this.storedToken())) return this.getValidHash();
    if (key && bearer) await this.storage.set(SIGNING_KEY, key);
  }

  /** Ends every wait for a key. */
  endSession(): void {
    this.session += 1;
  }

  getStoredHash(): Promise<StoredHash | null | undefined> {
    return this.storage.get<StoredHash>(SIGNING_KEY);
  }

  async isHashExpired(): Promise<boolean> {
    const stored = await this.getStoredHash();
    return !stored || Date.now() > Date.parse(stored.expiresIn);
  }

  private async fetchKey(): Promise<StoredHash | undefined> {
    try {
      const { key, expiresIn } = (await firstValueFrom(this.auth.getValidationKey())).data;
      return { key, expiresIn: new Date(Date.now() + expiresIn - GAP_30_SECONDS).toISOString() };
    } catch (failure) {
      console.warn('The key that signs operations was not renewed', failure);
      return undefined;
    }
  }

  private async storedToken(): Promise<string | undefined> {
    return (await this.storage.get<TokenRecord>(TOKEN))?.token;
  }
}
