/*
 * Covers a tax payment from looking up the debt to saving it, listing past payments and sharing a
 * receipt. Reads and the receipt go through `BankHttpService`; saving goes through
 * `DigitalEvidenceApiService`, which also gets the function that converts the payment. Errors
 * reach the caller, except in `tracker`, which answers with a fixed value instead.
 */
import { inject, Injectable } from '@angular/core';
import { apiUrl } from '@data/utils/api-url';
import { ENDPOINT_SUNAT } from '@data/utils/consts/sunat.endpoints';
import type { ApiAnswer } from '@domain/entities/api-answer';
import { convertSunatPaymentToHmac, type TaxPayment } from '@domain/entities/digital-evidence';
import { NO_TRACKER, type OperationTracker, type ReceiptImage, type SavedOperation } from '@domain/entities/operation';
import type { SunatDebt, SunatOperation, SunatPaymentDetail } from '@domain/entities/sunat/sunat-payment';
import type { DetailSunatRequest, HistorySunatRequest, ShareSunatRequest } from '@domain/entities/sunat/sunat-request';
import { catchError, type Observable, of } from 'rxjs';
import { BankHttpService } from './bank-http.service';
import { DigitalEvidenceApiService } from './digital-evidence-api.service';

/** Taxes paid to SUNAT. */
@Injectable({ providedIn: 'root' })
export class SunatService {
  private readonly bank = inject(BankHttpService);
  private readonly evidence = inject(DigitalEvidenceApiService);

  /** `paymentId` is the number of the tax form, 13 digits long. */
  getAmount(request: { readonly paymentId: string }): Observable<ApiAnswer<SunatDebt>> {
    return this.bank.post(apiUrl(ENDPOINT_SUNAT.getAmount), request);
  }

  saveHmac(payment: TaxPayment): Observable<ApiAnswer<SavedOperation>> {
    // Passes the converter uncalled, next to the original payment, so the payment must be complete
    // before this call.
    return this.evidence.post(apiUrl(ENDPOINT_SUNAT.save), payment, convertSunatPaymentToHmac);
  }

  history(request: HistorySunatRequest): Observable<ApiAnswer<{ externalPayments: SunatOperation[] }>> {
    return this.bank.post(apiUrl(ENDPOINT_SUNAT.history), request);
  }

  detail(request: DetailSunatRequest): Observable<ApiAnswer<SunatPaymentDetail>> {
    return this.bank.post(apiUrl(ENDPOINT_SUNAT.detail), request);
  }

  /** Never fails: without a tracker `trackingId` is empty. */
  tracker(request: DetailSunatRequest): Observable<ApiAnswer<OperationTracker>> {
    // `catchError` replaces any error of the request with `NO_TRACKER` and then completes. A
    // caller's error handler does not run for it, so a page can still show the payment; checking
    // `trackingId` is how a caller notices the gap.
    return this.bank
      .post<OperationTracker>(apiUrl(ENDPOINT_SUNAT.tracker), request)
      .pipe(catchError(() => of(NO_TRACKER)));
  }

  share(request: ShareSunatRequest): Observable<ApiAnswer<ReceiptImage>> {
    return this.bank.post(apiUrl(ENDPOINT_SUNAT.share), request);
  }
}
