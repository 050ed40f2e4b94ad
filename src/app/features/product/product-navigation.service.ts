import { inject, Injectable } from '@angular/core';
import { Router } from '@angular/router';
import type { Product } from '@bank/product/product';
import { GlobalHandleService } from '@session/errors/global-handle.service';
import { productRoutesConst } from '@shared/routes/product-routes.constants';
import { CURRENCY } from '@shared/tables/currency.constants';
import { PRODUCT_TYPES } from '@shared/tables/product-type.constants';
import { oneAtATime } from '@ui/page/one-at-a-time';
import { ProductData } from './product-data';

/** Opens the page of a product. */
@Injectable({ providedIn: 'root' })
export class ProductNavigationService {
  private readonly data = inject(ProductData);
  private readonly globalHandle = inject(GlobalHandleService);
  private readonly router = inject(Router);

  /** The bank has no page for accounts in euros. What a page shows depends on the type. */
  opens({ currency, type }: Product): boolean {
    return currency.code !== CURRENCY.eur.value && type !== '';
  }

  /** The product's page leads back to the current page. */
  readonly open = oneAtATime(async ({ id, type }: Product, from?: 'home') => {
    await this.data.keep({
      originHome: from ?? null,
      origin: this.router.url,
      type: PRODUCT_TYPES.find(({ value }) => value === type) ?? null,
    });
    await this.globalHandle.redirectTo(productRoutesConst.productDetail.fullPath.replace(':id', id));
  });
}
