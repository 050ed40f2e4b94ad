import { inject, Injectable } from '@angular/core';
import { defer, type Observable, switchMap } from 'rxjs';
import type { ApiAnswer } from '@bank/api-answer';
import { BankHttpService } from '@bank/bank-http.service';
import type { SavedCreditPayment } from '@bank/credit/credit';
import type { SavedOperation } from '@bank/operation';
import type { SavedAbroadTransfer } from '@bank/transfer/transfer-abroad-detail';
import { generateHmac } from './crypto-native';
import {
  type AbroadTransfer,
  type BcrTransfer,
  type CceTransfer,
  convertAbroadToHMAC,
  convertBcrToHMAC,
  convertBpePaymentToHmac,
  convertCCEToHmac,
  convertMoneyExchangeToHMAC,
  convertOwnToHMAC,
  convertPaymentToHmac,
  convertSunatPaymentToHmac,
  convertThirdToHMAC,
  type CreditPayment,
  type OwnTransfer,
  type SaveMoneyExchangeRequest,
  type SavePaymentServiceRequest,
  type TaxPayment,
  type ThirdTransfer,
} from './digital-evidence';
import { DigitalEvidenceService } from './digital-evidence.service';

/** Signs and sends operations that move money. The bank checks that they were not changed on the way. */
@Injectable({ providedIn: 'root' })
export class DigitalEvidenceApiService {
  private readonly bank = inject(BankHttpService);
  private readonly evidence = inject(DigitalEvidenceService);

  processOwn(url: string, transfer: OwnTransfer): Observable<ApiAnswer<SavedOperation>> {
    return this.post(url, transfer, convertOwnToHMAC, 'requestNumber');
  }

  processThird(url: string, transfer: ThirdTransfer): Observable<ApiAnswer<SavedOperation>> {
    return this.post(url, transfer, convertThirdToHMAC, 'requestNumber');
  }

  processCCE(url: string, transfer: CceTransfer): Observable<ApiAnswer<SavedOperation>> {
    return this.post(url, transfer, convertCCEToHmac, 'requestNumber');
  }

  processBcr(url: string, transfer: BcrTransfer): Observable<ApiAnswer<SavedOperation>> {
    return this.post(url, transfer, convertBcrToHMAC, 'requestNumber');
  }

  processAbroad(url: string, transfer: AbroadTransfer): Observable<ApiAnswer<SavedAbroadTransfer>> {
    return this.post(url, transfer, convertAbroadToHMAC, 'identifier');
  }

  processMoneyExchange(url: string, exchange: SaveMoneyExchangeRequest): Observable<ApiAnswer<SavedOperation>> {
    return this.post(url, exchange, convertMoneyExchangeToHMAC, 'requestNumber');
  }

  processPaymentService(url: string, payment: SavePaymentServiceRequest): Observable<ApiAnswer<SavedOperation>> {
    return this.post(url, payment, convertPaymentToHmac, 'requestNumber');
  }

  processSunatPaymentService(url: string, payment: TaxPayment): Observable<ApiAnswer<SavedOperation>> {
    return this.post(url, payment, convertSunatPaymentToHmac, 'requestNumber');
  }

  processBpePaymentService(url: string, payment: CreditPayment): Observable<ApiAnswer<SavedCreditPayment>> {
    return this.post(url, payment, convertBpePaymentToHmac, 'operationNumber');
  }

  /**
   * Sends the whole request; `toRecord` picks the part that is signed. When a signed part or the key is missing, it
   * fails and sends nothing. An expired key is used too: the bank decides. `number` is the part of the answer that
   * identifies the operation.
   */
  private post<Request, Answer>(
    url: string,
    request: Request,
    toRecord: (request: Request) => unknown,
    number: keyof Answer,
  ): Observable<ApiAnswer<Answer>> {
    return defer(async () => {
      const record = toRecord(request);
      const stored = await this.evidence.getStoredHash();
      if (!stored) throw new Error('No key to sign the operation with');
      return { key: stored.key, record };
    }).pipe(
      switchMap(({ key, record }) => generateHmac(key, record)),
      switchMap((signature) => this.bank.save<Answer>(url, request, number, { 'x-digital': signature })),
    );
  }
}
