import { inject, Injectable } from '@angular/core';
import type { Observable } from 'rxjs';
import type { ApiAnswer } from '@bank/api-answer';
import { apiUrl } from '@bank/api-url';
import { BankHttpService } from '@bank/bank-http.service';
import { ENDPOINT_FORM_GROWTH } from './form-growth.endpoints';

/** Answers to the form of a campaign. */
export interface CampaignFormRequest {
  readonly campaignCode: string;
  readonly userType?: string;
  readonly userNumber?: string;
  readonly email?: string;
  readonly device: string;
  /** JSON text of the members above, and `inputList` with the user's answers. */
  readonly dataComplete: string;
}

@Injectable({ providedIn: 'root' })
export class FormGrowthService {
  private readonly bank = inject(BankHttpService);

  save(request: CampaignFormRequest): Observable<ApiAnswer<unknown>> {
    return this.bank.send(apiUrl(ENDPOINT_FORM_GROWTH.save), request);
  }
}
