import { Injectable, inject } from '@angular/core';
import { attempt } from '@shared/helpers/attempt';
import { binaryTextToBytes, bytesToBinaryText } from './bytes';
import { SecureStore } from './secure-store';
import { UnstoredTexts } from './unstored-texts';

const LONE_SURROGATE = /\p{Surrogate}/u;

/**
 * Stores values as JSON in the phone's protected storage. Operations don't fail: they answer whether they succeeded. A
 * phone that doesn't answer in time counts as a failure, because sign-in and sign-out wait for it. Two calls may finish
 * in any order, so wait for a write before something else reads the value.
 */
@Injectable({ providedIn: 'root' })
export class StorageService {
  private readonly store = inject(SecureStore);
  private readonly unstored = new UnstoredTexts();

  async exists(key: string): Promise<boolean> {
    return this.succeeds(() => this.read(key));
  }

  async set(key: string, value: unknown): Promise<boolean> {
    return this.succeeds(() => {
      const text = encode(value);
      return this.unstored.hold(key, text, () => this.store.set(key, text));
    });
  }

  /** `undefined` when the key is missing or unreadable. Test with `== null`: a stored null is possible too. */
  async get<T = unknown>(key: string): Promise<T | null | undefined> {
    return attempt(async () => {
      const text = await this.read(key);
      return text == null ? null : (JSON.parse(decode(text)) as T);
    });
  }

  async remove(key: string): Promise<boolean> {
    this.unstored.forget(key);
    return this.succeeds(() => this.store.remove(key));
  }

  async clear(): Promise<boolean> {
    this.unstored.forgetAll();
    return this.succeeds(() => this.store.clear());
  }

  private async read(key: string): Promise<string | null> {
    return this.unstored.get(key) ?? this.store.get(key);
  }

  private async succeeds(operation: () => Promise<unknown>): Promise<boolean> {
    const done = await attempt(async () => {
      await operation();
      return true;
    });
    return done ?? false;
  }
}

/** `undefined` is stored as the text "undefined", which is no JSON and is therefore read as `undefined`. */
function encode(value: unknown): string {
  const json = JSON.stringify(value, (_key, member: unknown) => {
    if (typeof member === 'string' && LONE_SURROGATE.test(member)) throw new Error('Text without a UTF-8 form');
    return member;
  });
  return bytesToBinaryText(new TextEncoder().encode(String(json)));
}

function decode(text: string): string {
  return new TextDecoder('utf-8', { fatal: true }).decode(binaryTextToBytes(text));
}
