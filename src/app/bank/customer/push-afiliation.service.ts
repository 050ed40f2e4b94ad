import { inject, Injectable } from '@angular/core';
import type { Observable } from 'rxjs';
import type { ApiAnswer } from '@bank/api-answer';
import { apiUrl } from '@bank/api-url';
import { BankHttpService } from '@bank/bank-http.service';
import { ENDPOINT_PUSH_AFILIATION } from './push-afiliation.endpoints';

/** Registers the phone for the signed-in user's push messages. */
export interface PushAfiliationRequest {
  readonly appType: 'ANDROID' | 'IOS';
  readonly mobileUserId: string;
  readonly channelId: string;
  /** Id of this installation. */
  readonly acousticDevice: string;
}

@Injectable({ providedIn: 'root' })
export class PushAfiliationService {
  private readonly bank = inject(BankHttpService);

  pushAfiliation(request: PushAfiliationRequest): Observable<ApiAnswer<unknown>> {
    return this.bank.send(apiUrl(ENDPOINT_PUSH_AFILIATION.afiliation), request);
  }
}
