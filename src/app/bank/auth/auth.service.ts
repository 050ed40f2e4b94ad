import { HttpClient } from '@angular/common/http';
import { Injectable, inject } from '@angular/core';
import type { Observable } from 'rxjs';
import type { ApiAnswer } from '@bank/api-answer';
import { apiUrl } from '@bank/api-url';
import { BankHttpService } from '@bank/bank-http.service';
import { PlatformService } from '@phone/platform.service';
import { PLATFORM } from '@shared/tables/platform.constants';
import { ENDPOINT_AUTH } from './auth.endpoints';
import type { LoginAnswer } from './login-answer';
import type { TokenRecord } from './token-record';

/** A company whose user can be helped to a new password, and where his e-mail goes. */
export interface CompanyEmail {
  readonly userId: string;
  readonly email?: string;
  readonly condition?: unknown;
}

/** Client of the bank's sign-in: it keeps no session, its callers do. */
@Injectable({ providedIn: 'root' })
export class AuthService {
  private readonly http = inject(HttpClient);
  private readonly bank = inject(BankHttpService);
  private readonly platform = inject(PlatformService);

  /** The one question that the bank answers without data. */
  maintenance(): Observable<unknown> {
    return this.http.get(apiUrl(ENDPOINT_AUTH.maintenance));
  }

  /** Key to which a sign-in is sealed. */
  keyPublic(): Observable<ApiAnswer<{ readonly publicKey: string }>> {
    return this.bank.post(apiUrl(ENDPOINT_AUTH.keyPublic), null);
  }

  /** `encrypted` says that the request is sealed. */
  login(request: object | null, encrypted = false): Observable<ApiAnswer<LoginAnswer>> {
    const headers = { ...this.platformHeader(), ...(encrypted && { 'x-cipher-with': 'ecies' }) };
    return this.bank.post(apiUrl(ENDPOINT_AUTH.login), request, headers);
  }

  /** Where a forgotten password can be sent. */
  companiesEmails(request: object): Observable<ApiAnswer<readonly CompanyEmail[]>> {
    return this.bank.post(apiUrl('/user/api/excluded/reset-pre-auth'), request, this.platformHeader());
  }

  /** A whole new record in exchange for the bearer in use. */
  refreshToken(): Observable<ApiAnswer<TokenRecord>> {
    return this.bank.post(apiUrl(ENDPOINT_AUTH.refreshToken), null);
  }

  /** Without a stored session the two headers stay away: an absent value would break the request. */
  logout(token?: string, refreshToken?: string): Observable<unknown> {
    const headers = { ...(token && { 'access-token': token }), ...(refreshToken && { 'refresh-token': refreshToken }) };
    return this.bank.send(apiUrl(ENDPOINT_AUTH.logout), null, headers);
  }

  /** Key that signs operations; it lives `expiresIn` milliseconds. */
  getValidationKey(): Observable<ApiAnswer<{ readonly key: string; readonly expiresIn: number }>> {
    return this.bank.get(apiUrl(ENDPOINT_AUTH.validationKey));
  }

  private platformHeader(): { readonly 'Source-Browser-Code': string } {
    const { android, ios, web } = PLATFORM;
    const { code } = this.platform.android ? android : this.platform.native ? ios : web;
    return { 'Source-Browser-Code': code };
  }
}
