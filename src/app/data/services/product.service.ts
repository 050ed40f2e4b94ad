/*
 * Fetches accounts and their details from the bank and sends the user's changes and report
 * requests. Calls about one account mostly hand its id to `apiUrl` as part of the address, while
 * the alias and the shared movements carry everything in the body. Answers pass through untouched
 * except for movements, which are turned into a `ProductMovementResponse` on the way.
 */
import { inject, Injectable } from '@angular/core';
import { apiUrl } from '@data/utils/api-url';
import { ENDPOINT_PRODUCT } from '@data/utils/consts/product.endpoints';
import type { ApiAnswer } from '@domain/entities/api-answer';
import type {
  AccountStatement,
  AccountStatementEmailRequest,
} from '@domain/entities/product/account-statement-email-request';
import type { Product, ProductBalances } from '@domain/entities/product/product';
import type { ProductDetail, ProductMonitor } from '@domain/entities/product/product-detail';
import type { ProductMovementRequest } from '@domain/entities/product/product-movement-request';
import { ProductMovementResponse } from '@domain/entities/product/product-movement-response';
import type { ProductShareMovementRequest } from '@domain/entities/product/product-share-movement-request';
import { map, type Observable } from 'rxjs';
import { BankHttpService } from './bank-http.service';

/**
 * Taken from the `data` that the factory accepts, so the type of the HTTP answer follows when the
 * factory's parameter changes.
 */
type MovementAnswer = Parameters<typeof ProductMovementResponse.createFromObject>[0]['data'];

/** Accounts with their balances, movements and statements. */
@Injectable({ providedIn: 'root' })
export class ProductService {
  private readonly bank = inject(BankHttpService);

  products(): Observable<ApiAnswer<Product[]>> {
    return this.bank.post(apiUrl(ENDPOINT_PRODUCT.products), null);
  }

  balances(productIds: readonly string[]): Observable<ApiAnswer<ProductBalances[]>> {
    // The bare array is the body; it is not wrapped in an object.
    return this.bank.post(apiUrl(ENDPOINT_PRODUCT.balances), productIds);
  }

  productDetail(accountId: string, monitor?: ProductMonitor): Observable<ApiAnswer<ProductDetail>> {
    // Without a monitor the body is an empty object, not undefined.
    return this.bank.post(apiUrl(ENDPOINT_PRODUCT.productDetail, accountId), monitor ?? {});
  }

  productMovements(
    accountId: string,
    request: ProductMovementRequest & Partial<ProductMonitor>,
  ): Observable<ProductMovementResponse> {
    // `createFromObject` is passed on its own, detached from its class, so it must not rely on
    // `this`. A failed request skips `map` and reaches the caller as an error.
    return this.bank
      .post<MovementAnswer>(apiUrl(ENDPOINT_PRODUCT.productMovements, accountId), request)
      .pipe(map(ProductMovementResponse.createFromObject));
  }

  accountStatements(accountId: string): Observable<ApiAnswer<AccountStatement[]>> {
    return this.bank.post(apiUrl(ENDPOINT_PRODUCT.accountStatements, accountId), {});
  }

  sendStatementEmail(accountId: string, request: AccountStatementEmailRequest): Observable<ApiAnswer<unknown>> {
    return this.bank.post(apiUrl(ENDPOINT_PRODUCT.accountStatementEmail, accountId), request);
  }

  productShareMovements(report: ProductShareMovementRequest): Observable<ApiAnswer<unknown>> {
    return this.bank.post(apiUrl(ENDPOINT_PRODUCT.productShareMovements), report);
  }

  saveAccountAlias(account: { readonly productId: string; readonly alias: string }): Observable<ApiAnswer<unknown>> {
    // Unlike the account calls above, the product id travels in the body here and not in the
    // address.
    return this.bank.post(apiUrl(ENDPOINT_PRODUCT.saveAccountAlias), account);
  }
}
