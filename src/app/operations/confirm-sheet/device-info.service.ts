import { inject, Injectable } from '@angular/core';
import type { DeviceEvidence } from '@bank/save-operation';
import { PhoneDeviceService } from '@phone/device/phone-device.service';

@Injectable({ providedIn: 'root' })
export class DeviceInfoService {
  private readonly device = inject(PhoneDeviceService);

  /** Maker and model of the phone, which the bank stores with each operation. */
  async getDeviceInfo(): Promise<DeviceEvidence> {
    const { manufacturer, model } = await this.device.info();
    return { deviceType: manufacturer || null, deviceModel: model || null };
  }
}
