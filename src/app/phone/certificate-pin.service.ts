import { Injectable, inject } from '@angular/core';
import { PlatformService } from './platform.service';
import { shellPlugin } from './stand-ins/shell-plugin';
import type { CertificatePinPlugin, PinAnswer } from './stand-ins/shell-plugins.model';
import { STAND_INS } from './stand-ins/stand-ins.token';

/** Checks that a server shows the certificate that the app was built for. */
@Injectable({ providedIn: 'root' })
export class CertificatePinService {
  private readonly native = inject(PlatformService).native;
  private readonly standIn = inject(STAND_INS).certificatePin;

  /** False in a browser, where the app can't read the certificate. */
  readonly available = this.native || this.standIn !== undefined;

  async check(origin: string, fingerprint: string): Promise<PinAnswer> {
    const pin = this.native ? (await shellPlugin<CertificatePinPlugin>('CertificatePin'))?.plugin : this.standIn;
    return pin ? pin.check({ origin, fingerprint }) : {};
  }
}
