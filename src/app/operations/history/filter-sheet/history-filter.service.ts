import { inject, Injectable, type Type } from '@angular/core';
import { PAYMENT_DATA, SUNAT_DATA, TRANSFER_DATA } from '@phone/storage/storage-keys.constants';
import { StorageService } from '@phone/storage/storage.service';
import { FullSheetService } from '@ui/dialogs/full-sheet.service';
import type { HistoryAccounts } from '../history-list/history-accounts';
import type { HistoryFilter } from './filter-sheet';

const SHEETS = {
  transfer: {
    keys: TRANSFER_DATA,
    load: async () => (await import('./history-filter-modal.component')).HistoryFilterModalComponent,
  },
  abroad: {
    keys: TRANSFER_DATA,
    load: async () => (await import('./history-abroad-filter-modal.component')).HistoryAbroadFilterModalComponent,
  },
  payment: {
    keys: PAYMENT_DATA,
    load: async () => (await import('./pay-service-filter-modal.component')).PayServiceFilterModalComponent,
  },
  tax: {
    keys: SUNAT_DATA,
    load: async () => (await import('./sunat-filter-modal.component')).SunatFilterModalComponent,
  },
} satisfies Record<string, { load: () => Promise<Type<unknown>>; keys: Readonly<Record<string, string>> }>;

/**
 * Opens the filter of a history. The sheet starts with the company and the account of the page, and changes them when
 * the user chooses others:
 *
 *     const filter = await this.filters.open('payment', this.accounts);
 *     if (filter) this.history.applyFilter(filter);
 */
@Injectable({ providedIn: 'root' })
export class HistoryFilterService {
  private readonly storage = inject(StorageService);
  private readonly sheets = inject(FullSheetService);

  /** Gives `undefined` when the user closes the sheet without a filter. */
  async open(kind: keyof typeof SHEETS, accounts: HistoryAccounts): Promise<HistoryFilter | undefined> {
    const { keys, load } = SHEETS[kind];
    await this.storage.set(keys.historyChargeEconomicGroupId, accounts.companyId());
    await this.storage.set(keys.historyChargeAccountId, accounts.account()?.id);
    const sheet = await this.sheets.open(await load(), 'Filtrar Historial');
    const filter = (await sheet?.onWillDismiss<HistoryFilter>())?.data;
    if (!filter) return undefined;
    const companyId = await this.storage.get<string>(keys.historyChargeEconomicGroupId);
    await accounts.chooseCompany(companyId ?? '', filter.account?.id);
    return filter;
  }

  /** Deletes the stored company and account. */
  async forget(kind: keyof typeof SHEETS): Promise<void> {
    const { historyChargeEconomicGroupId, historyChargeAccountId } = SHEETS[kind].keys;
    await Promise.all([historyChargeEconomicGroupId, historyChargeAccountId].map((key) => this.storage.remove(key)));
  }
}
