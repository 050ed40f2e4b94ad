/*
 * Sends the steps of a dollar exchange to the bank, each as a POST whose answer goes back to the
 * caller as it comes. A quote, a reservation, its release and the receipt image go through
 * `BankHttpService`; the exchange itself is saved through `DigitalEvidenceApiService`. No
 * reservation is remembered here, so the caller has to hold on to what `reserve` answers and ask
 * for the release itself.
 */
import { inject, Injectable } from '@angular/core';
import { apiUrl } from '@data/utils/api-url';
import { ENDPOINT_MONEY_EXCHANGE } from '@data/utils/consts/money-exchange.endpoints';
import type { ApiAnswer } from '@domain/entities/api-answer';
import { convertMoneyExchangeToHMAC, type MoneyExchange } from '@domain/entities/digital-evidence';
import type {
  MoneyExchangeQuote,
  MoneyExchangeRequest,
  ReservedMoneyExchange,
} from '@domain/entities/exchange-rate/money-exchange';
import type { ReceiptImage, SavedOperation } from '@domain/entities/operation';
import type { ShareImgTransferRequest } from '@domain/entities/transfer/transfer-detail-request';
import type { Observable } from 'rxjs';
import { BankHttpService } from './bank-http.service';
import { DigitalEvidenceApiService } from './digital-evidence-api.service';

/** Buying and selling dollars at a reserved rate. */
@Injectable({ providedIn: 'root' })
export class MoneyExchangeService {
  private readonly bank = inject(BankHttpService);
  private readonly evidence = inject(DigitalEvidenceApiService);

  calculate(request: MoneyExchangeRequest): Observable<ApiAnswer<MoneyExchangeQuote>> {
    return this.bank.post(apiUrl(ENDPOINT_MONEY_EXCHANGE.calculate), request);
  }

  reserve(request: MoneyExchangeRequest): Observable<ApiAnswer<ReservedMoneyExchange>> {
    return this.bank.post(apiUrl(ENDPOINT_MONEY_EXCHANGE.reserve), request);
  }

  /** Lets go of the rate that is reserved for a company, also of one for a transfer between own accounts. */
  unlockReserve(request: { readonly companyId: string }): Observable<ApiAnswer<unknown>> {
    // The body names just the company, so a caller needs no id of the reservation to let it go.
    return this.bank.post(apiUrl(ENDPOINT_MONEY_EXCHANGE.unlockReserve), request);
  }

  shareImageMoneyExchange(request: ShareImgTransferRequest): Observable<ApiAnswer<ReceiptImage>> {
    return this.bank.post(apiUrl(ENDPOINT_MONEY_EXCHANGE.shareImg), request);
  }

  saveMoneyExchangeHmac(exchange: MoneyExchange): Observable<ApiAnswer<SavedOperation>> {
    // The converter is handed over as a function, not called here: the evidence service gets the
    // plain exchange together with the means to convert it.
    return this.evidence.post(apiUrl(ENDPOINT_MONEY_EXCHANGE.saveMoneyExchange), exchange, convertMoneyExchangeToHMAC);
  }
}
