import { Injectable, inject } from '@angular/core';
import { attempt } from '@shared/helpers/attempt';
import { DigitalBanking } from './digital-banking';
import type { DigitalBankingRepository } from './digital-banking.repository';

@Injectable()
export class DigitalBankingService implements DigitalBankingRepository {
  private readonly shell = inject(DigitalBanking);

  async getData(): Promise<string> {
    const data = await attempt(() => this.shell.getData());
    return data ? JSON.stringify(data) : '';
  }
}
