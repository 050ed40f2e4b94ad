import { inject, Injectable } from '@angular/core';
import type { Observable } from 'rxjs';
import type { ApiAnswer } from '@bank/api-answer';
import { apiUrl } from '@bank/api-url';
import { BankHttpService, onlyWhen } from '@bank/bank-http.service';
import { needed } from '@bank/outline';
import { COMPANY_RATE, type CompanyRate, type CompanyRateRequest } from './company-rate';
import {
  type ExchangeQuote,
  hasRates,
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

  /** Fails when the quote lacks one of the `needed` rates. */
  rate(request: QuoteRequest, needed: readonly RateName[] = []): Observable<ApiAnswer<ExchangeQuote>> {
    return this.bank
      .read<ExchangeQuote>(apiUrl(ENDPOINT_EXCHANGE_RATE.rate), request, {})
      .pipe(onlyWhen((quote) => hasRates(quote, needed)));
  }

  rateUSD(): Observable<ApiAnswer<{ rates: PublicRate[] }>> {
    return this.bank.read(
      apiUrl(ENDPOINT_EXCHANGE_RATE.rateUSD),
      {},
      {
        rates: [{ purchase: needed(), sale: needed() }],
      },
    );
  }

  validateTicket(ticket: string, request: TicketRequest): Observable<ApiAnswer<TicketRate>> {
    return this.bank
      .read<TicketRate>(apiUrl(ENDPOINT_EXCHANGE_RATE.rateSpecial, ticket), request, {})
      .pipe(onlyWhen(({ currencyValue, arbitrationRate }) => Boolean(currencyValue || arbitrationRate)));
  }

  rateCompany(request: CompanyRateRequest): Observable<ApiAnswer<CompanyRate>> {
    return this.bank.read(apiUrl(ENDPOINT_EXCHANGE_RATE.rateCompany), request, COMPANY_RATE);
  }
}
