import { Component, computed, inject } from '@angular/core';
import { NavController } from '@ionic/angular/nav-controller';
import { map } from 'rxjs';
import type { PaymentOperation } from '@bank/payment/payment-detail';
import { PaymentHistoryBatchRequest } from '@bank/payment/payment-request';
import { PaymentService } from '@bank/payment/payment.service';
import { HistoryDetailRequest } from '@bank/transfer/transfer-detail-request';
import { TransferService } from '@bank/transfer/transfer.service';
import { HistoryFilterService } from '@operations/history/filter-sheet/history-filter.service';
import { SEARCHTYPE_PAY, SEARCHTYPE_TRANSFER } from '@operations/history/history-filter.constants';
import { HistoryAccounts } from '@operations/history/history-list/history-accounts';
import { HistoryAccountsComponent } from '@operations/history/history-list/history-accounts.component';
import { HistoryList, type HistoryQuery } from '@operations/history/history-list/history-list';
import { HistoryComponent } from '@operations/history/history-list/history.component';
import type { OperationRow } from '@operations/history/operation-rows/operation-rows.component';
import { ReportSheetService } from '@operations/history/report-sheet/report-sheet.service';
import { PayServiceShareModalComponent } from '@operations/history/share-sheet/pay-service-share-modal.component';
import { OperationDetailService } from '@operations/receipt/operation-detail.service';
import { payServiceRoutesConst } from '@shared/routes/pay-service-routes.constants';
import { FullSheetService } from '@ui/dialogs/full-sheet.service';
import { pageVisit } from '@ui/page/page-visit';
import { BillData } from '../bill-data';
import { paidAmounts } from '../debt';
import { PayServiceConstancyDetailComponent } from '../receipt/pay-service-constancy-detail.component';

interface PaymentRow extends OperationRow {
  readonly requestNumber?: string;
}

/** History of an account's service payments. */
@Component({
  selector: 'qno-pay-service-history',
  imports: [HistoryAccountsComponent, HistoryComponent],
  template: `
    <qno-history
      empty="No tienes pagos de servicios realizadas."
      [history]="history"
      [rows]="rows()"
      (back)="goBack()"
      (filter)="goFilter()"
      (choose)="goDetailHistoryPaymentHistory($event)"
      (share)="onTransferShareModal()"
    >
      <qno-history-accounts [accounts]="accounts" (changed)="history.reload()" />
    </qno-history>
  `,
})
export class PayServiceHistoryPage {
  private readonly paymentService = inject(PaymentService);
  private readonly transferService = inject(TransferService);
  private readonly data = inject(BillData);
  private readonly filters = inject(HistoryFilterService);
  private readonly reportSheets = inject(ReportSheetService);
  private readonly fullSheets = inject(FullSheetService);
  private readonly details = inject(OperationDetailService);
  private readonly nav = inject(NavController);
  private readonly visit = pageVisit({ enter: () => this.dataInit(), back: () => this.goBack() });

  protected readonly accounts = new HistoryAccounts();
  protected readonly history = new HistoryList<PaymentOperation>({
    visit: this.visit,
    ask: (query) => this.serviceHistory(query),
  });
  protected readonly rows = computed(() =>
    this.history.rows().map((payment): PaymentRow => ({
      title: 'Pago de servicios',
      number: `N. sol: ${payment.requestNumber || '-'}`,
      day: payment.requestDate,
      amounts: paidAmounts(payment),
      requestNumber: payment.requestNumber,
    })),
  );

  private async dataInit(): Promise<void> {
    await this.accounts.begin();
    this.history.begin();
  }

  private serviceHistory(query: HistoryQuery) {
    const productChargeId = this.accounts.account()?.id;
    if (!productChargeId) return undefined;
    return this.paymentService
      .historyBatch(PaymentHistoryBatchRequest.createObjectDefault({ ...query, productChargeId }))
      .pipe(map(({ data }) => data.historicalPaymentBillResponse));
  }

  protected async goFilter(): Promise<void> {
    const filter = await this.filters.open('payment', this.accounts);
    if (filter) this.history.applyFilter(filter);
  }

  protected async onTransferShareModal(): Promise<void> {
    const { startDate, endDate, searchType = SEARCHTYPE_TRANSFER.authorized.label, status } = this.history.query();
    const account = this.accounts.account();
    await this.reportSheets.open(PayServiceShareModalComponent, {
      accountIds: [account?.id],
      searchType,
      startDate,
      endDate,
      status,
      inquiryType: SEARCHTYPE_PAY[0].value,
      ChargeAccount: account,
    });
  }

  protected async goDetailHistoryPaymentHistory({ requestNumber }: PaymentRow): Promise<void> {
    const productChargeId = this.accounts.account()?.id;
    if (!productChargeId) return;
    const requestsFor = (text: string) => {
      const number = parseInt(text, 10);
      return {
        detail: this.paymentService.historyDetail({ requestNumber: number, productChargeId }),
        tracker: this.transferService.trackerDetail(HistoryDetailRequest.createFormObject(number, productChargeId)),
      };
    };
    await this.details.loadListed(this.visit, requestNumber, requestsFor, async (dataDetail, trackerDetailData) => {
      if (!(await this.data.keep({ trackerDetailData }))) return;
      const props = { requestNumber, productChargeId, history: true, dataDetail };
      await this.fullSheets.open(PayServiceConstancyDetailComponent, 'Detalle de pago', props);
    });
  }

  protected async goBack(): Promise<void> {
    await this.nav.navigateBack(payServiceRoutesConst.payServiceTypes.fullPath);
  }
}
