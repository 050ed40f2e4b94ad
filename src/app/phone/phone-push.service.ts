import { Injectable, inject } from '@angular/core';
import { PlatformService } from './platform.service';
import { shellPlugin } from './stand-ins/shell-plugin';
import type { PushPlugin, PushRegistration } from './stand-ins/shell-plugins.model';

/** Registration of this installation for push messages. A browser has none. */
@Injectable({ providedIn: 'root' })
export class PhonePushService {
  private readonly native = inject(PlatformService).native;

  async registration(): Promise<PushRegistration> {
    const push = this.native ? await shellPlugin<PushPlugin>('BankPush') : null;
    return push ? push.plugin.getRegistration() : {};
  }
}
