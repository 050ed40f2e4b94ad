import { Injectable, inject } from '@angular/core';
import { DigitalBanking } from './digital-banking';
import type { DigitalBankingRepository } from './digital-banking.repository';

@Injectable()
export class DigitalBankingService implements DigitalBankingRepository {
  private readonly shell = inject(DigitalBanking);

  async getData(): Promise<string> {
    try {
      const data = await this.shell.getData();
      return data ? JSON.stringify(data) : '';
    } catch {
      return '';
    }
  }
}
