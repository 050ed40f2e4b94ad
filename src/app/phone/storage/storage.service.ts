import { Injectable, inject } from '@angular/core';
import { binaryTextToBytes, bytesToBinaryText } from './bytes';
import { SecureStore } from './secure-store';

const LONE_SURROGATE = /\p{Surrogate}/u;

/**
 * Keeps values between screens and between runs, as JSON in the phone's protected store. No operation
 * fails: each answers how it went. Nothing orders two calls, so wait for a write that something else reads.
 */
@Injectable({ providedIn: 'root' })
export class StorageService {
  private readonly store = inject(SecureStore);

  async exists(key: string): Promise<boolean> {
    return this.succeeds(() => this.store.get(key));
  }

  async set(key: string, value: unknown): Promise<boolean> {
    return this.succeeds(() => this.store.set(key, encode(value)));
  }

  /** Nothing (`undefined`) when the key is missing or unreadable; test with `== null`. */
  async get<T = unknown>(key: string): Promise<T | null | undefined> {
    try {
      const text = await this.store.get(key);
      return text == null ? null : (JSON.parse(decode(text)) as T);
    } catch {
      return undefined;
    }
  }

  async remove(key: string): Promise<boolean> {
    return this.succeeds(() => this.store.remove(key));
  }

  async clear(): Promise<boolean> {
    return this.succeeds(() => this.store.clear());
  }

  private async succeeds(operation: () => Promise<unknown>): Promise<boolean> {
    try {
      await operation();
      return true;
    } catch {
      return false;
    }
  }
}

/** The absent value becomes the text "undefined", which is no JSON and so reads back as absent. */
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
