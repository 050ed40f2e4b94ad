import { Component, computed, inject, input } from '@angular/core';
import { map } from 'rxjs';
import type { ProductWithBalances } from '@bank/product/product';
import { TransferService } from '@bank/transfer/transfer.service';
import { TRANSFER_TYPES } from '@shared/tables/transfer-types.constants';
import { MESSAGE_TOAST } from '@shared/texts/message-toast.constants';
import { ReportSheetComponent, type ReportOrder } from '../report-sheet/report-sheet.component';
import { searchLabel, SHARE_FORMATS, shareFilters, stateLabel } from './share-filters';

/** Sends a history of domestic transfers by e-mail. */
@Component({
  selector: 'qno-history-share-modal-modal',
  imports: [ReportSheetComponent],
  template: `
    <qno-report-sheet
      title="Compartir Historial"
      [formats]="fileTypes"
      [filters]="filters()"
      [order]="order"
      [success]="toasts.transferShareSuccess"
      [failure]="toasts.transferShareError"
    />
  `,
})
export class HistoryShareModalComponent {
  private readonly transferService = inject(TransferService);

  readonly searchType = input.required<string>();
  /** "TRANSFER_THIRD" or "TRANSFER_OWN". */
  readonly transactionType = input.required<string>();
  /** Missing until the user has filtered by state, null for all. */
  readonly status = input<string | null>();
  readonly startDate = input.required<string>();
  readonly endDate = input.required<string>();
  readonly accountIds = input.required<readonly string[]>();
  /** The account to show. */
  readonly ChargeAccount = input<ProductWithBalances>();

  protected readonly fileTypes = SHARE_FORMATS;
  protected readonly toasts = MESSAGE_TOAST;
  protected readonly filters = computed(() => {
    const isThird = this.transactionType() === TRANSFER_TYPES.third.transferHistory;
    return shareFilters({
      kind: isThird ? 'Transferencias a terceros' : 'Transferencias entre cuentas',
      account: this.ChargeAccount(),
      search: searchLabel(this.searchType()),
      state: stateLabel(this.status()),
      startDate: this.startDate(),
      endDate: this.endDate(),
    });
  });

  protected readonly order = ({ email, fileType }: ReportOrder) =>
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
