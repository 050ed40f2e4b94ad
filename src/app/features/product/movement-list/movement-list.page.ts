import { Component, computed, inject, signal } from '@angular/core';
import { Router } from '@angular/router';
import { NavController } from '@ionic/angular/nav-controller';
import { defer, switchMap } from 'rxjs';
import type { ProductMonitor } from '@bank/product/product-detail';
import { type MovementFilter, ProductMovementRequest } from '@bank/product/product-movement-request';
import type { MovementDetail } from '@bank/product/product-movement-response';
import { ProductService } from '@bank/product/product.service';
import type { Chip } from '@operations/history/chips/chips.component';
import { HistoryComponent } from '@operations/history/history-list/history.component';
import { lastTwelveMonths } from '@operations/history/months';
import { NewestRequest } from '@operations/history/newest-request';
import { ReportSheetService } from '@operations/history/report-sheet/report-sheet.service';
import { GlobalHandleService } from '@session/errors/global-handle.service';
import { shownDay } from '@shared/helpers/day';
import { productRoutesConst } from '@shared/routes/product-routes.constants';
import { PRODUCT_TYPE } from '@shared/tables/product-type.constants';
import { FullSheetService } from '@ui/dialogs/full-sheet.service';
import { oneAtATime } from '@ui/page/one-at-a-time';
import { pageVisit } from '@ui/page/page-visit';
import { dateKind } from '../movement-filter.constants';
import { type ListState, ProductData } from '../product-data';
import { movementRow, type MovementRow } from '../movement-row';
import { MovementShareModalComponent } from '../movement-share-modal/movement-share-modal.component';
import { ProductMonitorService } from '@operations/accounts/product-monitor.service';

const WITHOUT_DAYS: readonly (string | undefined)[] = [PRODUCT_TYPE.termDeposit.value, PRODUCT_TYPE.mutualFund.value];

/** Height of the share sheet in pixels. A deposit or a fund has one line less. */
const TRANSFER_SHARE_MODAL_SIZE = 396;
const LINE_HEIGHT = 15;

/** The movements of one product, for a month or for the dates of a filter. */
@Component({
  selector: 'qno-movement-list',
  imports: [HistoryComponent],
  template: `
    <qno-history
      heading="Movimientos"
      empty="No se tiene movimientos realizados"
      [history]="shown"
      [rows]="rows()"
      (back)="goBack()"
      (filter)="goFilter()"
      (choose)="goDetailMovement($event)"
      (share)="onMovementListModal()"
    />
  `,
})
export class MovementListPage {
  private readonly productService = inject(ProductService);
  private readonly productMonitor = inject(ProductMonitorService);
  private readonly reportSheets = inject(ReportSheetService);
  private readonly fullSheets = inject(FullSheetService);
  private readonly data = inject(ProductData);
  private readonly globalHandle = inject(GlobalHandleService);
  private readonly router = inject(Router);
  private readonly nav = inject(NavController);

  private readonly accountId = signal('');
  /** The product is a deposit or a fund. Its list has no months and no date range. */
  private readonly validatorType = signal(false);
  private readonly months = lastTwelveMonths({ upToToday: false });
  private readonly month = signal('');
  /** The filters as chips. Empty while the list shows a month. */
  private readonly options = signal<readonly Chip[]>([]);
  /** Dates of the latest request. */
  private readonly period = signal<MovementFilter>(ProductMovementRequest.createObjectOneMonth());
  private readonly movementList = signal<readonly MovementDetail[]>([]);
  private readonly loadMovementList = signal(false);
  protected readonly shown = {
    months: computed(() => (this.validatorType() ? [] : this.months)),
    month: this.month,
    filters: this.options,
    isLoading: computed(() => !this.loadMovementList()),
    showMonth: (value: string) => this.onChangeFilter(value),
    removeFilter: (value: string) => this.onChangeDeleteFilter(value),
  };
  protected readonly rows = computed(() => {
    const day = this.period().operationDate ? 'operationDate' : 'processDate';
    return this.movementList().map((movement) => movementRow(movement, day));
  });

  private monitorParams?: ProductMonitor;
  private readonly newest = new NewestRequest();
  private readonly visit = pageVisit({ enter: () => this.initData(), back: () => this.goBack() });

  private initData(): void {
    defer(() => this.stored())
      .pipe(this.visit.whileShown())
      .subscribe(({ detail, accountId, month, listState: restored }) => {
        // A link has opened the page, and no product is chosen.
        if (!accountId) return void this.nav.navigateBack(productRoutesConst.productList.fullPath);
        this.validatorType.set(WITHOUT_DAYS.includes(detail?.type));
        this.accountId.set(accountId);
        this.month.set(month ?? this.months[0]?.value ?? '');
        if (restored && !restored.filterMonth) this.applyFilter(restored.storageFilter, restored.options);
        else this.onChangeFilter(restored?.storageFilter.startDate.slice(5, 7) ?? this.month());
        // After a movement was opened, the old rows stay until the new ones arrive.
        this.loadMovementList.set(Boolean(restored && this.movementList().length));
      });
  }

  private async stored() {
    await this.data.forget('movementOrigin');
    return this.data.read('detail', 'accountId', 'month', 'listState');
  }

  private onChangeFilter(value: string): void {
    const month = this.months.find((each) => each.value === value) ?? this.months[0];
    this.month.set(value);
    this.options.set([]);
    this.list(ProductMovementRequest.createObjectOneMonth(month?.firstDay), async () => {
      await this.data.keep({ month: value });
      this.monitorParams = await this.productMonitor.params();
    });
  }

  private applyFilter(filter: MovementFilter, options: readonly Chip[]): void {
    this.options.set(options);
    this.list(ProductMovementRequest.createObjectBetweenMonth(filter));
  }

  private list(request: ProductMovementRequest, prepare?: () => Promise<void>): void {
    this.period.set(request);
    this.loadMovementList.set(false);
    defer(async () => {
      await this.data.forget('listState');
      await prepare?.();
    })
      .pipe(
        switchMap(() => this.productService.productMovements(this.accountId(), { ...request, ...this.monitorParams })),
        this.newest.only(),
        this.visit.whileShown(),
      )
      .subscribe({
        next: ({ data }) => {
          this.movementList.set(data?.movements ?? []);
          this.loadMovementList.set(true);
        },
        error: (failure: unknown) => void this.globalHandle.handlePageError(failure, { title: '' }),
      });
  }

  protected async goFilter(): Promise<void> {
    const component = import('../movement-filter-modal/movement-filter-modal.component').then(
      (code) => code.MovementFilterModalComponent,
    );
    const sheet = await this.fullSheets.open(component, 'Filtrar Movimientos', {
      accountId: this.accountId(),
      validatorType: this.validatorType(),
    });
    const filter = (await sheet?.onWillDismiss<MovementFilter>())?.data;
    if (!filter) return;
    const kind: Chip = { value: 'operationDate', text: dateKind(filter.operationDate) };
    const range: Chip = { value: 'date', text: `${shownDay(filter.startDate)} - ${shownDay(filter.endDate)}` };
    this.applyFilter(filter, this.validatorType() ? [kind] : [kind, range]);
  }

  private onChangeDeleteFilter(value: string): void {
    const options = this.options().filter((option) => option.value !== value);
    if (!options.length) return this.onChangeFilter(this.month());
    const { startDate, endDate } = ProductMovementRequest.createObjectOneMonth(this.months[0]?.firstDay);
    this.applyFilter(
      { ...this.period(), ...(value === 'date' ? { startDate, endDate } : { operationDate: true }) },
      options,
    );
  }

  protected readonly goDetailMovement = oneAtATime(async ({ movement }: MovementRow) => {
    const listState: ListState = {
      storageFilter: this.period(),
      filterMonth: !this.options().length,
      options: this.options(),
    };
    await this.data.keep({ movement, movementOrigin: this.router.url, listState });
    await this.globalHandle.redirectTo(productRoutesConst.movementDetail.fullPath);
  });

  protected async onMovementListModal(): Promise<void> {
    const { operationDate, startDate, endDate } = this.period();
    const validatorType = this.validatorType();
    await this.reportSheets.open(
      MovementShareModalComponent,
      { accountIds: this.accountId(), operationDate, startDate, endDate, validatorType },
      TRANSFER_SHARE_MODAL_SIZE - (validatorType ? LINE_HEIGHT : 0),
    );
  }

  protected async goBack(): Promise<void> {
    await this.data.forget('month');
    await this.nav.navigateBack(productRoutesConst.productDetail.fullPath.replace(':id', this.accountId()));
  }
}
