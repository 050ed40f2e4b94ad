/*
 * Posts the platform, the user, the channel and the installation to the push endpoint in one
 * request, unchanged. The answer is typed as unknown, so callers can use its arrival but not its
 * content.
 */
import { inject, Injectable } from '@angular/core';
import { apiUrl } from '@data/utils/api-url';
import { ENDPOINT_PUSH_AFILIATION } from '@data/utils/consts/push-afiliation.endpoints';
import type { ApiAnswer } from '@domain/entities/api-answer';
import type { Observable } from 'rxjs';
import { BankHttpService } from './bank-http.service';

/** Where push messages for the signed-in user go. */
export interface PushAfiliationRequest {
  /**
   * Just these two upper-case spellings compile, so a platform name in another form has to be
   * mapped before the call.
   */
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
    return this.bank.post(apiUrl(ENDPOINT_PUSH_AFILIATION.afiliation), request);
  }
}
