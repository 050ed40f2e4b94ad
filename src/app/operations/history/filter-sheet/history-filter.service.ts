import { inject, Injectable } from '@angular/core';
import { FullSheetService } from '@ui/dialogs/full-sheet.service';
import { PaymentHistoryData, TaxHistoryData, TransferHistoryData } from '../history-data';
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
  private readonly sheets = inject(FullSheetService);
  private readonly data = {
    transfer: inject(TransferHistoryData),
    abroad: inject(TransferHistoryData),
    payment: inject(PaymentHistoryData),
    tax: inject(TaxHistoryData),
  };

  /** Gives `undefined` when the user closes the sheet without a filter. */
  async open(kind: Kind, accounts: HistoryAccounts): Promise<HistoryFilter | undefined> {
    await this.data[kind].keep({
      historyChargeEconomicGroupId: accounts.companyId(),
      historyChargeAccountId: accounts.account()?.id,
    });
    const sheet = await this.sheets.open(SHEETS[kind](), 'Filtrar Historial');
    const filter = (await sheet?.onWillDismiss<HistoryFilter>())?.data;
    if (filter) await accounts.chooseCompany(filter.companyId, filter.account?.id);
    return filter;
  }

  /** Call it when the user goes back from a history. */
  async forget(kind: Kind): Promise<void> {
    await this.data[kind].forget('historyChargeEconomicGroupId', 'historyChargeAccountId');
  }
}
