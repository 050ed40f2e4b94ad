import { Injectable, inject } from '@angular/core';
import { Platform } from '@ionic/angular/platform';

/** What the native shell puts on the page before any script of the app runs. */
interface ShellBridge {
  isNativePlatform(): boolean;
  getPlatform(): string;
}

/**
 * Tells where the app runs. Android and iOS mean the installed app; any browser, on a phone or
 * on a desk, is the mobile web.
 */
@Injectable({ providedIn: 'root' })
export class PlatformService {
  private readonly kit = inject(Platform);
  private readonly shell = (globalThis as { Capacitor?: ShellBridge }).Capacitor;

  readonly native = this.shell?.isNativePlatform() ?? false;
  readonly android = this.native && this.shell?.getPlatform() === 'android';
  readonly ios = this.native && this.shell?.getPlatform() === 'ios';

  async ready(): Promise<void> {
    await this.kit.ready();
  }

  /** Width of the window in CSS pixels. */
  width(): number {
    return this.kit.width();
  }

  /** Height of the window in CSS pixels. */
  height(): number {
    return this.kit.height();
  }
}
