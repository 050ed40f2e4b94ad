/*
 * Fetches the company's executive with a single post and passes the answer on unchanged.
 */
import { inject, Injectable } from '@angular/core';
import { apiUrl } from '@data/utils/api-url';
import { ENDPOINT_COMPANY } from '@data/utils/consts/company.endpoints';
import type { ApiAnswer } from '@domain/entities/api-answer';
import type { Executive } from '@domain/entities/customer/executive';
import type { Observable } from 'rxjs';
import { BankHttpService } from './bank-http.service';

/** People of the bank who look after the company. */
@Injectable({ providedIn: 'root' })
export class CompanyService {
  private readonly bank = inject(BankHttpService);

  /**
   * Takes no argument and posts an empty object, so a caller cannot choose here whose executive he
   * gets.
   */
  ejecutive(): Observable<ApiAnswer<Executive>> {
    return this.bank.post(apiUrl(ENDPOINT_COMPANY.ejecutives), {});
  }
}
