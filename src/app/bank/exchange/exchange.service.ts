import { inject, Injectable } from '@angular/core';
import type { Observable } from 'rxjs';
import type { ApiAnswer } from '@bank/api-answer';
import { apiUrl } from '@bank/api-url';
import { BankHttpService, onlyWhen } from '@bank/bank-http.service';
import { COMPANY_RATE, type CompanyRate, type CompanyRateRequest, hasCompanyRate } from './company-rate';
import {
  type ExchangeQuote,
  hasRates,
  isAboveZero,
  type PublicRate,
  type QuoteRequest,
  type RateName,
  type TicketRate,
  type TicketRequest,
} from './exchange-quote';
import { ENDPOINT_EXCHANGE_RATE } from './exchange-rate.endpoints';

/** Exchange rates that are not reserved. */
@Injectable({ providedIn: 'root' })
export class ExchangeService {
  private readonly bank = inject(BankHttpService);

  /** Fails when the quote lacks one of the rates `names`. */
  rate(request: QuoteRequest, names: readonly RateName[] = []): Observable<ApiAnswer<ExchangeQuote>> {
    return this.bank
      .read<ExchangeQuote>(apiUrl(ENDPOINT_EXCHANGE_RATE.rate), request, {})
      .pipe(onlyWhen((quote) => hasRates(quote, names)));
  }

  rateUSD(): Observable<ApiAnswer<{ rates: PublicRate[] }>> {
    return this.bank.read(apiUrl(ENDPOINT_EXCHANGE_RATE.rateUSD), {}, { rates: [{}] });
  }

  validateTicket(ticket: string, request: TicketRequest): Observable<ApiAnswer<TicketRate>> {
    return this.bank
      .read<TicketRate>(apiUrl(ENDPOINT_EXCHANGE_RATE.rateSpecial, ticket), request, {})
      .pipe(onlyWhen(({ currencyValue, arbitrationRate }) => [currencyValue, arbitrationRate].some(isAboveZero)));
  }

  rateCompany(request: CompanyRateRequest): Observable<ApiAnswer<CompanyRate>> {
    return this.bank
      .read<CompanyRate>(apiUrl(ENDPOINT_EXCHANGE_RATE.rateCompany), request, COMPANY_RATE)
      .pipe(onlyWhen(hasCompanyRate));
  }
}
