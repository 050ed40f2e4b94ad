import { Injectable, inject } from '@angular/core';
import type { DeviceRepository } from './device.repository';
import { PhoneDeviceService } from './phone-device.service';

@Injectable()
export class DeviceService implements DeviceRepository {
  private readonly device = inject(PhoneDeviceService);

  async getId(): Promise<string | null> {
    try {
      return await this.device.identifier();
    } catch {
      return null;
    }
  }
}
