import { inject, Injectable } from '@angular/core';
import type { Observable } from 'rxjs';
import type { ApiAnswer } from '@bank/api-answer';
import { apiUrl } from '@bank/api-url';
import { BankHttpService } from '@bank/bank-http.service';
import { needed } from '@bank/outline';
import { COMPANY_RATE, type CompanyRate, type CompanyRateRequest } from './company-rate';
import {
  type ExchangeQuote,
  type PublicRate,
  type QuoteRequest,
  type TicketRate,
  type TicketRequest,
  withRate,
} from './exchange-quote';
import { ENDPOINT_EXCHANGE_RATE } from './exchange-rate.endpoints';

/** Exchange rates that are not reserved. */
@Injectable({ providedIn: 'root' })
export class ExchangeService {
  private readonly bank = inject(BankHttpService);

  rate(request: QuoteRequest): Observable<ApiAnswer<ExchangeQuote>> {
    return this.bank.post<ExchangeQuote>(apiUrl(ENDPOINT_EXCHANGE_RATE.rate), request).pipe(withRate());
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
    return this.bank.read(apiUrl(ENDPOINT_EXCHANGE_RATE.rateSpecial, ticket), request, { currencyValue: needed() });
  }

  rateCompany(request: CompanyRateRequest): Observable<ApiAnswer<CompanyRate>> {
    return this.bank.read(apiUrl(ENDPOINT_EXCHANGE_RATE.rateCompany), request, COMPANY_RATE);
  }
}
