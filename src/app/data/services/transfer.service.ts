/*
 * Fetches the lists of frequent transfers and the countries, using `HttpClient` directly. Nothing
 * is sent before someone subscribes, and unsubscribing cancels a running request;
 * `TransferEffects` relies on this when a newer request replaces an older one. The three frequent
 * lists share one type, so an answer does not tell which list it is: the caller has to keep track
 * of that.
 */
import { HttpClient } from '@angular/common/http';
import { inject, Injectable } from '@angular/core';
import { apiUrl } from '@data/utils/api-url';
import { ENDPOINT_TRANSFER } from '@data/utils/consts/transfer.endpoints';
import type { ApiAnswer } from '@domain/entities/api-answer';
import type { Country, FrequentTransfer } from '@domain/entities/transfer/frequent-transfer';
import type { Observable } from 'rxjs';

/** Transfers of every kind. */
@Injectable({ providedIn: 'root' })
export class TransferService {
  private readonly http = inject(HttpClient);

  frequentThirdTransfers(): Observable<ApiAnswer<FrequentTransfer[]>> {
    return this.http.post<ApiAnswer<FrequentTransfer[]>>(apiUrl(ENDPOINT_TRANSFER.third.frequents), null);
  }

  frequentOwnTransfers(): Observable<ApiAnswer<FrequentTransfer[]>> {
    return this.http.post<ApiAnswer<FrequentTransfer[]>>(apiUrl(ENDPOINT_TRANSFER.own.frequents), null);
  }

  frequentTransferAbroad(): Observable<ApiAnswer<FrequentTransfer[]>> {
    return this.http.post<ApiAnswer<FrequentTransfer[]>>(apiUrl(ENDPOINT_TRANSFER.abroad.frequent), null);
  }

  getCountries(): Observable<ApiAnswer<Country[]>> {
    return this.http.post<ApiAnswer<Country[]>>(apiUrl(ENDPOINT_TRANSFER.abroad.countries), {});
  }
}
