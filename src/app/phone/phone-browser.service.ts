import { Injectable, inject } from '@angular/core';
import { protocolOf } from '@shared/helpers/protocol-of';
import { PlatformService } from './platform.service';

/** Opens web addresses. It ignores other addresses, which could run a script or another app. */
@Injectable({ providedIn: 'root' })
export class PhoneBrowserService {
  private readonly native = inject(PlatformService).native;

  /** Opens the page above the app, which stays as it is. */
  async openInApp(address: string): Promise<void> {
    if (!this.native) return this.openOutside(address);
    if (!isWebAddress(address)) return;
    const { Browser } = await import('@capacitor/browser');
    await Browser.open({ url: address });
  }

  /**
   * Opens the page in its own browser window, without access to the app. Only call it directly in a tap's handler:
   * iPhones open no window after an `await`.
   */
  openOutside(address: string): void {
    if (isWebAddress(address)) window.open(address, '_blank', 'noopener,noreferrer');
  }
}

function isWebAddress(address: string): boolean {
  return ['http:', 'https:'].includes(protocolOf(address) ?? '');
}
