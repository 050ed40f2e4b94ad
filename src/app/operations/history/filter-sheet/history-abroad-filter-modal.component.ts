import { Component, inject } from '@angular/core';
import { TransferHistoryData } from '../history-data';
import { STATE_FILTER_EXTERNAL } from '../history-filter.constants';
import { FILTER_SHEET_IMPORTS, FilterSheet } from './filter-sheet';

/** For transfers abroad. One state is always chosen. */
@Component({
  selector: 'qno-history-abroad-filter-modal',
  imports: FILTER_SHEET_IMPORTS,
  templateUrl: './filter-sheet.html',
  styleUrl: './filter-sheet.css',
})
export class HistoryAbroadFilterModalComponent extends FilterSheet {
  protected override readonly data = inject(TransferHistoryData);
  protected override readonly states = STATE_FILTER_EXTERNAL;
  protected override readonly hasSearchType = false;
  protected override readonly stateAction = 'Elegir';
}
