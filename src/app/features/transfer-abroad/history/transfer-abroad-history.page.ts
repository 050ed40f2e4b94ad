import { Component, computed, inject } from '@angular/core';
import { NavController } from '@ionic/angular/nav-controller';
import { map } from 'rxjs';
import type { AbroadOperation } from '@bank/transfer/transfer-abroad-detail';
import { HistoryAbroadDetailRequest } from '@bank/transfer/transfer-detail-request';
import { TransferAbroadHistoryRequest } from '@bank/transfer/transfer-history-request';
import { TransferService } from '@bank/transfer/transfer.service';
import { ExchangeData } from '@features/exchange-rate/exchange-data';
import { TransferData } from '@features/transfer/transfer-data';
import { HistoryFilterService } from '@operations/history/filter-sheet/history-filter.service';
import { STATE_FILTER_EXTERNAL } from '@operations/history/history-filter.constants';
import { HistoryAccounts } from '@operations/history/history-list/history-accounts';
import { HistoryAccountsComponent } from '@operations/history/history-list/history-accounts.component';
import { HistoryList, type HistoryQuery } from '@operations/history/history-list/history-list';
import { HistoryComponent } from '@operations/history/history-list/history.component';
import type { OperationRow } from '@operations/history/operation-rows/operation-rows.component';
import { ReportSheetService } from '@operations/history/report-sheet/report-sheet.service';
import { HistoryAbroadShareModalComponent } from '@operations/history/share-sheet/history-abroad-share-modal.component';
import { OperationDetailService } from '@operations/receipt/operation-detail.service';
import { transferRoutesConst } from '@shared/routes/transfer-routes.constants';
import { TRANSFER_TYPES } from '@shared/tables/transfer-types.constants';
import { FullSheetService } from '@ui/dialogs/full-sheet.service';
import { pageVisit } from '@ui/page/page-visit';
import { AbroadData } from '../abroad-data';
import { TransferAbroadConstancyDetailComponent } from '../receipt/transfer-abroad-constancy-detail.component';

interface AbroadRow extends OperationRow {
  readonly transferAbroadNumber?: string;
}

/** History of a company's transfers abroad. */
@Component({
  selector: 'qno-transfer-abroad-history',
  imports: [HistoryAccountsComponent, HistoryComponent],
  template: `
    <qno-history
      empty="No tienes movimientos de transferencias al exterior realizados."
      [history]="history"
      [rows]="rows()"
      (back)="goBack()"
      (filter)="goFilter()"
      (choose)="goDetailHistoryTransferHistory($event)"
      (share)="onTransferShareModal()"
    >
      <qno-history-accounts companyOnly [accounts]="accounts" (changed)="history.reload()" />
    </qno-history>
  `,
})
export class TransferAbroadHistoryPage {
  private readonly transferService = inject(TransferService);
  private readonly data = inject(AbroadData);
  private readonly transfer = inject(TransferData);
  private readonly filters = inject(HistoryFilterService);
  private readonly reportSheets = inject(ReportSheetService);
  private readonly fullSheets = inject(FullSheetService);
  private readonly exchange = inject(ExchangeData);
  private readonly details = inject(OperationDetailService);
  private readonly nav = inject(NavController);
  private readonly visit = pageVisit({ enter: () => this.dataInit(), back: () => this.goBack() });

  protected readonly accounts = new HistoryAccounts();
  protected readonly history = new HistoryList<AbroadOperation>({
    visit: this.visit,
    ask: (query) => this.serviceHistory(query),
    states: STATE_FILTER_EXTERNAL,
  });
  protected readonly rows = computed(() =>
    this.history.rows().map(({ transferAbroadNumber, requestDate, amount, currency }): AbroadRow => ({
      title: 'Trans. al exterior',
      number: `Nº Sol: ${transferAbroadNumber || '-'}`,
      day: requestDate,
      amounts: [{ amount, symbol: currency.symbol }],
      transferAbroadNumber,
    })),
  );

  private async dataInit(): Promise<void> {
    await this.accounts.begin();
    this.history.begin();
  }

  private request(query: HistoryQuery): TransferAbroadHistoryRequest {
    return TransferAbroadHistoryRequest.createObjectDefault({ ...query, companyID: this.accounts.companyId() });
  }

  private serviceHistory(query: HistoryQuery) {
    if (!this.accounts.companyId()) return undefined;
    return this.transferService.historyAbroad(this.request(query)).pipe(map(({ data }) => data));
  }

  protected async goFilter(): Promise<void> {
    const filter = await this.filters.open('abroad', this.accounts);
    if (filter) this.history.applyFilter(filter);
  }

  protected async onTransferShareModal(): Promise<void> {
    const { startDate, endDate, companyID, status } = this.request(this.history.query());
    await this.reportSheets.open(HistoryAbroadShareModalComponent, {
      startDate,
      endDate,
      companyID,
      status,
      ChargeAccount: this.accounts.account(),
    });
  }

  protected async goDetailHistoryTransferHistory({ transferAbroadNumber }: AbroadRow): Promise<void> {
    const company = this.accounts.companyId();
    const { status: state } = this.request(this.history.query());
    const requestsFor = (number: string) => {
      const request = HistoryAbroadDetailRequest.createFormObject(number, company);
      return {
        detail: this.transferService.historyAbroadDetail(request),
        tracker: this.transferService.trackerAbroadDetail(request),
      };
    };
    await this.details.loadListed(this.visit, transferAbroadNumber, requestsFor, async (dataDetail, trackerDetail) => {
      if (!(await this.data.keep({ trackerDetail }))) return;
      await this.fullSheets.open(TransferAbroadConstancyDetailComponent, 'Detalle de transferencia', {
        history: true,
        saveData: { data: { state, identifier: transferAbroadNumber, company } },
        dataDetail,
      });
    });
  }

  /** Goes back to the money exchange if the user came from there. */
  protected async goBack(): Promise<void> {
    await this.transfer.keep({ storageData: TRANSFER_TYPES.abroad });
    await this.filters.forget('abroad');
    const { history: opener } = await this.exchange.read('history');
    await this.nav.navigateBack(opener || transferRoutesConst.home.fullPath);
    await this.exchange.forget('history');
  }
}
