import { inject, Injectable } from '@angular/core';
import { EXCHANGE_RATE_DATA } from '@phone/storage/storage-keys.constants';
import { StorageService } from '@phone/storage/storage.service';
import { SessionService } from '@session/session.service';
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

/** Stores the data that the pages of an exchange share. Each removal ends when everything is removed. */
@Injectable({ providedIn: 'root' })
export class StoredExchangeService {
  private readonly storage = inject(StorageService);
  private readonly session = inject(SessionService);

  /** Missing values and null are both given as `undefined`. */
  async read(): Promise<Partial<StoredExchange>> {
    const keys = Object.keys(EXCHANGE_RATE_DATA) as Key[];
    const values = await Promise.all(keys.map((key) => this.storage.get(EXCHANGE_RATE_DATA[key])));
    return Object.fromEntries(keys.map((key, at) => [key, values[at] ?? undefined]));
  }

  async keep(exchange: { readonly [Name in Key]?: StoredExchange[Name] | null }): Promise<void> {
    const entries = Object.entries(exchange) as [Key, unknown][];
    await this.session.keep(
      Object.fromEntries(entries.map(([key, value]) => [EXCHANGE_RATE_DATA[key], value ?? null])),
    );
  }

  /** Keeps the company for the next exchange, unless that starts from the menu. */
  async clear({ withCompany = false } = {}): Promise<void> {
    await this.remove([...QUOTE, ...ACCOUNTS, ...SAVED, ...(withCompany ? (['companySelect'] as const) : [])]);
  }

  async clearQuote(): Promise<void> {
    await this.remove([...QUOTE, 'companySelect']);
  }

  async clearAccounts(): Promise<void> {
    await this.remove(ACCOUNTS);
  }

  private async remove(keys: readonly Key[]): Promise<void> {
    await Promise.all(keys.map((key) => this.storage.remove(EXCHANGE_RATE_DATA[key])));
  }
}
