import { Component, computed, inject, input } from '@angular/core';
import { map } from 'rxjs';
import type { ProductWithBalances } from '@bank/product/product';
import { PaymentService } from '@bank/payment/payment.service';
import { MESSAGE_TOAST } from '@shared/texts/message-toast.constants';
import { SEARCHTYPE_PAY } from '../history-filter.constants';
import { ReportSheetComponent, type ReportOrder } from '../report-sheet/report-sheet.component';
import { searchLabel, SHARE_FORMATS, shareFilters, stateLabel } from './share-filters';

/** Sends a history of service payments by e-mail. */
@Component({
  selector: 'qno-pay-service-share-modal-modal',
  imports: [ReportSheetComponent],
  template: `
    <qno-report-sheet
      title="Compartir Historial"
      [formats]="fileTypes"
      [filters]="filters()"
      [order]="order"
      [success]="toasts.payShareSuccess"
      [failure]="toasts.payShareError"
    />
  `,
})
export class PayServiceShareModalComponent {
  private readonly paymentService = inject(PaymentService);

  readonly searchType = input.required<string>();
  /** "BY_BATCH" or "BY_SERVICE". */
  readonly inquiryType = input.required<string>();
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
    const [byBatch, byService] = SEARCHTYPE_PAY;
    const { label } = this.inquiryType() === byBatch.value ? byBatch : byService;
    return shareFilters({
      kind: `Pago de servicios | ${label}`,
      account: this.ChargeAccount(),
      search: searchLabel(this.searchType()),
      state: stateLabel(this.status()),
      startDate: this.startDate(),
      endDate: this.endDate(),
    });
  });

  protected readonly order = ({ email, fileType }: ReportOrder) =>
    this.paymentService
      .sharePayment({
        productChargeIds: this.accountIds(),
        email,
        sendMail: 1,
        requestName: '',
        status: this.status(),
        inquiryType: this.inquiryType(),
        searchType: this.searchType(),
        reportType: fileType,
        startDate: this.startDate(),
        endDate: this.endDate(),
      })
      // Here an answer without data is a success too.
      .pipe(map(({ trackingId, data }) => trackingId || data));
}
