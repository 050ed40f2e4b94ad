import { Component, computed, inject, input } from '@angular/core';
import { map } from 'rxjs';
import type { ProductWithBalances } from '@bank/product/product';
import { TransferService } from '@bank/transfer/transfer.service';
import { MESSAGE_TOAST } from '@shared/texts/message-toast.constants';
import { SEARCHTYPE_TRANSFER, STATE_FILTER_EXTERNAL } from '../history-filter.constants';
import { ReportSheetComponent, type ReportOrder } from '../report-sheet/report-sheet.component';
import { SHARE_FORMATS, shareFilters } from './share-filters';

/** Sends a history of transfers abroad by e-mail. */
@Component({
  selector: 'qno-history-abroad-share-modal-modal',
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
export class HistoryAbroadShareModalComponent {
  private readonly transferService = inject(TransferService);

  readonly status = input.required<string>();
  readonly startDate = input.required<string>();
  readonly endDate = input.required<string>();
  readonly companyID = input.required<string>();
  /** An account of the company, to find the company's name. */
  readonly ChargeAccount = input<ProductWithBalances>();

  protected readonly fileTypes = SHARE_FORMATS;
  protected readonly toasts = MESSAGE_TOAST;
  protected readonly filters = computed(() => {
    const { authorized, unauthorized } = SEARCHTYPE_TRANSFER;
    const state = STATE_FILTER_EXTERNAL.find(({ value }) => value === this.status());
    return shareFilters({
      kind: 'Transferencia al exterior',
      account: this.ChargeAccount(),
      search: (state?.searchType === authorized.label ? authorized : unauthorized).text,
      state: state?.label ?? '',
      startDate: this.startDate(),
      endDate: this.endDate(),
    });
  });

  protected readonly order = ({ email, fileType }: ReportOrder) =>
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
