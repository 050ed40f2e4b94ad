import { inject, Injectable } from '@angular/core';
import type { Observable } from 'rxjs';
import type { ApiAnswer } from '@bank/api-answer';
import { apiUrl } from '@bank/api-url';
import { bearer } from '@bank/auth/bearer';
import { BankHttpService, onlyWhen } from '@bank/bank-http.service';
import type { SaveMoneyExchangeRequest } from '@bank/evidence/digital-evidence';
import { DigitalEvidenceApiService } from '@bank/evidence/digital-evidence-api.service';
import { RECEIPT_IMAGE, type ReceiptImage, type SavedOperation } from '@bank/operation';
import { needed } from '@bank/outline';
import type { ShareImgTransferRequest } from '@bank/share-img-transfer-request';
import {
  isUsableExchange,
  MONEY_EXCHANGE_QUOTE,
  type MoneyExchangeQuote,
  type MoneyExchangeRequest,
  type ReservedMoneyExchange,
} from './money-exchange';
import { ENDPOINT_MONEY_EXCHANGE } from './money-exchange.endpoints';

/** Buying and selling dollars at a reserved rate. */
@Injectable({ providedIn: 'root' })
export class MoneyExchangeService {
  private readonly bank = inject(BankHttpService);
  private readonly evidence = inject(DigitalEvidenceApiService);

  calculate(request: MoneyExchangeRequest): Observable<ApiAnswer<MoneyExchangeQuote>> {
    return this.bank
      .read<MoneyExchangeQuote>(apiUrl(ENDPOINT_MONEY_EXCHANGE.calculate), request, MONEY_EXCHANGE_QUOTE)
      .pipe(onlyWhen(isUsableExchange));
  }

  reserve(request: MoneyExchangeRequest): Observable<ApiAnswer<ReservedMoneyExchange>> {
    return this.bank
      .read<ReservedMoneyExchange>(apiUrl(ENDPOINT_MONEY_EXCHANGE.reserve), request, {
        ...MONEY_EXCHANGE_QUOTE,
        reserveId: needed(),
      })
      .pipe(onlyWhen<ReservedMoneyExchange>(isUsableExchange));
  }

  /**
   * Releases a company's reserved rate, also one for a transfer between own accounts. `token` is that of a session that is
   * ending.
   */
  unlockReserve(request: { readonly companyId: string }, token?: string): Observable<ApiAnswer<unknown>> {
    return this.bank.send(apiUrl(ENDPOINT_MONEY_EXCHANGE.unlockReserve), request, token ? bearer(token) : undefined);
  }

  shareImageMoneyExchange(request: ShareImgTransferRequest): Observable<ApiAnswer<ReceiptImage>> {
    return this.bank.read(apiUrl(ENDPOINT_MONEY_EXCHANGE.shareImg), request, RECEIPT_IMAGE);
  }

  saveMoneyExchangeHmac(exchange: SaveMoneyExchangeRequest): Observable<ApiAnswer<SavedOperation>> {
    return this.evidence.processMoneyExchange(apiUrl(ENDPOINT_MONEY_EXCHANGE.saveMoneyExchange), exchange);
  }
}
