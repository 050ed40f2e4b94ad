import { HttpClient } from '@angular/common/http';
import { inject, Injectable } from '@angular/core';
import { apiUrl } from '@data/utils/api-url';
import { ENDPOINT_USER } from '@data/utils/consts/user.endpoints';
import type { ApiAnswer } from '@domain/entities/api-answer';
import type { CompanyRate, CompanyRateRequest } from '@domain/entities/exchange-rate/company-rate';
import type { Observable } from 'rxjs';

const ECIES = { 'x-cipher-with': 'ecies' };

/** The signed-in user: profile, companies, codes, passwords and alerts. */
@Injectable({ providedIn: 'root' })
export class CustomerService {
  private readonly http = inject(HttpClient);

  exchangeRate(data: CompanyRateRequest): Observable<ApiAnswer<CompanyRate>> {
    return this.http.post<ApiAnswer<CompanyRate>>(apiUrl(ENDPOINT_USER.exchangeRate), data, { headers: ECIES });
  }
}
