import { inject, Injectable } from '@angular/core';
import { Router } from '@angular/router';
import { Store } from '@ngrx/store';
import { defer, first, firstValueFrom, type Observable, of, switchMap, takeUntil } from 'rxjs';
import type { ApiFailure } from '@bank/api-answer';
import type { Product, ProductWithBalances } from '@bank/product/product';
import { withBalances } from '@bank/product/product-balances';
import { SentOperations } from '@bank/sent-operations';
import { balancesRequest, productRequest, productReset } from '@bank/store/home.actions';
import { selectBalances, selectProducts } from '@bank/store/home.reducer';
import type { LoadPart } from '@bank/store/load-part';
import { CompanyData } from '@session/company-data';
import { GlobalHandleService } from '@session/errors/global-handle.service';
import { SessionEndService } from '@session/session-end.service';
import { SessionMemory } from '@session/session-memory';
import { mainRoutesConst } from '@shared/routes/main-routes.constants';
import { AlertType } from '@shared/texts/alert.types';
import { MESSAGE } from '@shared/texts/message.constants';
import { AlertService } from '@ui/dialogs/alert.service';
import { readFailedSave } from '../confirm-sheet/save-outcome';

/** `products` is missing when they couldn't be loaded. With both members, the balances failed and are unknown. */
export interface LoadedProducts {
  readonly products?: readonly ProductWithBalances[];
  readonly failure?: ApiFailure;
}

/** Loads the products of all companies with their balances, and stores them for the account pickers. */
@Injectable({ providedIn: 'root' })
export class LoadProductsBalancesService {
  private readonly store = inject(Store);
  private readonly company = inject(CompanyData);
  private readonly alertService = inject(AlertService);
  private readonly globalHandle = inject(GlobalHandleService);
  private readonly sessionEnd = inject(SessionEndService);
  private readonly router = inject(Router);
  private readonly held = this.store.selectSignal(selectProducts);
  /** How often money may have moved. */
  private payments = 0;

  constructor() {
    inject(SessionMemory).include(this);
    inject(SentOperations).subscribe((failure) => {
      if (failure && readFailedSave(failure).outcome !== 'unknown') return;
      this.payments += 1;
      void this.forgetBalances();
    });
  }

  /**
   * Requests the balances each time, but the products only when the store has none. Completes without an answer when
   * the session ends first: later data belongs to the next user.
   */
  load(): Observable<LoadedProducts> {
    return defer(() => {
      if (!this.held().data) this.requestProducts();
      return this.loaded(selectProducts);
    }).pipe(
      switchMap(({ data, error }) => {
        if (data?.length) return this.loadProductsBalances(data);
        return of(error ? { failure: error } : { products: [] });
      }),
      takeUntil(this.sessionEnd.ended$),
    );
  }

  /**
   * For pages whose account picker is empty. It always answers, so that the caller can hide the loading overlay. After
   * a failure or without products, the list is empty, and the user sees the reason and goes to the home.
   */
  async loadProducts(): Promise<readonly ProductWithBalances[]> {
    const answer = await firstValueFrom(this.load(), { defaultValue: undefined });
    if (!answer) return [];
    const { products = [], failure } = answer;
    if (!failure && products.length) return products;
    void (failure ? this.leave(failure) : this.tellNoProducts());
    return [];
  }

  /** Adds the balances to products, and stores them. */
  loadProductsBalances(list: readonly Product[]): Observable<LoadedProducts> {
    const { payments } = this;
    this.store.dispatch(balancesRequest({ products: list.map(({ id }) => id) }));
    return this.loaded(selectBalances).pipe(
      switchMap(async ({ data, error }) => {
        // Balances that were asked for before a payment may still contain its money.
        const products = withBalances(list, payments === this.payments ? data : []);
        if (!error) await this.company.keep({ products });
        return { products, failure: error };
      }),
    );
  }

  /** The new balances may not arrive, and users must not pay with money that they have already spent. */
  private async forgetBalances(): Promise<void> {
    const { products } = await this.company.read('products');
    if (products) await this.company.keep({ products: withBalances(products, []) });
  }

  private requestProducts(): void {
    // Otherwise an earlier failure would look like the answer to this request.
    this.store.dispatch(productReset());
    this.store.dispatch(productRequest());
  }

  private loaded<T>(part: (state: object) => LoadPart<T>): Observable<LoadPart<T>> {
    return this.store.select(part).pipe(first(({ loaded }) => loaded));
  }

  private async tellNoProducts(): Promise<void> {
    await this.alertService.dialogShow({ ...MESSAGE.accountsFormgrowth, type: AlertType.alert });
    await this.goHome();
  }

  private async leave(failure: ApiFailure): Promise<void> {
    if (await this.globalHandle.handleError(failure)) await this.goHome();
  }

  private async goHome(): Promise<void> {
    await this.router.navigate([mainRoutesConst.home.fullPath]);
  }
}
