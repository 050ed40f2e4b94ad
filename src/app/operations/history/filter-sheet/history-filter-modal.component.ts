import { Component, inject } from '@angular/core';
import { TransferHistoryData } from '../history-data';
import { FILTER_SHEET_IMPORTS, FilterSheet } from './filter-sheet';

/** For domestic transfers. */
@Component({
  selector: 'qno-history-filter-modal',
  imports: FILTER_SHEET_IMPORTS,
  templateUrl: './filter-sheet.html',
  styleUrl: './filter-sheet.css',
})
export class HistoryFilterModalComponent extends FilterSheet {
  protected override readonly data = inject(TransferHistoryData);
  protected override readonly hasAccount = true;
}
