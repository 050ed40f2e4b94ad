import { inject, Injectable } from '@angular/core';
import type { Observable } from 'rxjs';
import type { ApiAnswer } from '@bank/api-answer';
import { apiUrl } from '@bank/api-url';
import { BankHttpService } from '@bank/bank-http.service';
import { ENDPOINT_COMPANY } from './company.endpoints';
import type { Executive } from './executive';

/** People of the bank who look after the company. */
@Injectable({ providedIn: 'root' })
export class CompanyService {
  private readonly bank = inject(BankHttpService);

  /** A company without an executive has no data. */
  ejecutive(): Observable<ApiAnswer<Executive | null>> {
    return this.bank.send(apiUrl(ENDPOINT_COMPANY.ejecutives), {});
  }
}
