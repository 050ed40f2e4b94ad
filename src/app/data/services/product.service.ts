import { HttpClient } from '@angular/common/http';
import { inject, Injectable } from '@angular/core';
import { apiUrl } from '@data/utils/api-url';
import { ENDPOINT_PRODUCT } from '@data/utils/consts/product.endpoints';
import type { ApiAnswer } from '@domain/entities/api-answer';
import type { Product, ProductBalances } from '@domain/entities/product/product';
import type { Observable } from 'rxjs';

/** Accounts with their balances, movements and statements. */
@Injectable({ providedIn: 'root' })
export class ProductService {
  private readonly http = inject(HttpClient);

  products(): Observable<ApiAnswer<Product[]>> {
    return this.http.post<ApiAnswer<Product[]>>(apiUrl(ENDPOINT_PRODUCT.products), null);
  }

  balances(productIds: readonly string[]): Observable<ApiAnswer<ProductBalances[]>> {
    return this.http.post<ApiAnswer<ProductBalances[]>>(apiUrl(ENDPOINT_PRODUCT.balances), productIds);
  }
}
