import { inject, Injectable } from '@angular/core';
import { FullSheetService } from '@ui/dialogs/full-sheet.service';
import { HistoryData } from '../history-data';
import type { HistoryAccounts } from '../history-list/history-accounts';
import type { HistoryFilter } from './filter-sheet';

const SHEETS = {
  transfer: async () => (await import('./history-filter-modal.component')).HistoryFilterModalComponent,
  abroad: async () => (await import('./history-abroad-filter-modal.component')).HistoryAbroadFilterModalComponent,
  payment: async () => (await import('./pay-service-filter-modal.component')).PayServiceFilterModalComponent,
  tax: async () => (await import('./sunat-filter-modal.component')).SunatFilterModalComponent,
};
type Kind = keyof typeof SHEETS;

/**
 * Opens the filter of a history. The sheet starts with the company and the account of the page, and changes them when
 * the user chooses others:
 *
 *     const filter = await this.filters.open('payment', this.accounts);
 *     if (filter) this.history.applyFilter(filter);
 */
@Injectable({ providedIn: 'root' })
export class HistoryFilterService {
  private readonly data = inject(HistoryData);
  private readonly sheets = inject(FullSheetService);

  /** Gives `undefined` when the user closes the sheet without a filter. */
  async open(kind: Kind, accounts: HistoryAccounts): Promise<HistoryFilter | undefined> {
    const props = { companyId: accounts.companyId(), accountId: accounts.account()?.id };
    await this.keepCompany(kind, props.companyId);
    const sheet = await this.sheets.open(await SHEETS[kind](), 'Filtrar Historial', props);
    const filter = (await sheet?.onWillDismiss<HistoryFilter>())?.data;
    if (!filter) return undefined;
    await this.keepCompany(kind, filter.companyId);
    await accounts.chooseCompany(filter.companyId, filter.account?.id);
    return filter;
  }

  /** Call it when the user goes back from a history of transfers. */
  async forget(): Promise<void> {
    await this.data.forget('transferCompany');
  }

  private async keepCompany(kind: Kind, transferCompany: string): Promise<void> {
    if (kind === 'transfer' || kind === 'abroad') await this.data.keep({ transferCompany });
  }
}
