import { Component, computed, inject, input } from '@angular/core';
import { map } from 'rxjs';
import { TransferService } from '@bank/transfer/transfer.service';
import { TRANSFER_TYPES } from '@shared/tables/transfer-types.constants';
import { ReportSheetComponent, type ReportOrder } from '../report-sheet/report-sheet.component';
import { searchText, ShareSheet } from './share-sheet';

/** Lets the user get the history of transfers within the country by e-mail. */
@Component({
  selector: 'qno-history-share-modal-modal',
  imports: [ReportSheetComponent],
  templateUrl: './share-sheet.html',
})
export class HistoryShareModalComponent extends ShareSheet {
  private readonly transferService = inject(TransferService);

  readonly accountIds = input.required<readonly string[]>();
  /** "TRANSFER_THIRD" or "TRANSFER_OWN". */
  readonly transactionType = input.required<string>();
  readonly searchType = input.required<string>();
  /** Missing until the user has filtered by state, null for all states. */
  readonly status = input<string | null>();

  protected override readonly kind = computed(() =>
    this.transactionType() === TRANSFER_TYPES.third.transferHistory
      ? 'Transferencias a terceros'
      : 'Transferencias entre cuentas',
  );
  protected override readonly search = computed(() => searchText(this.searchType(), this.status()));

  protected override readonly order = ({ email, fileType }: ReportOrder) =>
    this.transferService
      .shareHistory({
        chargeAccountIds: this.accountIds(),
        email,
        sendMail: 1,
        status: this.status(),
        transactionType: this.transactionType(),
        searchType: this.searchType(),
        reportType: fileType,
        startDate: this.startDate(),
        endDate: this.endDate(),
      })
      .pipe(map(({ data }) => data));
}
