import { Component } from '@angular/core';
import { SUNAT_DATA } from '@phone/storage/storage-keys.constants';
import { FILTER_SHEET_IMPORTS, FilterSheet } from './filter-sheet';

/** For tax payments. */
@Component({
  selector: 'qno-sunat-filter-modal',
  imports: FILTER_SHEET_IMPORTS,
  templateUrl: './filter-sheet.html',
  styleUrl: './filter-sheet.css',
})
export class SunatFilterModalComponent extends FilterSheet {
  protected override readonly companyKey = SUNAT_DATA.historyChargeEconomicGroupId;
}
