import { Injectable, inject } from '@angular/core';
import { Platform } from '@ionic/angular/platform';
import { map, merge } from 'rxjs';
import { PlatformService } from './platform.service';

/** The phone's on-screen keyboard. */
@Injectable({ providedIn: 'root' })
export class PhoneKeyboardService {
  private readonly platform = inject(PlatformService);
  private readonly kit = inject(Platform);

  /** True once the keyboard is open, false once it is closed. */
  readonly shown = merge(
    this.kit.keyboardDidShow.pipe(map(() => true)),
    this.kit.keyboardDidHide.pipe(map(() => false)),
  );

  async hide(): Promise<void> {
    if (!this.platform.native) return;
    const { Keyboard } = await import('@capacitor/keyboard');
    await Keyboard.hide();
  }

  /** Shows the bar above the keyboard with a button to close it: number pads have no such key on iOS. */
  async showAccessoryBar(): Promise<void> {
    if (!this.platform.ios) return;
    const { Keyboard } = await import('@capacitor/keyboard');
    await Keyboard.setAccessoryBarVisible({ isVisible: true });
  }
}
