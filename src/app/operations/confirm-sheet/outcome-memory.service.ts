import { inject, Injectable } from '@angular/core';
import type { CustomerProfile } from '@bank/customer/customer-profile';
import type { Amount } from '@bank/operation';
import { EncryptionService } from '@phone/storage/encryption.service';
import { PhonePreferencesService } from '@phone/storage/phone-preferences.service';
import { CUSTOMER, UNKNOWN_OUTCOMES } from '@phone/storage/storage-keys.constants';
import { GlobalHelper } from '@shared/helpers/global.helper';
import { taskQueue } from '@shared/helpers/task-queue';

const DAY_MS = 86_400_000;

/** When each operation with an unknown outcome was sent. The key is a hash of the user and the operation. */
type Outcomes = Record<string, readonly number[]>;

/**
 * Identifies what must not be paid twice, such as a bill. It doesn't contain the account that pays, because users may
 * try again with another one. Bills that are paid together are several operations: the next try may contain only some.
 */
export type Operation = string | readonly string[];

/**
 * The operation of sending an amount to an account, from whatever page: some have the amount as a text. An exchange has
 * two amounts, and next time the user may type the other one.
 */
export const moneyTo = (account: unknown, ...amounts: readonly (Amount | undefined)[]): Operation =>
  amounts
    .filter((amount) => amount !== undefined)
    .map(({ amount, currency }) =>
      [String(account).toUpperCase(), GlobalHelper.roundedToFixed(Number(amount)), currency].join(' '),
    );

/** `not done`: the bank has refused the operation, or it was not sent. Earlier tries may still be completed. */
export type Outcome = 'unknown' | 'known' | 'not done';

/**
 * Remembers for a day which operations have an unknown outcome. It still knows them after a restart or a sign-out,
 * because users may sign in again to repeat a payment that seemed to hang.
 */
@Injectable({ providedIn: 'root' })
export class OutcomeMemoryService {
  private readonly preferences = inject(PhonePreferencesService);
  private readonly encryption = inject(EncryptionService);
  private readonly inTurn = taskQueue();
  /**
   * What the phone doesn't have yet, because it didn't tell which outcomes it has. It stays at a sign-out, as on the phone.
   */
  private readonly unwritten: ((outcomes: Outcomes) => Outcomes)[] = [];

  /** Also true when the phone doesn't tell: then nobody knows whether the operation was sent before. */
  async isUnknown(operation: Operation): Promise<boolean> {
    const outcomes = await this.inTurn(() => this.read());
    return !outcomes || (await this.hashes(operation)).some((hash) => hash in outcomes);
  }

  async mark(operation: Operation, outcome: Outcome): Promise<void> {
    const hashes = await this.hashes(operation);
    const write = this.inTurn(async () => {
      const now = Date.now();
      this.unwritten.push((outcomes) => {
        const marked = hashes.map((hash) => {
          const tries = outcomes[hash] ?? [];
          return [hash, { unknown: [...tries, now], 'not done': tries.slice(0, -1), known: [] }[outcome]] as const;
        });
        return { ...outcomes, ...Object.fromEntries(marked) };
      });
      const outcomes = await this.read();
      if (!outcomes) return;
      this.unwritten.length = 0;
      await this.preferences.set(UNKNOWN_OUTCOMES, JSON.stringify(outcomes));
    });
    await write.catch((failure: unknown) => console.warn('An outcome was not remembered', failure));
  }

  private async read(): Promise<Outcomes | undefined> {
    const text = await this.preferences.find(UNKNOWN_OUTCOMES);
    if (text === undefined) return undefined;
    const outcomes = this.unwritten.reduce((earlier, change) => change(earlier), parse(text));
    const recent = Object.entries(outcomes).map(
      ([hash, times]) => [hash, times.filter((time) => time > Date.now() - DAY_MS)] as const,
    );
    // A hash without a try would still tell which payment was made.
    return Object.fromEntries(recent.filter(([, times]) => times.length));
  }

  private async hashes(operation: Operation): Promise<readonly string[]> {
    const customer = await this.encryption.decryptData<CustomerProfile>(CUSTOMER);
    return Promise.all([operation].flat().map((each) => hashOf(`${String(customer?.id)} ${each}`)));
  }
}

async function hashOf(text: string): Promise<string> {
  const digest = new Uint8Array(await crypto.subtle.digest('SHA-256', new TextEncoder().encode(text)));
  return Array.from(digest, (byte) => byte.toString(16).padStart(2, '0')).join('');
}

/** An unreadable value counts as an empty one. Otherwise it would stop every payment. */
function parse(text: string | null): Outcomes {
  try {
    const outcomes = JSON.parse(text ?? '{}') as Outcomes;
    return Object.fromEntries(Object.entries(outcomes).filter(([, times]) => Array.isArray(times)));
  } catch {
    return {};
  }
}
