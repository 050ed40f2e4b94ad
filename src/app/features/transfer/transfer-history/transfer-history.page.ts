import { Component, computed, inject, signal } from '@angular/core';
import { Router } from '@angular/router';
import { NavController } from '@ionic/angular/nav-controller';
import { TitleCasePipe } from '@ui/pipes/title-case.pipe';
import { map } from 'rxjs';
import type { TransferOperation } from '@bank/transfer/transfer-detail';
import { HistoryDetailRequest } from '@bank/transfer/transfer-detail-request';
import { TransferHistoryRequest } from '@bank/transfer/transfer-history-request';
import { TransferService } from '@bank/transfer/transfer.service';
import { ExchangeData } from '@features/exchange-rate/exchange-data';
import { HistoryFilterService } from '@operations/history/filter-sheet/history-filter.service';
import { SEARCHTYPE_TRANSFER } from '@operations/history/history-filter.constants';
import { HistoryAccounts } from '@operations/history/history-list/history-accounts';
import { HistoryAccountsComponent } from '@operations/history/history-list/history-accounts.component';
import { HistoryList, type HistoryQuery } from '@operations/history/history-list/history-list';
import { HistoryComponent } from '@operations/history/history-list/history.component';
import type { OperationRow } from '@operations/history/operation-rows/operation-rows.component';
import { ReportSheetService } from '@operations/history/report-sheet/report-sheet.service';
import { HistoryShareModalComponent } from '@operations/history/share-sheet/history-share-modal.component';
import { OperationDetailService } from '@operations/receipt/operation-detail.service';
import { receiptTime } from '@operations/receipt/operation-track.component';
import { TransferDetailService } from '@operations/transfer-detail/transfer-detail.service';
import { MainGeneralService } from '@session/main-general.service';
import { transferRoutesConst } from '@shared/routes/transfer-routes.constants';
import { TITLE_TYPE_TRANSFER, TRANSACTION_TYPES, TRANSFER_TYPES } from '@shared/tables/transfer-types.constants';
import { pageVisit } from '@ui/page/page-visit';
import { TransferData } from '../transfer-data';

const { third, own } = TRANSFER_TYPES;

interface TransferRow extends OperationRow {
  readonly transfer: TransferOperation;
}

/** History of an account's transfers of one type. */
@Component({
  selector: 'qno-transfer-history',
  imports: [HistoryAccountsComponent, HistoryComponent],
  template: `
    <qno-history
      [history]="history"
      [rows]="rows()"
      [empty]="
        'No tienes ' + (isThird() ? 'transferencias a terceros' : 'transferencias entre cuentas') + ' realizadas.'
      "
      (back)="goBack()"
      (filter)="goFilter()"
      (choose)="goDetailHistoryTransferHistory($event)"
      (share)="onTransferShareModal()"
    >
      <qno-history-accounts [accounts]="accounts" (changed)="history.reload()" />
    </qno-history>
  `,
})
export class TransferHistoryPage {
  private readonly transferService = inject(TransferService);
  private readonly transferDetail = inject(TransferDetailService);
  private readonly data = inject(TransferData);
  private readonly filters = inject(HistoryFilterService);
  private readonly reportSheets = inject(ReportSheetService);
  private readonly mainGeneral = inject(MainGeneralService);
  private readonly exchange = inject(ExchangeData);
  private readonly details = inject(OperationDetailService);
  private readonly nav = inject(NavController);
  private readonly router = inject(Router);
  private readonly visit = pageVisit({ enter: () => this.dataInit(), back: () => this.goBack() });

  protected readonly isThird = signal(true);
  private readonly type = computed(() => (this.isThird() ? third : own));
  protected readonly accounts = new HistoryAccounts();
  protected readonly history = new HistoryList<TransferOperation>({
    visit: this.visit,
    ask: (query) => this.serviceHistory(query),
  });
  protected readonly rows = computed(() => {
    const title = new TitleCasePipe().transform(TITLE_TYPE_TRANSFER.title[this.isThird() ? 'third' : 'own']);
    return this.history.rows().map((transfer): TransferRow => ({
      title,
      number: `Nº Sol: ${transfer.requestNumber || '-'}`,
      day: transfer.requestDate,
      amounts: [{ amount: transfer.amount, symbol: transfer.currency.symbol }],
      transfer,
    }));
  });

  private async dataInit(): Promise<void> {
    // A link opens this page without a stored type.
    const { transferType = this.router.url.split('/')[2]?.toUpperCase() } = await this.data.read('transferType');
    this.isThird.set(transferType !== own.code);
    await this.accounts.begin();
    this.history.begin();
  }

  private serviceHistory(query: HistoryQuery) {
    const productChargeId = this.accounts.account()?.id;
    if (!productChargeId) return undefined;
    const request = { ...query, productChargeId, transactionType: this.type().code };
    return this.transferService
      .history(TransferHistoryRequest.createObjectDefault(request))
      .pipe(map(({ data }) => data.historicalTransferResponse));
  }

  protected async goFilter(): Promise<void> {
    const filter = await this.filters.open('transfer', this.accounts);
    if (filter) this.history.applyFilter(filter);
  }

  protected async onTransferShareModal(): Promise<void> {
    const { startDate, endDate, searchType = SEARCHTYPE_TRANSFER.authorized.label, status } = this.history.query();
    const account = this.accounts.account();
    await this.reportSheets.open(HistoryShareModalComponent, {
      startDate,
      endDate,
      searchType,
      status,
      transactionType: this.type().transferHistory,
      accountIds: [account?.id],
      ChargeAccount: account,
    });
  }

  protected async goDetailHistoryTransferHistory({ transfer }: TransferRow): Promise<void> {
    const account = this.accounts.account();
    if (!account) return;
    const requestsFor = (number: string) => {
      const request = HistoryDetailRequest.createFormObject(parseInt(number, 10), account.id);
      return {
        detail: this.transferService.historyDetail(request),
        tracker: this.transferService.trackerDetail(request),
      };
    };
    await this.details.loadListed(this.visit, transfer.requestNumber, requestsFor, (detail, tracker) => {
      const { requestNumber = transfer.requestNumber, description, transaction } = detail;
      const { otherBanks, otherQno } = TRANSACTION_TYPES;
      const thirdType = transaction.intermediary ? otherBanks : otherQno;
      const shown = {
        transactionType: this.isThird() ? thirdType.code : TRANSACTION_TYPES.own.code,
        reqNumber: requestNumber,
        idProduct: account.id,
        deliverySchedule: receiptTime(transaction.deferredDate),
        description,
        history: true,
        hasReservedRate: this.mainGeneral.activeTransfersWithCVD,
      };
      return this.transferDetail.open(shown, detail, tracker);
    });
  }

  /** Goes back to the money exchange if the user came from there. */
  protected async goBack(): Promise<void> {
    await this.filters.forget('transfer');
    const { history: opener } = await this.exchange.read('history');
    // The transfers open with the kind that the user has left.
    if (!opener) await this.data.keep({ storageData: this.type() });
    await this.nav.navigateBack(opener || transferRoutesConst.home.fullPath);
    await this.exchange.forget('history');
  }
}
