import { Injectable, inject } from '@angular/core';
import { PlatformService } from './platform.service';
import { shellPlugin } from './stand-ins/shell-plugin';
import type { DeepLinkNative } from './stand-ins/shell-plugins.model';

@Injectable({ providedIn: 'root' })
export class DeepLinkPlugin {
  private readonly native = inject(PlatformService).native;

  async removeAllListeners(): Promise<void> {
    if (this.native) await (await shellPlugin<DeepLinkNative>('DeepLinkPlugin'))?.plugin.removeAllListeners();
  }
}
