import { Injectable, inject } from '@angular/core';
import { Platform } from '@ionic/angular/platform';
import { map, merge } from 'rxjs';
import { PlatformService } from './platform.service';

/** The keyboard on the screen. */
@Injectable({ providedIn: 'root' })
export class PhoneKeyboardService {
  private readonly platform = inject(PlatformService);
  private readonly kit = inject(Platform);

  /** True once the keyboard stands, false once it is gone. */
  readonly shown = merge(
    this.kit.keyboardDidShow.pipe(map(() => true)),
    this.kit.keyboardDidHide.pipe(map(() => false)),
  );

  async hide(): Promise<void> {
    if (!this.platform.native) return;
    const { Keyboard } = await import('@capacitor/keyboard');
    await Keyboard.hide();
  }

  /** The strip above the keyboard whose button closes it: phone keypads have no such key on iOS. */
  async showAccessoryBar(): Promise<void> {
    if (!this.platform.ios) return;
    const { Keyboard } = await import('@capacitor/keyboard');
    await Keyboard.setAccessoryBarVisible({ isVisible: true });
  }
}
