import { inject, Injectable } from '@angular/core';
import { EXCHANGE_RATE_DATA } from '@phone/storage/storage-keys.constants';
import { StorageService } from '@phone/storage/storage.service';

const { inputClicked, transactionCurrency, updateStartAmountStatus, history, companySelect, ...ONE_EXCHANGE } =
  EXCHANGE_RATE_DATA;

/** Removes the data of an exchange between own accounts, so that the next one begins empty. */
@Injectable({ providedIn: 'root' })
export class ExchangeRateCleanUpService {
  private readonly storage = inject(StorageService);

  /** Keeps the company for the next exchange, unless that starts from the menu. Ends when everything is removed. */
  async clear({ withCompany = false } = {}): Promise<void> {
    const keys = [...Object.values(ONE_EXCHANGE), ...(withCompany ? [companySelect] : [])];
    await Promise.all(keys.map((key) => this.storage.remove(key)));
  }
}
