import { Injectable, inject } from '@angular/core';
import { PlatformService } from '../platform.service';
import { DigitalBankingRepository } from './digital-banking.repository';

@Injectable({ providedIn: 'root' })
export class DigitalBankingUsecase {
  private readonly repository = inject(DigitalBankingRepository);
  private readonly platform = inject(PlatformService);

  /** The bank takes a record from iOS and its text from everywhere else. On iOS it fails without data. */
  async getData(): Promise<unknown> {
    const text = await this.repository.getData();
    return this.platform.ios ? (JSON.parse(text) as unknown) : text;
  }
}
