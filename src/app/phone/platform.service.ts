import { Injectable, inject } from '@angular/core';
import { Platform } from '@ionic/angular/platform';

/** The native app puts this on the page before the app's scripts run. */
interface ShellBridge {
  isNativePlatform(): boolean;
  getPlatform(): string;
}

/** Normal size of the text in pixels. */
const NORMAL_TEXT = 16;

/**
 * Where the app runs. Android and iOS mean the installed app. Any browser, also on a desktop, counts as the mobile web.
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

  /** How many times larger than normal the user's text is. */
  textGrowth(): number {
    return Math.max(1, parseFloat(getComputedStyle(document.documentElement).fontSize) / NORMAL_TEXT || 1);
  }
}
