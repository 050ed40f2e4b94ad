import { inject, Injectable } from '@angular/core';
import { Router } from '@angular/router';
import type { ApiFailure } from '@domain/entities/api-answer';
import type { Product, ProductWithBalances } from '@domain/entities/product/product';
import { balancesRequest, productRequest, productReset } from '@domain/reactive/home/home.actions';
import { selectBalances, selectProducts } from '@domain/reactive/home/home.reducer';
import type { LoadPart } from '@domain/reactive/load-part';
import { withBalances } from '@domain/utils/product-balances';
import { StorageService } from '@infra/storage.service';
import { Store } from '@ngrx/store';
import { AlertService } from '@shared/services/alert.service';
import { AlertType } from '@shared/services/alert.types';
import { GlobalHandleService } from '@shared/services/global-handle.service';
import { SessionEndService } from '@shared/services/session-end.service';
import { MESSAGE } from '@shared/utils/constants/message.constants';
import { mainRoutesConst } from '@shared/utils/constants/routes/main-routes.constants';
import { PRODUCTS } from '@shared/utils/constants/storage-keys.constants';
import { filter, firstValueFrom, takeUntil } from 'rxjs';

/**
 * Loads the products with their balances for pages whose pickers find none. Both operations always answer, with an
 * empty list when there is nothing to show: callers hold the loading overlay until then.
 */
@Injectable({ providedIn: 'root' })
export class LoadProductsBalancesService {
  private readonly store = inject(Store);
  private readonly storage = inject(StorageService);
  private readonly alertService = inject(AlertService);
  private readonly globalHandle = inject(GlobalHandleService);
  private readonly sessionEnd = inject(SessionEndService);
  private readonly router = inject(Router);

  /** Products that the store already holds are taken at once; the new ones only replace them there. */
  async loadProducts(): Promise<ProductWithBalances[]> {
    const held = await firstValueFrom(this.store.select(selectProducts));
    // An earlier failure would pass for the answer of this request.
    if (held.error) this.store.dispatch(productReset());
    this.store.dispatch(productRequest());
    const products = await this.loaded(selectProducts);
    if (!products) return [];
    const { data, error } = products;
    if (data?.length) return this.loadProductsBalances(data);
    if (data) void this.tellNoProducts();
    else void this.leave(error);
    return [];
  }

  /** For callers that hold the products already. Stores the list that the pickers read. */
  async loadProductsBalances(products: readonly Product[]): Promise<ProductWithBalances[]> {
    this.store.dispatch(balancesRequest({ products: products.map(({ id }) => id) }));
    const balances = await this.loaded(selectBalances);
    if (!balances) return [];
    if (balances.error) {
      void this.leave(balances.error);
      return [];
    }
    const merged = withBalances(products, balances.data);
    await this.storage.set(PRODUCTS, merged);
    return merged;
  }

  /** Nothing when the session ends first: what the store holds after that is the next user's. */
  private loaded<T>(part: (state: object) => LoadPart<T>): Promise<LoadPart<T> | undefined> {
    const ended = this.store.select(part).pipe(
      filter((state) => state.loaded),
      takeUntil(this.sessionEnd.ended$),
    );
    return firstValueFrom(ended, { defaultValue: undefined });
  }

  private async tellNoProducts(): Promise<void> {
    await this.alertService.dialogShow({ ...MESSAGE.accountsFormgrowth, type: AlertType.alert });
    await this.goHome();
  }

  private async leave(failure?: ApiFailure): Promise<void> {
    if (await this.globalHandle.handleError(failure)) await this.goHome();
  }

  private async goHome(): Promise<void> {
    await this.router.navigate([mainRoutesConst.home.fullPath]);
  }
}
