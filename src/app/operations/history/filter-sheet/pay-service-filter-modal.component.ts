import { Component, inject } from '@angular/core';
import { PaymentHistoryData } from '../history-data';
import { SEARCHTYPE_PAY } from '../history-filter.constants';
import { FILTER_SHEET_IMPORTS, FilterSheet } from './filter-sheet';

/** For service payments. */
@Component({
  selector: 'qno-pay-service-filter-modal',
  imports: FILTER_SHEET_IMPORTS,
  templateUrl: './filter-sheet.html',
  styleUrl: './filter-sheet.css',
})
export class PayServiceFilterModalComponent extends FilterSheet {
  protected override readonly data = inject(PaymentHistoryData);
  protected override readonly hasAccount = true;
  protected override readonly types = SEARCHTYPE_PAY;
}
