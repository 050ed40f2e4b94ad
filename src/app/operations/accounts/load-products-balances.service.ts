import { inject, Injectable } from '@angular/core';
import { Router } from '@angular/router';
import { Store } from '@ngrx/store';
import { filter, firstValueFrom, takeUntil } from 'rxjs';
import type { ApiFailure } from '@bank/api-answer';
import type { Product, ProductWithBalances } from '@bank/product/product';
import { withBalances } from '@bank/product/product-balances';
import { balancesRequest, productRequest, productReset } from '@bank/store/home.actions';
import { selectBalances, selectProducts } from '@bank/store/home.reducer';
import type { LoadPart } from '@bank/store/load-part';
import { PRODUCTS } from '@phone/storage/storage-keys.constants';
import { StorageService } from '@phone/storage/storage.service';
import { GlobalHandleService } from '@session/errors/global-handle.service';
import { SessionEndService } from '@session/session-end.service';
import { mainRoutesConst } from '@shared/routes/main-routes.constants';
import { AlertType } from '@shared/texts/alert.types';
import { MESSAGE } from '@shared/texts/message.constants';
import { AlertService } from '@ui/dialogs/alert.service';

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
