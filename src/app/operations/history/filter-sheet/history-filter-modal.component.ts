import { Component } from '@angular/core';
import { TRANSFER_DATA } from '@phone/storage/storage-keys.constants';
import { FILTER_SHEET_IMPORTS, FilterSheet } from './filter-sheet';

/** For domestic transfers. */
@Component({
  selector: 'qno-history-filter-modal',
  imports: FILTER_SHEET_IMPORTS,
  templateUrl: './filter-sheet.html',
  styleUrl: './filter-sheet.css',
})
export class HistoryFilterModalComponent extends FilterSheet {
  protected override readonly companyKey = TRANSFER_DATA.historyChargeEconomicGroupId;
  protected override readonly accountKey = TRANSFER_DATA.historyChargeAccountId;
}
