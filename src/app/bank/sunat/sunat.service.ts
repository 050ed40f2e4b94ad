/*
 * Gives the rest of the app the calls for paying taxes: look up a debt, save the payment, list
 * past payments, and load the detail, steps and receipt picture of one. Reading goes through
 * BankHttpService with an outline of the expected answer, while saving goes through the evidence
 * service. Each method returns an Observable of the bank's answer, and `tracker` alone turns a
 * failure into a normal value.
 */
import { inject, Injectable } from '@angular/core';
import { catchError, type Observable, of } from 'rxjs';
import type { ApiAnswer } from '@bank/api-answer';
import { apiUrl } from '@bank/api-url';
import { BankHttpService } from '@bank/bank-http.service';
import type { TaxPayment } from '@bank/evidence/digital-evidence';
import { DigitalEvidenceApiService } from '@bank/evidence/digital-evidence-api.service';
import {
  NO_TRACKER,
  OPERATION,
  type OperationTracker,
  RECEIPT_IMAGE,
  type ReceiptImage,
  type SavedOperation,
} from '@bank/operation';
import { needed } from '@bank/outline';
import type { SunatDebt, SunatOperation, SunatPaymentDetail } from './sunat-payment';
import type { DetailSunatRequest, HistorySunatRequest, ShareSunatRequest } from './sunat-request';
import { ENDPOINT_SUNAT } from './sunat.endpoints';

/** Taxes paid to SUNAT. */
@Injectable({ providedIn: 'root' })
export class SunatService {
  private readonly bank = inject(BankHttpService);
  private readonly evidence = inject(DigitalEvidenceApiService);

  /** `paymentId` is the number of the tax form, 13 digits long. */
  getAmount(request: { readonly paymentId: string }): Observable<ApiAnswer<SunatDebt>> {
    // Amount and currency are marked as needed, because a payment can't be built without an amount
    // and SunatDebt promises both. The company name is optional and isn't in the outline.
    return this.bank.read(apiUrl(ENDPOINT_SUNAT.getAmount), request, {
      amount: needed(),
      currency: needed(),
      identityDocument: {},
    });
  }

  /**
   * The only call that doesn't use `read`. The evidence service gets the address and the payment
   * and does the sending.
   */
  saveHmac(payment: TaxPayment): Observable<ApiAnswer<SavedOperation>> {
    return this.evidence.processSunatPaymentService(apiUrl(ENDPOINT_SUNAT.save), payment);
  }

  history(request: HistorySunatRequest): Observable<ApiAnswer<{ externalPayments: SunatOperation[] }>> {
    // The list itself is needed, and its lines are described by the shared OPERATION outline.
    return this.bank.read(apiUrl(ENDPOINT_SUNAT.history), request, { externalPayments: needed([OPERATION]) });
  }

  detail(request: DetailSunatRequest): Observable<ApiAnswer<SunatPaymentDetail>> {
    // The nested objects are outlined without needed members, in line with the optional members of
    // SunatPaymentDetail.
    return this.bank.read(apiUrl(ENDPOINT_SUNAT.detail), request, {
      chargeAccount: {},
      transactionAmount: { currency: {} },
    });
  }

  /** Never fails. When the tracker can't be loaded, `trackingId` is empty. */
  tracker(request: DetailSunatRequest): Observable<ApiAnswer<OperationTracker>> {
    // Takes the same request as `detail`. Any error is replaced by NO_TRACKER, so a caller that
    // combines both calls can still show the detail when only the steps are unavailable.
    return this.bank
      .read<OperationTracker>(apiUrl(ENDPOINT_SUNAT.tracker), request, {})
      .pipe(catchError(() => of(NO_TRACKER)));
  }

  share(request: ShareSunatRequest): Observable<ApiAnswer<ReceiptImage>> {
    return this.bank.read(apiUrl(ENDPOINT_SUNAT.share), request, RECEIPT_IMAGE);
  }
}
