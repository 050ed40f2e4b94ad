import { inject, Injectable } from '@angular/core';
import { map, type Observable } from 'rxjs';
import type { ApiAnswer } from '@bank/api-answer';
import { apiUrl } from '@bank/api-url';
import { BankHttpService } from '@bank/bank-http.service';
import { AUTHORIZATION_PAGE, AuthorizationByListResponse } from './authorization';
import type { AuthorizationRequest } from './authorization-request';
import type { AuthorizationResults } from './authorization-result';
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

  sendLockAuthorizations(decision: SendAuthorizationRequest): Observable<ApiAnswer<AuthorizationResults>> {
    return this.bank.post(apiUrl(ENDPOINT_AUTHORIZATION.lock), decision);
  }

  sendAuthorizeAuthorizations(decision: SendAuthorizationRequest): Observable<ApiAnswer<AuthorizationResults>> {
    // The last signature moves the money.
    return this.bank.save(apiUrl(ENDPOINT_AUTHORIZATION.authorize), decision, 'authorizations');
  }

  sendCancelAuthorizations(decision: SendAuthorizationRequest): Observable<ApiAnswer<AuthorizationResults>> {
    return this.bank.post(apiUrl(ENDPOINT_AUTHORIZATION.cancel), decision);
  }

  /** The inbox without currency exchange has its own operations. They go to the same addresses. */
  sendLockAuthorizationsCam(decision: SendAuthorizationCamRequest): Observable<ApiAnswer<AuthorizationResults>> {
    return this.sendLockAuthorizations(decision);
  }

  sendAuthorizeAuthorizationsCam(decision: SendAuthorizationCamRequest): Observable<ApiAnswer<AuthorizationResults>> {
    return this.sendAuthorizeAuthorizations(decision);
  }

  sendCancelAuthorizationsCam(decision: SendAuthorizationCamRequest): Observable<ApiAnswer<AuthorizationResults>> {
    return this.sendCancelAuthorizations(decision);
  }

  private list(url: string, request: AuthorizationRequest): Observable<AuthorizationByListResponse> {
    return this.bank
      .read<ListAnswer>(url, request, AUTHORIZATION_PAGE)
      .pipe(map(AuthorizationByListResponse.createFromObject));
  }
}
