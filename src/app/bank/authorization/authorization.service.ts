import { inject, Injectable } from '@angular/core';
import { map, type Observable } from 'rxjs';
import { apiUrl } from '@bank/api-url';
import { BankHttpService } from '@bank/bank-http.service';
import { withoutGaps } from '@bank/outline';
import { AUTHORIZATION_PAGE, AuthorizationByListResponse } from './authorization';
import type { AuthorizationRequest } from './authorization-request';
import {
  AUTHORIZATION_RESULTS,
  type AuthorizationResults,
  type SendAuthorizationResponse,
} from './authorization-result';
import { ENDPOINT_AUTHORIZATION } from './authorization.endpoints';
import type { SendAuthorizationCamRequest, SendAuthorizationRequest } from './send-authorization-request';

type ListAnswer = NonNullable<Parameters<typeof AuthorizationByListResponse.createFromObject>[0]>['data'];

/**
 * Operations that wait for signatures. Decisions contain the password and a token code instead of a digital signature.
 */
@Injectable({ providedIn: 'root' })
export class AuthorizationService {
  private readonly bank = inject(BankHttpService);

  /** Requests that the user can sign. */
  authorizationsByCompany(request: AuthorizationRequest): Observable<AuthorizationByListResponse> {
    return this.list(apiUrl(ENDPOINT_AUTHORIZATION.authorizeByCompany), request);
  }

  /** Requests that the user has entered. */
  authorizationsByMy(request: AuthorizationRequest): Observable<AuthorizationByListResponse> {
    return this.list(apiUrl(ENDPOINT_AUTHORIZATION.authorizeByMy), request);
  }

  sendLockAuthorizations(decision: SendAuthorizationRequest): Observable<SendAuthorizationResponse> {
    return this.bank.read(apiUrl(ENDPOINT_AUTHORIZATION.lock), decision, AUTHORIZATION_RESULTS);
  }

  /** The last signature moves the money. The other decisions never do, so the balances stay known after them. */
  sendAuthorizeAuthorizations(decision: SendAuthorizationRequest): Observable<SendAuthorizationResponse> {
    return this.bank
      .save<AuthorizationResults>(apiUrl(ENDPOINT_AUTHORIZATION.authorize), decision, 'authorizations')
      .pipe(map((answer) => ({ ...answer, data: withoutGaps(answer.data, AUTHORIZATION_RESULTS) })));
  }

  sendCancelAuthorizations(decision: SendAuthorizationRequest): Observable<SendAuthorizationResponse> {
    return this.bank.read(apiUrl(ENDPOINT_AUTHORIZATION.cancel), decision, AUTHORIZATION_RESULTS);
  }

  /** The inbox without currency exchange has its own operations. They go to the same addresses. */
  sendLockAuthorizationsCam(decision: SendAuthorizationCamRequest): Observable<SendAuthorizationResponse> {
    return this.sendLockAuthorizations(decision);
  }

  sendAuthorizeAuthorizationsCam(decision: SendAuthorizationCamRequest): Observable<SendAuthorizationResponse> {
    return this.sendAuthorizeAuthorizations(decision);
  }

  sendCancelAuthorizationsCam(decision: SendAuthorizationCamRequest): Observable<SendAuthorizationResponse> {
    return this.sendCancelAuthorizations(decision);
  }

  private list(url: string, request: AuthorizationRequest): Observable<AuthorizationByListResponse> {
    return this.bank
      .read<ListAnswer>(url, request, AUTHORIZATION_PAGE)
      .pipe(map(AuthorizationByListResponse.createFromObject));
  }
}
