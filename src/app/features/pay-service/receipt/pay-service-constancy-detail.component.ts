/*
 * Shows the details of one sent payment in a sheet, from the inputs that its opener passes and two
 * values from the bill storage. The labels, amounts and bills are computed signals, so they follow
 * the inputs and change again once the asynchronous read in `ngOnInit` has filled the tracker and
 * the flag for payments without data. Until then the sheet renders with an undefined tracker.
 * Sharing needs only the two identifying inputs, not the stored values.
 */
import { booleanAttribute, Component, computed, inject, input, type OnInit, signal } from '@angular/core';
import type { OperationTracker } from '@bank/operation';
import type { PaidInstallment, PaymentDetail } from '@bank/payment/payment-detail';
import { ShareImgRequest } from '@bank/payment/payment-request';
import { PaymentService } from '@bank/payment/payment.service';
import { OPERATION_STATUS } from '@operations/history/operation-status.constants';
import { OperationTrackComponent } from '@operations/receipt/operation-track.component';
import { PendingNoticeComponent } from '@operations/receipt/pending-notice.component';
import { ReceiptPictureService } from '@operations/receipt/receipt-picture.service';
import { joinTexts } from '@shared/helpers/join-texts';
import { ValidateHelper } from '@shared/helpers/validate.helper';
import { AccordionGroupComponent } from '@ui/accordion/accordion-group.component';
import { AccordionComponent } from '@ui/accordion/accordion.component';
import { DetailRowComponent } from '@ui/detail-row/detail-row.component';
import { DetailSectionComponent } from '@ui/detail-row/detail-section.component';
import { FullSheetComponent } from '@ui/dialogs/full-sheet.component';
import { FormatDatePipe } from '@ui/pipes/format-date.pipe';
import { MoneyPipe } from '@ui/pipes/money.pipe';
import { BillData } from '../bill-data';
import { paidAmounts } from '../debt';

/** The user has typed the amount of such a payment. */
const WITHOUT_DATA = '0';
const REJECTED = 'Rechazado';

/** All details of a sent payment. The caller has stored its state. */
@Component({
  selector: 'qno-pay-service-constancy-detail',
  imports: [
    AccordionComponent,
    AccordionGroupComponent,
    DetailRowComponent,
    DetailSectionComponent,
    FormatDatePipe,
    FullSheetComponent,
    MoneyPipe,
    OperationTrackComponent,
    PendingNoticeComponent,
  ],
  templateUrl: './pay-service-constancy-detail.component.html',
})
export class PayServiceConstancyDetailComponent implements OnInit {
  private readonly data = inject(BillData);
  private readonly paymentService = inject(PaymentService);
  private readonly pictures = inject(ReceiptPictureService);
  /**
   * The pipe is injected because `amounts` formats in code. Listing it in `imports` only serves
   * the template, so an injector outside this decorator must provide it.
   */
  private readonly money = inject(MoneyPipe);

  readonly requestNumber = input.required<string | number>();
  readonly productChargeId = input.required<string>();
  readonly dataDetail = input.required<PaymentDetail>();
  /** Whether the history has opened the sheet. It then has a button to share the receipt. */
  readonly history = input(false, { transform: booleanAttribute });

  /** Null when the bank doesn't know it, undefined until it is read. */
  protected readonly tracker = signal<OperationTracker | null | undefined>(undefined);
  private readonly isPaymentWithoutData = signal(false);
  protected readonly rejected = REJECTED;
  /**
   * Only the first entry of the bill details is shown. When the bank sends none, this is
   * undefined, `quotes` becomes an empty list and `amounts` works on an empty object.
   */
  protected readonly payment = computed(() => this.dataDetail().paymentBillDetails?.[0]);
  /** An entry without a code is no bill. */
  protected readonly quotes = computed(
    () => this.payment()?.paymentBillDetailList?.filter(({ feeCode }) => feeCode !== '') ?? [],
  );
  /** Unknown when the bank has left out a part of it. */
  protected readonly totalOf = ({ totalAmount, lateFeeDiscount }: PaidInstallment): number | undefined =>
    totalAmount == null || lateFeeDiscount == null ? undefined : totalAmount + lateFeeDiscount;
  /**
   * Two sources can hide the bills: the stored flag, or the collection type of the first bill
   * alone. In the history the flag stays false, so only the collection type decides there.
   */
  protected readonly hidesQuotes = computed(
    () => this.isPaymentWithoutData() || this.quotes()[0]?.collectionType === WITHOUT_DATA,
  );
  /**
   * Undefined while the tracker is being read, when it is null and when it has no third step. In
   * all these cases `amountLabel` falls back to 'MONTO A PAGAR'.
   */
  private readonly state = computed(() => this.tracker()?.step3?.status);
  protected readonly amountLabel = computed(() =>
    this.state() === OPERATION_STATUS.processed ? 'MONTO PAGADO' : 'MONTO A PAGAR',
  );
  protected readonly amounts = computed(() =>
    paidAmounts(this.payment() ?? {}).map(({ amount, symbol }) => this.money.transform(amount, { currency: symbol })),
  );
  protected readonly account = computed(() => {
    const { companyName, productName, currency, account } = this.dataDetail().chargeProduct;
    return [companyName, joinTexts('Cuenta', productName, currency.description), account];
  });
  protected readonly description = computed(() =>
    ValidateHelper.toString(this.dataDetail().paymentBill?.requestName, '-'),
  );

  async ngOnInit(): Promise<void> {
    const stored = await this.data.read('trackerDetailData', 'isPaymentWithoutData');
    // A history shows other payments than the one whose data is stored.
    this.isPaymentWithoutData.set(!this.history() && !!stored.isPaymentWithoutData);
    // A missing value becomes null here, which ends the undefined state that stands for "not read
    // yet".
    this.tracker.set(stored.trackerDetailData ?? null);
  }

  protected async shareImageConstancy(): Promise<void> {
    // The input may be a number or a text, so it is made a text before parsing. With radix 10,
    // '00123' and 123 give 123 and '00123' loses its zeros; the same number then goes into the
    // request and to the picture service.
    const requestNumber = parseInt(String(this.requestNumber()), 10);
    const request = ShareImgRequest.createFormObject({ requestNumber, productChargeId: this.productChargeId() });
    await this.pictures.share(this.paymentService.shareImageTransfer(request), requestNumber);
  }
}
