import { Injectable, inject } from '@angular/core';
import { PlatformService } from '../platform.service';
import { UnstoredTexts } from './unstored-texts';

const PREFIX = 'quenora-preference:';

/** Texts that belong to the phone, not to a session: they stay at sign-out. */
@Injectable({ providedIn: 'root' })
export class PhonePreferencesService {
  private readonly native = inject(PlatformService).native;
  private readonly unstored = new UnstoredTexts();

  async get(key: string): Promise<string | null> {
    return this.unstored.get(key) ?? this.read(key);
  }

  /** Doesn't fail: what a full phone refuses is known until the app ends. */
  async set(key: string, value: string): Promise<void> {
    try {
      await this.unstored.hold(key, value, () => this.write(key, value));
    } catch (failure) {
      console.warn('The phone did not store a preference', failure);
    }
  }

  private async read(key: string): Promise<string | null> {
    if (!this.native) return localStorage.getItem(PREFIX + key);
    const { Preferences } = await import('@capacitor/preferences');
    return (await Preferences.get({ key })).value;
  }

  private async write(key: string, value: string): Promise<void> {
    if (!this.native) return localStorage.setItem(PREFIX + key, value);
    const { Preferences } = await import('@capacitor/preferences');
    await Preferences.set({ key, value });
  }
}
