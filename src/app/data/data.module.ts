import { NgModule } from '@angular/core';
import { AnalitycRepository } from '@domain/repositories/analityc.repository';
import { DeviceRepository } from '@domain/repositories/device.repository';
import { DigitalBankingRepository } from '@domain/repositories/digital-banking.repository';
import { KeyboardRepository } from '@domain/repositories/keyboard.repository';
import { TelemetryProviderRepository } from '@domain/repositories/telemetry-provider.repository';
import { DigitalBanking } from '@infra/native/digital-banking';
import { AnalitycService } from './analytics/analityc.service';
import { TelemetryProviderService } from './analytics/telemetry-provider.service';
import { DeviceService } from './plugins/device.service';
import { DigitalBankingService } from './plugins/digital-banking.service';
import { KeyboardService } from './services/keyboard.service';

/** Who does the work behind each repository of the domain. */
@NgModule({
  providers: [
    DigitalBanking,
    { provide: TelemetryProviderRepository, useExisting: TelemetryProviderService },
    { provide: AnalitycRepository, useClass: AnalitycService },
    { provide: DigitalBankingRepository, useClass: DigitalBankingService },
    { provide: DeviceRepository, useClass: DeviceService },
    { provide: KeyboardRepository, useClass: KeyboardService },
  ],
})
export class DataModule {}
