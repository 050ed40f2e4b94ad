import { inject, Injectable, signal } from '@angular/core';
import type { AbroadCurrency, TransferReason } from '@bank/transfer/transfer-abroad-detail';
import { TransferService } from '@bank/transfer/transfer.service';
import { GlobalHandleService } from '@session/errors/global-handle.service';
import type { Visit } from '@ui/page/visit';
import { AbroadData } from '../abroad-data';
import type { CurrencyOption, ReasonOption } from '../abroad-records';

/* Where the bank has left out a text, the code stands there, also on the later pages. */

function currencyOption(currency: AbroadCurrency): CurrencyOption {
  const { code } = currency;
  const symbol = currency.symbol || code;
  const description = currency.description || code;
  const label = symbol === description ? code : `${symbol} - ${description}`;
  return { label, value: code, object: { ...currency, symbol, description } };
}

function reasonOption(reason: TransferReason): ReasonOption {
  const name = reason.name || reason.code;
  return { label: name, value: reason.code, object: { ...reason, name } };
}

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
      this.currencies.set(currencies.data.map(currencyOption));
      await this.data.keep({ saveCurrenciesAbroad: this.currencies() });
      const reasons = await visit.ask(this.transferService.getReasons());
      if (!reasons) return;
      this.reasons.set(reasons.data.map(reasonOption));
      await this.data.keep({ saveReasonsAbroad: this.reasons() });
    } catch (failure) {
      await this.globalHandle.handleError(failure, true);
    }
  }
}
