/*
 * Connects the common filter sheet to the tax history: template, styles and behaviour are the
 * shared ones, and only the injected data differs.
 */
import { Component, inject } from '@angular/core';
import { TaxHistoryData } from '../history-data';
import { FILTER_SHEET_IMPORTS, FilterSheet } from './filter-sheet';

/** For tax payments. */
@Component({
  selector: 'qno-sunat-filter-modal',
  imports: FILTER_SHEET_IMPORTS,
  templateUrl: './filter-sheet.html',
  styleUrl: './filter-sheet.css',
})
export class SunatFilterModalComponent extends FilterSheet {
  /**
   * The same root instance is injected wherever `TaxHistoryData` is asked for.
   */
  protected override readonly data = inject(TaxHistoryData);
}
