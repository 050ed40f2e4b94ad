import { HttpClient } from '@angular/common/http';
import { Injectable, inject } from '@angular/core';
import { map, type Observable } from 'rxjs';
import type { ApiAnswer } from '@bank/api-answer';
import { apiUrl } from '@bank/api-url';
import { BankHttpService } from '@bank/bank-http.service';
import { needed } from '@bank/outline';
import { PlatformService } from '@phone/platform.service';
import { PLATFORM } from '@shared/tables/platform.constants';
import { ENDPOINT_AUTH } from './auth.endpoints';
import { bearer } from './bearer';
import type { LoginAnswer } from './login-answer';
import type { TokenRecord } from './token-record';

/** A company whose password can be recovered, and the e-mail address for it. No password is reset without a `userId`. */
export interface CompanyEmail {
  readonly userId?: string;
  readonly email?: string;
  readonly condition?: unknown;
}

/** The bank's requests for sign-in, renewal and sign-out. It doesn't store the session. */
@Injectable({ providedIn: 'root' })
export class AuthService {
  private readonly http = inject(HttpClient);
  private readonly bank = inject(BankHttpService);
  private readonly platform = inject(PlatformService);

  /** Checks whether the bank is available. The answer has no data. */
  maintenance(): Observable<unknown> {
    return this.http.get(apiUrl(ENDPOINT_AUTH.maintenance));
  }

  /** The bank's public key, which encrypts a sign-in. */
  keyPublic(): Observable<ApiAnswer<{ readonly publicKey: string }>> {
    return this.bank.read(apiUrl(ENDPOINT_AUTH.keyPublic), null, { publicKey: needed() });
  }

  /** `encrypted`: the request is encrypted with the bank's key. */
  login(request: object | null, encrypted = false): Observable<ApiAnswer<LoginAnswer>> {
    const headers = { ...this.platformHeader(), ...(encrypted && { 'x-cipher-with': 'ecies' }) };
    return this.bank.read(apiUrl(ENDPOINT_AUTH.login), request, {}, headers);
  }

  /**
   * The companies for which the user can recover a password. None is left out, not even an empty record: with a single
   * company the password is reset at once, and it must be the right one.
   */
  companiesEmails(request: object): Observable<ApiAnswer<readonly CompanyEmail[]>> {
    return this.bank
      .send<(CompanyEmail | null)[]>(apiUrl(ENDPOINT_AUTH.resetPreAuth), request, this.platformHeader())
      .pipe(map(({ trackingId, data }) => ({ trackingId, data: (data ?? []).map((company) => company ?? {}) })));
  }

  /** Replaces the whole session record. */
  refreshToken(): Observable<ApiAnswer<TokenRecord>> {
    return this.bank.read(apiUrl(ENDPOINT_AUTH.refreshToken), null, { token: needed() });
  }

  /**
   * Names the session itself, because the stored one may already be deleted. Leaves out a header without a value, which
   * would make the request fail.
   */
  logout(token?: string, refreshToken?: string): Observable<unknown> {
    const headers = {
      ...(token && { ...bearer(token), 'access-token': token }),
      ...(refreshToken && { 'refresh-token': refreshToken }),
    };
    return this.bank.send(apiUrl(ENDPOINT_AUTH.logout), null, headers);
  }

  /** Key for signing operations, valid for `expiresIn` milliseconds. */
  getValidationKey(): Observable<ApiAnswer<{ readonly key: string; readonly expiresIn?: number }>> {
    return this.bank.get(apiUrl(ENDPOINT_AUTH.validationKey), { key: needed() });
  }

  private platformHeader(): { readonly 'Source-Browser-Code': string } {
    const { android, ios, web } = PLATFORM;
    const { code } = this.platform.android ? android : this.platform.native ? ios : web;
    return { 'Source-Browser-Code': code };
  }
}
