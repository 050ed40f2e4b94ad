import { Injectable } from '@angular/core';
import { EXCHANGE_RATE_DATA } from '@phone/storage/flow-keys.constants';
import { FlowData } from '@session/flow-data';
import type { StoredExchange } from './exchange';

type Key = keyof StoredExchange;

const QUOTE = [
  'operation',
  'startAmount',
  'endAmount',
  'ticket',
  'ticketValidation',
  'companyExchangeRate',
  'genericExchangeRate',
  'chargeEconomicGroup',
] as const satisfies readonly Key[];
const ACCOUNTS = [
  'chargeEconomicGroup',
  'destinyEconomicGroup',
  'chargeAccount',
  'destinyAccount',
  'description',
] as const satisfies readonly Key[];
const SAVED = ['saveRequest', 'saveResponse'] as const satisfies readonly Key[];

/** What the pages of an exchange at the company's rate share. */
@Injectable({ providedIn: 'root' })
export class ExchangeData extends FlowData<StoredExchange> {
  protected readonly keys = EXCHANGE_RATE_DATA;

  readAll(): Promise<Partial<StoredExchange>> {
    return this.read(...(Object.keys(this.keys) as Key[]));
  }

  /** Keeps the company for the next exchange, unless that starts from the menu. */
  async clear({ withCompany = false } = {}): Promise<void> {
    await this.forget(...QUOTE, ...ACCOUNTS, ...SAVED, ...(withCompany ? (['companySelect'] as const) : []));
  }

  /** Nothing of an exchange that was sent may appear in the next one. */
  async clearSent(): Promise<void> {
    if ((await this.read('saveResponse')).saveResponse) await this.clear();
  }

  async clearQuote(): Promise<void> {
    await this.forget(...QUOTE, 'companySelect');
  }

  async clearAccounts(): Promise<void> {
    await this.forget(...ACCOUNTS);
  }
}
