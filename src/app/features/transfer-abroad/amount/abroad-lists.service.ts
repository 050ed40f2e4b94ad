import { inject, Injectable, signal } from '@angular/core';
import { TransferService } from '@bank/transfer/transfer.service';
import { TRANSFER_ABROAD } from '@phone/storage/storage-keys.constants';
import { StorageService } from '@phone/storage/storage.service';
import { GlobalHandleService } from '@session/errors/global-handle.service';
import type { Visit } from '@ui/page/visit';
import type { CurrencyOption, ReasonOption } from '../abroad-records';

const { saveCurrenciesAbroad, saveReasonsAbroad } = TRANSFER_ABROAD;

/** Currencies and reasons to choose from. They are loaded once for each transfer. */
@Injectable()
export class AbroadListsService {
  private readonly transferService = inject(TransferService);
  private readonly storage = inject(StorageService);
  private readonly globalHandle = inject(GlobalHandleService);

  readonly currencies = signal<readonly CurrencyOption[]>([]);
  readonly reasons = signal<readonly ReasonOption[]>([]);

  /** Whether both lists are stored. The page can then restore a choice at once. */
  async restore(): Promise<boolean> {
    const currencies = await this.storage.get<readonly CurrencyOption[]>(saveCurrenciesAbroad);
    const reasons = await this.storage.get<readonly ReasonOption[]>(saveReasonsAbroad);
    if (!currencies || !reasons) return false;
    this.currencies.set(currencies);
    this.reasons.set(reasons);
    return true;
  }

  async load(visit: Visit): Promise<void> {
    try {
      const currencies = await visit.ask(this.transferService.getCurrency());
      if (!currencies) return;
      this.currencies.set(
        currencies.data.map((currency) => ({
          label: `${currency.symbol} - ${currency.description}`,
          value: currency.code,
          object: currency,
        })),
      );
      await this.storage.set(saveCurrenciesAbroad, this.currencies());
      const reasons = await visit.ask(this.transferService.getReasons());
      if (!reasons) return;
      this.reasons.set(reasons.data.map((reason) => ({ label: reason.name, value: reason.code, object: reason })));
      await this.storage.set(saveReasonsAbroad, this.reasons());
    } catch (failure) {
      await this.globalHandle.handleError(failure, true);
    }
  }
}
