import { NgModule } from '@angular/core';
import { AnalitycRepository } from '@analytics/analityc.repository';
import { AnalitycService } from '@analytics/analityc.service';
import { KeyboardRepository } from '@bank/auth/keyboard.repository';
import { KeyboardService } from '@bank/auth/keyboard.service';
import { DeviceRepository } from '@phone/device/device.repository';
import { DeviceService } from '@phone/device/device.service';
import { DigitalBanking } from '@phone/device/digital-banking';
import { DigitalBankingRepository } from '@phone/device/digital-banking.repository';
import { DigitalBankingService } from '@phone/device/digital-banking.service';
import { TelemetryProviderRepository } from '@phone/monitoring/telemetry-provider.repository';
import { TelemetryProviderService } from '@phone/monitoring/telemetry-provider.service';

/** The implementation of each repository. */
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
