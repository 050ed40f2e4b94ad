import { Injectable, inject } from '@angular/core';
import { PlatformService } from './platform.service';

/** Splash screen, status bar and the system's bars above and below the app. A browser has none of them. */
@Injectable({ providedIn: 'root' })
export class PhoneDisplayService {
  private readonly platform = inject(PlatformService);

  async hideSplash(): Promise<void> {
    if (!this.platform.native) return;
    const { SplashScreen } = await import('@capacitor/splash-screen');
    await SplashScreen.hide();
  }

  /** Android only. The app fills the whole screen, and the system's bars get one colour. */
  async enableEdgeToEdge(color: string): Promise<void> {
    if (!this.platform.android) return;
    const { EdgeToEdge } = await import('@capawesome/capacitor-android-edge-to-edge-support');
    await EdgeToEdge.enable();
    // The plugin makes the web view smaller, so the pages must not leave room for the system's bars as well.
    for (const side of ['top', 'right', 'bottom', 'left']) {
      document.documentElement.style.setProperty(`--ion-safe-area-${side}`, '0px');
    }
    await EdgeToEdge.setBackgroundColor({ color });
  }

  async disableEdgeToEdge(): Promise<void> {
    if (!this.platform.android) return;
    const { EdgeToEdge } = await import('@capawesome/capacitor-android-edge-to-edge-support');
    await EdgeToEdge.disable();
  }

  async darkStatusBar(): Promise<void> {
    if (!this.platform.native) return;
    const { StatusBar, Style } = await import('@capacitor/status-bar');
    await StatusBar.setStyle({ style: Style.Dark });
  }

  async hideStatusBar(): Promise<void> {
    if (!this.platform.native) return;
    const { StatusBar } = await import('@capacitor/status-bar');
    await StatusBar.hide();
  }
}
