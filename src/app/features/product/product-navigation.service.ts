import { inject, Injectable } from '@angular/core';
import { Router } from '@angular/router';
import type { Product } from '@bank/product/product';
import { PRODUCT_DATA } from '@phone/storage/storage-keys.constants';
import { StorageService } from '@phone/storage/storage.service';
import { GlobalHandleService } from '@session/errors/global-handle.service';
import { productRoutesConst } from '@shared/routes/product-routes.constants';
import { CURRENCY } from '@shared/tables/currency.constants';
import { PRODUCT_TYPES } from '@shared/tables/product-type.constants';
import { oneAtATime } from '@ui/page/one-at-a-time';

/** Opens the page of a product. */
@Injectable({ providedIn: 'root' })
export class ProductNavigationService {
  private readonly storage = inject(StorageService);
  private readonly globalHandle = inject(GlobalHandleService);
  private readonly router = inject(Router);

  /** The bank has no page for accounts in euros. */
  opens({ currency }: Product): boolean {
    return currency.code !== CURRENCY.eur.value;
  }

  /** The product's page leads back to the current page. */
  readonly open = oneAtATime(async ({ id, type }: Product, from?: 'home') => {
    await Promise.all([
      from ? this.storage.set(PRODUCT_DATA.navigationHome, from) : this.storage.remove(PRODUCT_DATA.navigationHome),
      this.storage.set(PRODUCT_DATA.navigation, this.router.url),
      this.storage.set(
        PRODUCT_DATA.productType,
        PRODUCT_TYPES.find(({ value }) => value === type),
      ),
    ]);
    await this.globalHandle.redirectTo(productRoutesConst.productDetail.fullPath.replace(':id', id));
  });
}
