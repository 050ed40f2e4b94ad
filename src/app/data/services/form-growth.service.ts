import { inject, Injectable } from '@angular/core';
import { apiUrl } from '@data/utils/api-url';
import { ENDPOINT_FORM_GROWTH } from '@data/utils/consts/form-growth.endpoints';
import type { ApiAnswer } from '@domain/entities/api-answer';
import type { Observable } from 'rxjs';
import { BankHttpService } from './bank-http.service';

/** Answers to the form of a campaign. */
export interface CampaignFormRequest {
  readonly campaignCode: string;
  readonly userType?: string;
  readonly userNumber: string;
  readonly email: string;
  readonly device: string;
  /** JSON text of the members above and of `inputList` with what the user filled in. */
  readonly dataComplete: string;
}

@Injectable({ providedIn: 'root' })
export class FormGrowthService {
  private readonly bank = inject(BankHttpService);

  save(request: CampaignFormRequest): Observable<ApiAnswer<unknown>> {
    return this.bank.post(apiUrl(ENDPOINT_FORM_GROWTH.save), request);
  }
}
