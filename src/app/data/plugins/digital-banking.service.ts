/*
 * Fetches the shell's data as JSON text and answers a failure with an empty text.
 */
import { Injectable, inject } from '@angular/core';
import type { DigitalBankingRepository } from '@domain/repositories/digital-banking.repository';
import { DigitalBanking } from '@infra/native/digital-banking';

@Injectable()
export class DigitalBankingService implements DigitalBankingRepository {
  private readonly shell = inject(DigitalBanking);

  async getData(): Promise<string> {
    try {
      const data = await this.shell.getData();
      // { a: 1 } becomes '{"a":1}'; null and other falsy answers become ''.
      return data ? JSON.stringify(data) : '';
    } catch {
      return '';
    }
  }
}
