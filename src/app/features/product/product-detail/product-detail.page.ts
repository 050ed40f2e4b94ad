import { Component, computed, inject, signal } from '@angular/core';
import { ActivatedRoute } from '@angular/router';
import { IonContent } from '@ionic/angular/ion-content';
import { NavController } from '@ionic/angular/nav-controller';
import { catchError, defer, EMPTY, type Observable, switchMap, tap } from 'rxjs';
import type { ProductDetail, ProductMonitor } from '@bank/product/product-detail';
import { ProductMovementRequest } from '@bank/product/product-movement-request';
import type { MovementDetail } from '@bank/product/product-movement-response';
import { ProductService } from '@bank/product/product.service';
import { DataService } from '@session/data.service';
import { GlobalHandleService } from '@session/errors/global-handle.service';
import { mainRoutesConst } from '@shared/routes/main-routes.constants';
import { HeaderComponent } from '@ui/header/header.component';
import { pageVisit } from '@ui/page/page-visit';
import { ProductMonitorService } from '@operations/accounts/product-monitor.service';
import { ProductData } from '../product-data';
import { ProductDetailHeaderComponent } from './product-detail-header.component';
import { ProductDetailListComponent } from './product-detail-list.component';

const SHOWN_MOVEMENTS = 10;

/** An account, a deposit or a fund with its latest movements. */
@Component({
  selector: 'qno-product-detail',
  imports: [HeaderComponent, IonContent, ProductDetailHeaderComponent, ProductDetailListComponent],
  templateUrl: './product-detail.page.html',
})
export class ProductDetailPage {
  private readonly productService = inject(ProductService);
  private readonly productMonitor = inject(ProductMonitorService);
  private readonly data = inject(ProductData);
  private readonly dataService = inject(DataService);
  private readonly globalHandle = inject(GlobalHandleService);
  private readonly nav = inject(NavController);

  protected readonly accountId = inject(ActivatedRoute).snapshot.params['id'] as string;
  protected readonly productDetail = signal<ProductDetail | undefined>(undefined);
  protected readonly title = computed(() => this.productDetail()?.alias || this.productDetail()?.description);
  protected readonly movements = signal<readonly MovementDetail[]>([]);
  protected readonly movementsError = signal(false);
  protected readonly showSkeletonMovements = signal(true);

  private readonly visit = pageVisit({ enter: () => this.getProductDetail() });

  /** Loads again at every visit. The old data stays on screen until then. */
  private getProductDetail(): void {
    defer(() => this.prepare())
      .pipe(
        switchMap((monitor) =>
          this.productService.productDetail(this.accountId, monitor).pipe(
            switchMap(async ({ data: detail }) => {
              await this.data.keep({ detail });
              return detail;
            }),
            tap((product) => this.productDetail.set(product)),
            switchMap(() => this.getProductMovements(monitor)),
          ),
        ),
        this.visit.whileShown(),
      )
      .subscribe({ error: (failure: unknown) => void this.tell(failure) });
  }

  private async prepare(): Promise<ProductMonitor> {
    await this.data.forget('movementOrigin');
    return this.productMonitor.params();
  }

  private getProductMovements(monitor: ProductMonitor): Observable<unknown> {
    const request = { ...ProductMovementRequest.createObjectDefault(), ...monitor };
    return this.productService.productMovements(this.accountId, request).pipe(
      tap(({ data }) => this.showMovements(data?.movements ?? [])),
      catchError(() => {
        this.showMovements([], true);
        return EMPTY;
      }),
    );
  }

  private showMovements(movements: readonly MovementDetail[], failed = false): void {
    this.movements.set(movements.slice(0, SHOWN_MOVEMENTS));
    this.movementsError.set(failed);
    this.showSkeletonMovements.set(false);
  }

  private async tell(failure: unknown): Promise<void> {
    const { type, origin: backUrl } = await this.data.read('type', 'origin');
    await this.globalHandle.handlePageError(failure, { title: type?.label, backUrl });
  }

  protected async goBack(): Promise<void> {
    const { origin = mainRoutesConst.home.fullPath, originHome } = await this.data.read('origin', 'originHome');
    if (originHome) {
      // The home then loads the balances again.
      this.dataService.accountExistHome = true;
      this.dataService.accountExist = false;
      await this.data.forget('originHome');
    }
    await this.nav.navigateBack(origin);
  }
}
