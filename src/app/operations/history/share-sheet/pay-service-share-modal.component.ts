import { Component, computed, inject, input } from '@angular/core';
import { map } from 'rxjs';
import { PaymentService } from '@bank/payment/payment.service';
import { MESSAGE_TOAST } from '@shared/texts/message-toast.constants';
import { SEARCHTYPE_PAY } from '../history-filter.constants';
import { ReportSheetComponent, type ReportOrder } from '../report-sheet/report-sheet.component';
import { searchText, ShareSheet } from './share-sheet';

/** Lets the user get the history of service payments by e-mail. */
@Component({
  selector: 'qno-pay-service-share-modal-modal',
  imports: [ReportSheetComponent],
  templateUrl: './share-sheet.html',
})
export class PayServiceShareModalComponent extends ShareSheet {
  private readonly paymentService = inject(PaymentService);

  readonly accountIds = input.required<readonly string[]>();
  /** "BY_BATCH" or "BY_SERVICE". */
  readonly inquiryType = input.required<string>();
  readonly searchType = input.required<string>();
  /** Missing until the user has filtered by state, null for all states. */
  readonly status = input<string | null>();

  protected override readonly success = MESSAGE_TOAST.payShareSuccess;
  protected override readonly failure = MESSAGE_TOAST.payShareError;
  protected override readonly kind = computed(() => {
    const [byBatch, byService] = SEARCHTYPE_PAY;
    return `Pago de servicios | ${(this.inquiryType() === byBatch.value ? byBatch : byService).label}`;
  });
  protected override readonly search = computed(() => searchText(this.searchType(), this.status()));

  protected override readonly order = ({ email, fileType }: ReportOrder) =>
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
      // Here any answer with a body means that the bank has taken the order, also one without data.
      .pipe(map(({ trackingId, data }) => trackingId || data));
}
