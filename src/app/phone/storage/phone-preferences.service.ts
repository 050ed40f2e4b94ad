import { Injectable, inject } from '@angular/core';
import { PlatformService } from '../platform.service';

const PREFIX = 'quenora-preference:';

/** Texts that belong to the phone, not to a session: they stay at sign-out. */
@Injectable({ providedIn: 'root' })
export class PhonePreferencesService {
  private readonly native = inject(PlatformService).native;

  async get(key: string): Promise<string | null> {
    if (!this.native) return localStorage.getItem(PREFIX + key);
    const { Preferences } = await import('@capacitor/preferences');
    return (await Preferences.get({ key })).value;
  }

  async set(key: string, value: string): Promise<void> {
    if (!this.native) return localStorage.setItem(PREFIX + key, value);
    const { Preferences } = await import('@capacitor/preferences');
    await Preferences.set({ key, value });
  }
}
