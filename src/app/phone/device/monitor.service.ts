import { Injectable, inject } from '@angular/core';
import { TelemetryProviderUsecase } from '../monitoring/telemetry-provider.usecase';
import { PlatformService } from '../platform.service';
import { DigitalBankingUsecase } from './digital-banking.usecase';

@Injectable({ providedIn: 'root' })
export class MonitorService {
  private readonly digitalBanking = inject(DigitalBankingUsecase);
  private readonly telemetry = inject(TelemetryProviderUsecase);
  private readonly platform = inject(PlatformService);

  /**
   * Device-risk data for sign-ins and operations. The app doesn't read it. Those requests must not be sent without it, that
   * is when it is missing or empty.
   */
  async monitorResponse(): Promise<unknown> {
    try {
      return await this.digitalBanking.getData();
    } catch (failure) {
      const stack = (failure instanceof Error && failure.stack) || '';
      if (this.platform.native) this.telemetry.reportError({ name: 'MonitorError', message: failure, stack });
      return undefined;
    }
  }
}
