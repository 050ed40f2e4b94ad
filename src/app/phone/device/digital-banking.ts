import { Injectable, inject } from '@angular/core';
import { PlatformService } from '../platform.service';
import { shellPlugin } from '../stand-ins/shell-plugin';
import type { DigitalBankingPlugin } from '../stand-ins/shell-plugins.model';
import { STAND_INS } from '../stand-ins/stand-ins.token';

/** The bank's part of the native app, which has the device-risk data. */
@Injectable()
export class DigitalBanking {
  private readonly native = inject(PlatformService).native;
  private readonly standIn = inject(STAND_INS).digitalBanking;

  /** Undefined when there is no such data, as in a plain browser. */
  async getData(): Promise<unknown> {
    const plugin = this.native ? (await shellPlugin<DigitalBankingPlugin>('DigitalBanking'))?.plugin : this.standIn;
    return plugin?.getData();
  }
}
