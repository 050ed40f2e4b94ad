import { Injectable, inject } from '@angular/core';
import { PlatformService } from '../platform.service';

/** The phone's protected storage: texts by key. */
@Injectable({
  providedIn: 'root',
  useFactory: () => (inject(PlatformService).native ? new NativeSecureStore() : new BrowserSecureStore()),
})
export abstract class SecureStore {
  /** Fails when the key is missing. */
  abstract get(key: string): Promise<string | null>;
  abstract set(key: string, text: string): Promise<void>;
  abstract remove(key: string): Promise<void>;
  abstract clear(): Promise<void>;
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
    await (await this.plugin).SecureStorage.clear();
  }

  private async open() {
    const module = await import('@aparajita/capacitor-secure-storage');
    // A backup of an iPhone must not copy these values to another phone.
    await module.SecureStorage.setDefaultKeychainAccess(module.KeychainAccess.whenUnlockedThisDeviceOnly);
    return module;
  }
}

/** For browsers. It doesn't protect the values. */
class BrowserSecureStore extends SecureStore {
  private readonly prefix = 'quenora:';

  async get(key: string): Promise<string | null> {
    const text = localStorage.getItem(this.prefix + key);
    if (text === null) throw new Error('No such key');
    return text;
  }

  async set(key: string, text: string): Promise<void> {
    localStorage.setItem(this.prefix + key, text);
  }

  async remove(key: string): Promise<void> {
    localStorage.removeItem(this.prefix + key);
  }

  async clear(): Promise<void> {
    for (const key of Object.keys(localStorage)) {
      if (key.startsWith(this.prefix)) localStorage.removeItem(key);
    }
  }
}
