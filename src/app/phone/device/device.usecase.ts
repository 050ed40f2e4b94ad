import { Injectable, inject } from '@angular/core';
import { DeviceRepository } from './device.repository';

@Injectable({ providedIn: 'root' })
export class DeviceUsecase {
  private readonly repository = inject(DeviceRepository);

  getId(): Promise<string | null> {
    return this.repository.getId();
  }
}
