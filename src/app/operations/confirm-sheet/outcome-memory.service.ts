import { inject, Injectable } from '@angular/core';
import type { CustomerProfile } from '@bank/customer/customer-profile';
import { EncryptionService } from '@phone/storage/encryption.service';
import { PhonePreferencesService } from '@phone/storage/phone-preferences.service';
import { CUSTOMER, UNKNOWN_OUTCOMES } from '@phone/storage/storage-keys.constants';

const DAY_MS = 86_400_000;

/** When each operation with an unknown outcome was sent. The key is a hash of the user and the operation. */
type Outcomes = Record<string, number>;

/**
 * Remembers for a day which operations have an unknown outcome. It still knows them after a restart or a sign-out,
 * because users may sign in again to repeat a payment that seemed to hang.
 */
@Injectable({ providedIn: 'root' })
export class OutcomeMemoryService {
  private readonly preferences = inject(PhonePreferencesService);
  private readonly encryption = inject(EncryptionService);
  private lastWrite: Promise<unknown> = Promise.resolve();

  async isUnknown(operation: string): Promise<boolean> {
    await this.lastWrite;
    return (await this.hash(operation)) in (await this.read());
  }

  async mark(operation: string, outcome: 'known' | 'unknown'): Promise<void> {
    const hash = await this.hash(operation);
    const write = this.lastWrite.then(async () => {
      const { [hash]: _, ...others } = await this.read();
      const outcomes = outcome === 'known' ? others : { ...others, [hash]: Date.now() };
      await this.preferences.set(UNKNOWN_OUTCOMES, JSON.stringify(outcomes));
    });
    this.lastWrite = write.catch((failure: unknown) => console.warn('An outcome was not remembered', failure));
    await this.lastWrite;
  }

  private async read(): Promise<Outcomes> {
    const outcomes = JSON.parse((await this.preferences.get(UNKNOWN_OUTCOMES)) ?? '{}') as Outcomes;
    return Object.fromEntries(Object.entries(outcomes).filter(([, time]) => time > Date.now() - DAY_MS));
  }

  private async hash(operation: string): Promise<string> {
    const customer = await this.encryption.decryptData<CustomerProfile>(CUSTOMER);
    const text = new TextEncoder().encode(`${customer?.id} ${operation}`);
    const digest = new Uint8Array(await crypto.subtle.digest('SHA-256', text));
    return Array.from(digest, (byte) => byte.toString(16).padStart(2, '0')).join('');
  }
}
