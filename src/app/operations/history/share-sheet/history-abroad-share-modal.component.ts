import { Component, computed, inject, input } from '@angular/core';
import { map } from 'rxjs';
import { TransferService } from '@bank/transfer/transfer.service';
import { SEARCHTYPE_TRANSFER, STATE_FILTER_EXTERNAL } from '../history-filter.constants';
import { ReportSheetComponent, type ReportOrder } from '../report-sheet/report-sheet.component';
import { ShareSheet } from './share-sheet';

/** Lets the user get the history of transfers abroad by e-mail. */
@Component({
  selector: 'qno-history-abroad-share-modal-modal',
  imports: [ReportSheetComponent],
  templateUrl: './share-sheet.html',
})
export class HistoryAbroadShareModalComponent extends ShareSheet {
  private readonly transferService = inject(TransferService);

  readonly companyID = input.required<string>();
  readonly status = input.required<string>();

  protected override readonly kind = () => 'Transferencia al exterior';
  protected override readonly search = computed(() => {
    const { authorized, unauthorized } = SEARCHTYPE_TRANSFER;
    const state = STATE_FILTER_EXTERNAL.find(({ value }) => value === this.status());
    const { text } = state?.searchType === authorized.label ? authorized : unauthorized;
    return `${text} | ${state?.label ?? ''}`;
  });

  protected override readonly order = ({ email, fileType }: ReportOrder) =>
    this.transferService
      .shareAbroadHistory({
        companyID: this.companyID(),
        email,
        sendMail: true,
        subject: '',
        columns: ['transferAbroadNumber', 'requestDate', 'beneficiary', 'amount'],
        status: this.status(),
        reportType: fileType,
        startDate: this.startDate(),
        endDate: this.endDate(),
      })
      .pipe(map(({ data }) => data));
}
