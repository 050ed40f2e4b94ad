import { Injectable, inject } from '@angular/core';
import { PlatformService } from '../platform.service';
import { DigitalBankingRepository } from './digital-banking.repository';

@Injectable({ providedIn: 'root' })
export class DigitalBankingUsecase {
  private readonly repository = inject(DigitalBankingRepository);
  private readonly platform = inject(PlatformService);

  /** A record on iOS, its JSON text elsewhere, as the bank expects it. Fails on iOS when there is no data. */
  async getData(): Promise<unknown> {
    const text = await this.repository.getData();
    return this.platform.ios ? (JSON.parse(text) as unknown) : text;
  }
}
