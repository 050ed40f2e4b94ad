import { Injectable, inject } from '@angular/core';
import { attempt } from '@shared/helpers/attempt';
import { PlatformService } from '../platform.service';
import { UnstoredTexts } from './unstored-texts';

const PREFIX = 'quenora-preference:';

/** Texts that belong to the phone, not to a session: they stay at sign-out. */
@Injectable({ providedIn: 'root' })
export class PhonePreferencesService {
  private readonly native = inject(PlatformService).native;
  private readonly unstored = new UnstoredTexts();

  /** Null also when the phone doesn't tell. */
  async get(key: string): Promise<string | null> {
    return (await this.find(key)) ?? null;
  }

  /** Null when the phone has no such value, and `undefined` when it fails or doesn't answer in time. */
  async find(key: string): Promise<string | null | undefined> {
    return this.unstored.get(key) ?? attempt(() => this.read(key));
  }

  /** Doesn't fail: what the phone refuses, or doesn't confirm in time, is known until the app ends. */
  async set(key: string, value: string): Promise<void> {
    const stored = this.unstored.hold(key, value, () => this.write(key, value));
    await attempt(() =>
      stored.catch((failure: unknown) => console.warn('The phone did not store a preference', failure)),
    );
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
