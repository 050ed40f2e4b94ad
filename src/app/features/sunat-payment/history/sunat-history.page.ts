import { Component, computed, inject } from '@angular/core';
import { NavController } from '@ionic/angular/nav-controller';
import { map } from 'rxjs';
import type { SunatOperation } from '@bank/sunat/sunat-payment';
import { DetailSunatRequest, HistorySunatRequest } from '@bank/sunat/sunat-request';
import { SunatService } from '@bank/sunat/sunat.service';
import { PAY_TYPES } from '@features/pay-service/pay-types.constants';
import { PaymentHubData } from '@features/pay-service/payment-hub-data';
import { HistoryFilterService } from '@operations/history/filter-sheet/history-filter.service';
import { HistoryAccounts } from '@operations/history/history-list/history-accounts';
import { HistoryAccountsComponent } from '@operations/history/history-list/history-accounts.component';
import { HistoryList, type HistoryQuery } from '@operations/history/history-list/history-list';
import { HistoryComponent } from '@operations/history/history-list/history.component';
import type { OperationRow } from '@operations/history/operation-rows/operation-rows.component';
import { OperationDetailService } from '@operations/receipt/operation-detail.service';
import { payServiceRoutesConst } from '@shared/routes/pay-service-routes.constants';
import { FullSheetService } from '@ui/dialogs/full-sheet.service';
import { pageVisit } from '@ui/page/page-visit';
import { SunatPaymentConstancyDetailComponent } from '../receipt/sunat-payment-constancy-detail.component';
import { TaxData } from '../tax-data';

interface TaxRow extends OperationRow {
  readonly requestNumber?: string;
}

/** History of a company's tax payments. */
@Component({
  selector: 'qno-sunat-history',
  imports: [HistoryAccountsComponent, HistoryComponent],
  template: `
    <qno-history
      empty="No tienes pagos de SUNAT NPS realizados."
      [shareable]="false"
      [history]="history"
      [rows]="rows()"
      (back)="goBack()"
      (filter)="goFilter()"
      (choose)="goDetailHistoryTransferHistory($event)"
    >
      <qno-history-accounts companyOnly [accounts]="accounts" (changed)="history.reload()" />
    </qno-history>
  `,
})
export class SunatHistoryPage {
  private readonly sunatService = inject(SunatService);
  private readonly data = inject(TaxData);
  private readonly hub = inject(PaymentHubData);
  private readonly filters = inject(HistoryFilterService);
  private readonly fullSheets = inject(FullSheetService);
  private readonly details = inject(OperationDetailService);
  private readonly nav = inject(NavController);
  private readonly visit = pageVisit({ enter: () => this.dataInit(), back: () => this.goBack() });

  protected readonly accounts = new HistoryAccounts();
  protected readonly history = new HistoryList<SunatOperation>({
    visit: this.visit,
    ask: (query) => this.serviceHistory(query),
  });
  protected readonly rows = computed(() =>
    this.history.rows().map(({ requestNumber, requestDate, amount, currency }): TaxRow => ({
      title: 'Pago NPS: Form - 1663',
      number: `Nº Sol: ${requestNumber || '-'}`,
      day: requestDate,
      amounts: [{ amount, symbol: currency.symbol }],
      requestNumber,
    })),
  );

  private async dataInit(): Promise<void> {
    await this.accounts.begin();
    this.history.begin();
  }

  private serviceHistory(query: HistoryQuery) {
    const companyID = this.accounts.companyId();
    if (!companyID) return undefined;
    return this.sunatService
      .history(HistorySunatRequest.createObjectDefault({ ...query, companyID }))
      .pipe(map(({ data }) => data.externalPayments));
  }

  protected async goFilter(): Promise<void> {
    const filter = await this.filters.open('tax', this.accounts);
    if (filter) this.history.applyFilter(filter);
  }

  protected async goDetailHistoryTransferHistory({ requestNumber }: TaxRow): Promise<void> {
    const requestsFor = (number: string) => {
      const request = DetailSunatRequest.createObjectDefault(this.accounts.companyId(), parseInt(number, 10));
      return { detail: this.sunatService.detail(request), tracker: this.sunatService.tracker(request) };
    };
    await this.details.loadListed(this.visit, requestNumber, requestsFor, async (dataDetail, trackerDetailData) => {
      if (!(await this.data.keep({ trackerDetailData }))) return;
      const props = { history: true, dataDetail };
      await this.fullSheets.open(SunatPaymentConstancyDetailComponent, 'Detalle de pago', props);
    });
  }

  protected async goBack(): Promise<void> {
    await this.filters.forget('tax');
    await this.hub.keep({ payType: PAY_TYPES.sunat });
    await this.nav.navigateBack(payServiceRoutesConst.payServiceTypes.fullPath);
  }
}
