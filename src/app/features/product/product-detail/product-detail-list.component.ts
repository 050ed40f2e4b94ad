import { Component, computed, inject, input } from '@angular/core';
import { Router } from '@angular/router';
import type { MovementDetail } from '@bank/product/product-movement-response';
import { OperationRowsComponent } from '@operations/history/operation-rows/operation-rows.component';
import { WaitingRowsComponent } from '@operations/history/operation-rows/waiting-rows.component';
import { GlobalHandleService } from '@session/errors/global-handle.service';
import { productRoutesConst } from '@shared/routes/product-routes.constants';
import { oneAtATime } from '@ui/page/one-at-a-time';
import { SectionHeadingComponent } from '@ui/section-heading/section-heading.component';
import { ProductData } from '../product-data';
import { movementRow, type MovementRow } from '../movement-row';

/** The latest movements of a product. */
@Component({
  selector: 'qno-product-detail-list',
  imports: [OperationRowsComponent, SectionHeadingComponent, WaitingRowsComponent],
  templateUrl: './product-detail-list.component.html',
  styleUrl: './product-detail-list.component.css',
})
export class ProductDetailListComponent {
  private readonly data = inject(ProductData);
  private readonly globalHandle = inject(GlobalHandleService);
  private readonly router = inject(Router);

  readonly accountId = input.required<string>();
  readonly movements = input<readonly MovementDetail[]>([]);
  readonly movementsError = input(false);
  readonly showSkeleton = input(true);

  protected readonly rows = computed(() => this.movements().map((movement) => movementRow(movement)));

  protected readonly goDetailMovement = oneAtATime(async ({ movement }: MovementRow) => {
    await this.data.keep({ accountId: this.accountId(), movementOrigin: this.router.url, movement });
    await this.globalHandle.redirectTo(productRoutesConst.movementDetail.fullPath);
  });

  protected readonly goMovementList = oneAtATime(async () => {
    await this.data.keep({ accountId: this.accountId() });
    await this.router.navigateByUrl(productRoutesConst.movementList.fullPath);
  });
}
