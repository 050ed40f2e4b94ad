import { inject, Injectable, signal } from '@angular/core';
import { TransferService } from '@bank/transfer/transfer.service';
import { GlobalHandleService } from '@session/errors/global-handle.service';
import type { Visit } from '@ui/page/visit';
import { AbroadData } from '../abroad-data';
import type { CurrencyOption, ReasonOption } from '../abroad-records';

/** Currencies and reasons to choose from. They are loaded once for each transfer. */
@Injectable()
export class AbroadListsService {
  private readonly transferService = inject(TransferService);
  private readonly data = inject(AbroadData);
  private readonly globalHandle = inject(GlobalHandleService);

  readonly currencies = signal<readonly CurrencyOption[]>([]);
  readonly reasons = signal<readonly ReasonOption[]>([]);

  /** Whether both lists are stored. The page can then restore a choice at once. */
  async restore(): Promise<boolean> {
    const { saveCurrenciesAbroad: currencies, saveReasonsAbroad: reasons } = await this.data.read(
      'saveCurrenciesAbroad',
      'saveReasonsAbroad',
    );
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
      await this.data.keep({ saveCurrenciesAbroad: this.currencies() });
      const reasons = await visit.ask(this.transferService.getReasons());
      if (!reasons) return;
      this.reasons.set(reasons.data.map((reason) => ({ label: reason.name, value: reason.code, object: reason })));
      await this.data.keep({ saveReasonsAbroad: this.reasons() });
    } catch (failure) {
      await this.globalHandle.handleError(failure, true);
    }
  }
}
