import { Injectable, inject } from '@angular/core';
import { PlatformService } from './platform.service';

/** Opens addresses of the web. Any other kind of address could run a script or another app, and is ignored. */
@Injectable({ providedIn: 'root' })
export class PhoneBrowserService {
  private readonly native = inject(PlatformService).native;

  /** Over the app, which stays as it is below. */
  async openInApp(address: string): Promise<void> {
    if (!this.native) return this.openOutside(address);
    if (!isWebAddress(address)) return;
    const { Browser } = await import('@capacitor/browser');
    await Browser.open({ url: address });
  }

  /** In a browser window of its own, which cannot reach back into the app. */
  openOutside(address: string): void {
    if (isWebAddress(address)) window.open(address, '_blank', 'noopener,noreferrer');
  }
}

function isWebAddress(address: string): boolean {
  return /^https?:\/\//i.test(address) && URL.canParse(address);
}
