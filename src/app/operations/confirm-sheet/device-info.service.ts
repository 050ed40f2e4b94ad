import { inject, Injectable } from '@angular/core';
import type { DeviceEvidence } from '@bank/save-operation';
import { PhoneDeviceService } from '@phone/device/phone-device.service';
import { attempt } from '@shared/helpers/attempt';

@Injectable({ providedIn: 'root' })
export class DeviceInfoService {
  private readonly device = inject(PhoneDeviceService);

  /** Maker and model, which the bank stores with each operation. Null when the phone doesn't tell. */
  async getDeviceInfo(): Promise<DeviceEvidence> {
    const info = await attempt(() => this.device.info());
    return { deviceType: info?.manufacturer || null, deviceModel: info?.model || null };
  }
}
