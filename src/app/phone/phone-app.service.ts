import { Injectable, inject } from '@angular/core';
import { PlatformService } from './platform.service';
import type { StopListening } from './stand-ins/stand-ins.model';
import { STAND_INS } from './stand-ins/stand-ins.token';

/** The installed app: its version, whether it is in the foreground, and links that open it. */
@Injectable({ providedIn: 'root' })
export class PhoneAppService {
  private readonly native = inject(PlatformService).native;
  private readonly standIns = inject(STAND_INS);

  /** Fails in a browser, where no app is installed. */
  async version(): Promise<string> {
    const { App } = await import('@capacitor/app');
    return (await App.getInfo()).version;
  }

  /** Reports when the app goes to the background (false) and when it comes back (true). */
  async onActiveChange(listener: (isActive: boolean) => void): Promise<StopListening> {
    if (this.native) {
      const { App } = await import('@capacitor/app');
      const handle = await App.addListener('appStateChange', ({ isActive }) => listener(isActive));
      return () => void handle.remove();
    }
    const onVisibility = (): void => listener(document.visibilityState === 'visible');
    document.addEventListener('visibilitychange', onVisibility);
    const stopStandIn = this.standIns.listen?.('app-state', ({ isActive }) => listener(isActive));
    return () => {
      document.removeEventListener('visibilitychange', onVisibility);
      stopStandIn?.();
    };
  }

  /** Reports the address of each link that opens the app. In a browser, a link loads the page again instead. */
  async onUrlOpen(listener: (url: string) => void): Promise<StopListening> {
    if (!this.native) return this.standIns.listen?.('app-url-open', ({ url }) => listener(url)) ?? (() => undefined);
    const { App } = await import('@capacitor/app');
    const handle = await App.addListener('appUrlOpen', ({ url }) => listener(url));
    return () => void handle.remove();
  }

  /** Ends all listeners of the installed app, also those of other services. */
  async removeAllListeners(): Promise<void> {
    if (!this.native) return;
    const { App } = await import('@capacitor/app');
    await App.removeAllListeners();
  }
}
