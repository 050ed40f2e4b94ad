import { inject, Injectable } from '@angular/core';
import { map, type Observable } from 'rxjs';
import type { ApiAnswer } from '@bank/api-answer';
import { apiUrl } from '@bank/api-url';
import { BankHttpService } from '@bank/bank-http.service';
import { asSent, needed } from '@bank/outline';
import type { AccountStatement, AccountStatementEmailRequest } from './account-statement-email-request';
import { withSymbol } from '@bank/with-symbol';
import { PRODUCT, type Product, type ProductBalances } from './product';
import { PRODUCT_DETAIL, type ProductDetail, type ProductMonitor } from './product-detail';
import type { ProductMovementRequest } from './product-movement-request';
import { ProductMovementResponse } from './product-movement-response';
import type { ProductShareMovementRequest } from './product-share-movement-request';
import { ENDPOINT_PRODUCT } from './product.endpoints';

type MovementAnswer = NonNullable<Parameters<typeof ProductMovementResponse.createFromObject>[0]['data']>;

/** Accounts with their balances, movements and statements. */
@Injectable({ providedIn: 'root' })
export class ProductService {
  private readonly bank = inject(BankHttpService);

  products(): Observable<ApiAnswer<Product[]>> {
    return this.bank
      .list<Product>(apiUrl(ENDPOINT_PRODUCT.products), null, PRODUCT)
      .pipe(map((answer) => ({ ...answer, data: answer.data.map(withSymbol) })));
  }

  balances(productIds: readonly string[]): Observable<ApiAnswer<ProductBalances[]>> {
    return this.bank.list(apiUrl(ENDPOINT_PRODUCT.balances), productIds, { id: needed(), balances: {} });
  }

  productDetail(accountId: string, monitor?: ProductMonitor): Observable<ApiAnswer<ProductDetail>> {
    return this.bank
      .read<Omit<ProductDetail, 'id'>>(apiUrl(ENDPOINT_PRODUCT.productDetail, accountId), monitor ?? {}, PRODUCT_DETAIL)
      .pipe(
        // The answer may have no `id`, which later requests need.
        map((answer) => ({ ...answer, data: { ...withSymbol(answer.data), id: accountId } })),
      );
  }

  productMovements(
    accountId: string,
    request: ProductMovementRequest & Partial<ProductMonitor>,
  ): Observable<ProductMovementResponse> {
    return this.bank
      .read<MovementAnswer>(apiUrl(ENDPOINT_PRODUCT.productMovements, accountId), request, {
        // An empty list would tell the user that there were no movements.
        movements: needed([{}]),
      })
      .pipe(map(ProductMovementResponse.createFromObject));
  }

  accountStatements(accountId: string): Observable<ApiAnswer<AccountStatement[]>> {
    return this.bank.list(apiUrl(ENDPOINT_PRODUCT.accountStatements, accountId), {}, asSent({ period: needed() }));
  }

  sendStatementEmail(accountId: string, request: AccountStatementEmailRequest): Observable<ApiAnswer<unknown>> {
    return this.bank.send(apiUrl(ENDPOINT_PRODUCT.accountStatementEmail, accountId), request);
  }

  productShareMovements(report: ProductShareMovementRequest): Observable<ApiAnswer<unknown>> {
    return this.bank.send(apiUrl(ENDPOINT_PRODUCT.productShareMovements), report);
  }

  saveAccountAlias(account: { readonly productId: string; readonly alias: string }): Observable<ApiAnswer<unknown>> {
    return this.bank.send(apiUrl(ENDPOINT_PRODUCT.saveAccountAlias), account);
  }
}
