/*
 * Fetches lists of operations and posts the user's decisions on them, all through BankHttpService.
 * The two list methods share a private helper that converts the answer into an
 * AuthorizationByListResponse, while the three decision methods pass the answer on unchanged.
 * Those three take the same request type, so the endpoint alone tells a lock from an approval or a
 * cancellation.
 */
import { inject, Injectable } from '@angular/core';
import { apiUrl } from '@data/utils/api-url';
import { ENDPOINT_AUTHORIZATION } from '@data/utils/consts/authorization.endpoints';
import type { ApiAnswer } from '@domain/entities/api-answer';
import { AuthorizationByListResponse } from '@domain/entities/authorization/authorization';
import type { AuthorizationRequest } from '@domain/entities/authorization/authorization-request';
import type { AuthorizationResults } from '@domain/entities/authorization/authorization-result';
import type { SendAuthorizationRequest } from '@domain/entities/authorization/send-authorization-request';
import { map, type Observable } from 'rxjs';
import { BankHttpService } from './bank-http.service';

/**
 * Derived from the parameter of createFromObject, so the type of the post and that of the
 * conversion cannot drift apart. NonNullable comes first because a member cannot be looked up on a
 * type that may be null or undefined.
 */
type ListAnswer = NonNullable<Parameters<typeof AuthorizationByListResponse.createFromObject>[0]>['data'];

/** Operations that wait for signatures. Decisions are not signed: they carry the password and a token code. */
@Injectable({ providedIn: 'root' })
export class AuthorizationService {
  private readonly bank = inject(BankHttpService);

  /** What the user can sign. */
  authorizationsByCompany(request: AuthorizationRequest): Observable<AuthorizationByListResponse> {
    return this.list(apiUrl(ENDPOINT_AUTHORIZATION.authorizeByCompany), request);
  }

  /** What the user entered himself. */
  authorizationsByMy(request: AuthorizationRequest): Observable<AuthorizationByListResponse> {
    return this.list(apiUrl(ENDPOINT_AUTHORIZATION.authorizeByMy), request);
  }

  sendLockAuthorizations(decision: SendAuthorizationRequest): Observable<ApiAnswer<AuthorizationResults>> {
    return this.bank.post(apiUrl(ENDPOINT_AUTHORIZATION.lock), decision);
  }

  sendAuthorizeAuthorizations(decision: SendAuthorizationRequest): Observable<ApiAnswer<AuthorizationResults>> {
    return this.bank.post(apiUrl(ENDPOINT_AUTHORIZATION.authorize), decision);
  }

  sendCancelAuthorizations(decision: SendAuthorizationRequest): Observable<ApiAnswer<AuthorizationResults>> {
    return this.bank.post(apiUrl(ENDPOINT_AUTHORIZATION.cancel), decision);
  }

  private list(url: string, request: AuthorizationRequest): Observable<AuthorizationByListResponse> {
    // The function is passed without its class, so it must not rely on this; map also hands it the
    // index as a second argument.
    return this.bank.post<ListAnswer>(url, request).pipe(map(AuthorizationByListResponse.createFromObject));
  }
}
