/*
 * Supplies the phone's identifier, or null when it cannot be read.
 */
import { Injectable, inject } from '@angular/core';
import type { DeviceRepository } from '@domain/repositories/device.repository';
import { PhoneDeviceService } from '@infra/native/phone-device.service';

@Injectable()
export class DeviceService implements DeviceRepository {
  private readonly device = inject(PhoneDeviceService);

  async getId(): Promise<string | null> {
    try {
      // Without this await a rejection would bypass the catch and reach the caller.
      return await this.device.identifier();
    } catch {
      return null;
    }
  }
}
