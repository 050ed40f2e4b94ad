/*
 * Asks the bank for exchange rates in four ways: for a quote, for the public dollar rates, for a
 * ticket and for a company. Each method is one post whose answer is passed on unchanged, and no
 * rate is kept between calls.
 */
import { inject, Injectable } from '@angular/core';
import { apiUrl } from '@data/utils/api-url';
import { ENDPOINT_EXCHANGE_RATE } from '@data/utils/consts/exchange-rate.endpoints';
import type { ApiAnswer } from '@domain/entities/api-answer';
import type { CompanyRate, CompanyRateRequest } from '@domain/entities/exchange-rate/company-rate';
import type {
  ExchangeQuote,
  PublicRate,
  QuoteRequest,
  TicketRate,
  TicketRequest,
} from '@domain/entities/exchange-rate/exchange-quote';
import type { Observable } from 'rxjs';
import { BankHttpService } from './bank-http.service';

/** Exchange rates that nothing reserves. */
@Injectable({ providedIn: 'root' })
export class ExchangeService {
  private readonly bank = inject(BankHttpService);

  rate(request: QuoteRequest): Observable<ApiAnswer<ExchangeQuote>> {
    return this.bank.post(apiUrl(ENDPOINT_EXCHANGE_RATE.rate), request);
  }

  /**
   * Needs no input and posts an empty object; the list comes wrapped in a rates member.
   */
  rateUSD(): Observable<ApiAnswer<{ rates: PublicRate[] }>> {
    return this.bank.post(apiUrl(ENDPOINT_EXCHANGE_RATE.rateUSD), {});
  }

  /**
   * The ticket goes to apiUrl as part of the address, while the request travels as the body.
   */
  validateTicket(ticket: string, request: TicketRequest): Observable<ApiAnswer<TicketRate>> {
    return this.bank.post(apiUrl(ENDPOINT_EXCHANGE_RATE.rateSpecial, ticket), request);
  }

  rateCompany(request: CompanyRateRequest): Observable<ApiAnswer<CompanyRate>> {
    return this.bank.post(apiUrl(ENDPOINT_EXCHANGE_RATE.rateCompany), request);
  }
}
