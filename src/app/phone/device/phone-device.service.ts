import { Injectable, inject } from '@angular/core';
import { PlatformService } from '../platform.service';

export interface PhoneDevice {
  readonly androidApiLevel?: number;
  readonly manufacturer?: string;
  readonly model?: string;
}

const BROWSER_ID = 'quenora-device';

@Injectable({ providedIn: 'root' })
export class PhoneDeviceService {
  private readonly native = inject(PlatformService).native;

  /** The id stays the same for this installation. In a browser the app makes its own, so that no plugin is loaded. */
  async identifier(): Promise<string> {
    if (this.native) {
      const { Device } = await import('@capacitor/device');
      return (await Device.getId()).identifier;
    }
    const identifier = localStorage.getItem(BROWSER_ID) ?? crypto.randomUUID();
    localStorage.setItem(BROWSER_ID, identifier);
    return identifier;
  }

  async info(): Promise<PhoneDevice> {
    const { Device } = await import('@capacitor/device');
    const { androidSDKVersion, manufacturer, model } = await Device.getInfo();
    return { androidApiLevel: androidSDKVersion, manufacturer, model };
  }
}
