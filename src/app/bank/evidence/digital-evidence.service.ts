import { inject, Injectable } from '@angular/core';
import { firstValueFrom } from 'rxjs';
import { AuthService } from '@bank/auth/auth.service';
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

  /** Wait for it before each save. Never fails: without a new key the save itself tells what is wrong. */
  async getValidHash(): Promise<void> {
    if (!(await this.isHashExpired())) return;
    try {
      const { data } = await firstValueFrom(this.auth.getValidationKey());
      await this.saveHash(data.key, new Date(Date.now() + data.expiresIn - GAP_30_SECONDS).toISOString());
    } catch (failure) {
      console.warn('The key that signs operations was not renewed', failure);
    }
  }

  getStoredHash(): Promise<StoredHash | null | undefined> {
    return this.storage.get<StoredHash>(SIGNING_KEY);
  }

  async isHashExpired(): Promise<boolean> {
    const stored = await this.getStoredHash();
    return !stored || Date.now() > Date.parse(stored.expiresIn);
  }

  private async saveHash(key: string, expiresIn: string): Promise<void> {
    // After a sign-out it would wait for the next user, whose operations the bank would refuse.
    if (await this.storage.exists(TOKEN)) await this.storage.set(SIGNING_KEY, { key, expiresIn });
  }
}
