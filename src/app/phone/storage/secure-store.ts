import { Injectable, inject } from '@angular/core';
import { attempt } from '@shared/helpers/attempt';
import { PlatformService } from '../platform.service';
import { PHONE_KEYS } from './storage-keys.constants';

/** After a phone has ignored `clear` for this long, its values are deleted one by one. */
const CLEAR_LIMIT_MS = 1000;

const SHARED: readonly string[] = PHONE_KEYS;

/** The phone's protected storage: texts by key. */
@Injectable({
  providedIn: 'root',
  useFactory: () =>
    inject(PlatformService).native ? new RememberingStore(new NativeSecureStore()) : new BrowserSecureStore(),
})
export abstract class SecureStore {
  /** Fails when the key is missing. */
  abstract get(key: string): Promise<string | null>;
  abstract set(key: string, text: string): Promise<void>;
  abstract remove(key: string): Promise<void>;
  abstract clear(): Promise<void>;
}

/**
 * Remembers what the phone's storage holds, because each of its calls takes up to 60 ms. Not for browsers, where another
 * tab may change a value. Each call starts a new entry for its key, so nothing is remembered of calls that overlapped.
 */
export class RememberingStore extends SecureStore {
  private readonly entries = new Map<string, { text?: string | null }>();
  /**
   * The keys written since the last `clear`. All others count as missing, because a phone may refuse or ignore the call,
   * and the next user must not get the values of the last one.
   */
  private written?: Set<string>;

  constructor(private readonly store: SecureStore) {
    super();
  }

  async get(key: string): Promise<string | null> {
    if (this.written?.has(key) === false) throw new Error('No such key');
    const known = this.entries.get(key)?.text;
    return known === undefined ? (this.newEntry(key).text = await this.store.get(key)) : known;
  }

  async set(key: string, text: string): Promise<void> {
    const entry = this.newEntry(key);
    try {
      await this.store.set(key, text);
      this.written?.add(key);
      entry.text = text;
    } finally {
      if (this.entries.get(key) !== entry) this.entries.delete(key);
    }
  }

  async remove(key: string): Promise<void> {
    this.entries.delete(key);
    await this.store.remove(key).finally(() => this.entries.delete(key));
  }

  async clear(): Promise<void> {
    this.entries.clear();
    this.written = new Set();
    await this.store.clear().finally(() => this.entries.clear());
  }

  private newEntry(key: string): { text?: string | null } {
    const entry = {};
    this.entries.set(key, entry);
    return entry;
  }
}

class NativeSecureStore extends SecureStore {
  private readonly plugin = this.open();

  async get(key: string): Promise<string | null> {
    const text = await (await this.plugin).SecureStorage.getItem(key);
    if (text === null) throw new Error('No such key');
    return text;
  }

  async set(key: string, text: string): Promise<void> {
    await (await this.plugin).SecureStorage.setItem(key, text);
  }

  async remove(key: string): Promise<void> {
    await (await this.plugin).SecureStorage.removeItem(key);
  }

  async clear(): Promise<void> {
    const { SecureStorage } = await this.plugin;
    const cleared = await attempt(() => SecureStorage.clear().then(() => true), CLEAR_LIMIT_MS);
    if (cleared) return;
    const keys = await attempt(() => SecureStorage.keys(), CLEAR_LIMIT_MS);
    // Later, this would delete values of the next session.
    if (!keys) throw new Error('The phone does not delete its values');
    await Promise.all(keys.map((key) => SecureStorage.removeItem(key)));
  }

  private async open() {
    const module = await import('@aparajita/capacitor-secure-storage');
    // A backup of an iPhone must not copy these values to another phone.
    await module.SecureStorage.setDefaultKeychainAccess(module.KeychainAccess.whenUnlockedThisDeviceOnly);
    return module;
  }
}

/** For browsers. It doesn't protect the values. Each tab has the values of its own session. */
class BrowserSecureStore extends SecureStore {
  private readonly prefix = 'quenora:';

  async get(key: string): Promise<string | null> {
    const text = this.areaOf(key).getItem(this.prefix + key);
    if (text === null) throw new Error('No such key');
    return text;
  }

  async set(key: string, text: string): Promise<void> {
    this.areaOf(key).setItem(this.prefix + key, text);
  }

  async remove(key: string): Promise<void> {
    this.areaOf(key).removeItem(this.prefix + key);
  }

  async clear(): Promise<void> {
    for (const area of [sessionStorage, localStorage]) {
      for (const key of Object.keys(area)) {
        if (key.startsWith(this.prefix)) area.removeItem(key);
      }
    }
  }

  private areaOf(key: string): Storage {
    return SHARED.includes(key) ? localStorage : sessionStorage;
  }
}
