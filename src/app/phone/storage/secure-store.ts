import { Injectable, inject } from '@angular/core';
import { PlatformService } from '../platform.service';

/** The phone's protected storage: texts by key. Their characters must have the codes 0 to 255. */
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
  private readonly module = import('capacitor-secure-storage-plugin');

  async get(key: string): Promise<string | null> {
    return (await (await this.module).SecureStoragePlugin.get({ key })).value;
  }

  async set(key: string, text: string): Promise<void> {
    await (await this.module).SecureStoragePlugin.set({ key, value: text });
  }

  async remove(key: string): Promise<void> {
    await (await this.module).SecureStoragePlugin.remove({ key });
  }

  async clear(): Promise<void> {
    await (await this.module).SecureStoragePlugin.clear();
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
