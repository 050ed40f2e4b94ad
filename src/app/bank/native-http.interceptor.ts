import {
  HttpErrorResponse,
  type HttpEvent,
  type HttpHandler,
  type HttpHeaders,
  type HttpInterceptor,
  type HttpRequest,
} from '@angular/common/http';
import { Injectable, inject } from '@angular/core';
import { from, interval, lastValueFrom, map, type Observable, raceWith, skip } from 'rxjs';
import type { TokenRecord } from '@bank/auth/token-record';
import { environment } from '@env';
import { CertificatePinService } from '@phone/certificate-pin.service';
import { TelemetryProviderUsecase } from '@phone/monitoring/telemetry-provider.usecase';
import { TOKEN } from '@phone/storage/storage-keys.constants';
import { StorageService } from '@phone/storage/storage.service';
import { attempt } from '@shared/helpers/attempt';
import { OpenSession } from './open-session';

/** Requests that open or recover a session. They must not contain the token of an earlier one. */
const PUBLIC_PATHS = [
  '/excluded/ecies/key/public',
  '/auth/login',
  '/excluded/reset-pre-auth',
  '/excluded/reset-password',
];

/** Counted only while the phone is awake: after sleeping, the answer may already be there. */
const ANSWER_LIMIT_SECONDS = 60;
/** For the phone's check of the certificate, which may never end. */
const CHECK_LIMIT_MS = 15_000;

/**
 * For all requests: checks the server's certificate and sets the content type. A request of the session gets its token,
 * and is answered only while the session is open.
 */
@Injectable()
export class NativeHttpInterceptor implements HttpInterceptor {
  private readonly pin = inject(CertificatePinService);
  private readonly storage = inject(StorageService);
  private readonly telemetry = inject(TelemetryProviderUsecase);
  private readonly session = inject(OpenSession);

  /**
   * A promise can't be cancelled, so leaving a page never stops a request on its way to the bank. A server that doesn't
   * answer counts as a lost connection.
   */
  intercept(request: HttpRequest<unknown>, next: HttpHandler): Observable<HttpEvent<unknown>> {
    let isLate = false;
    const silence = interval(1000).pipe(
      skip(ANSWER_LIMIT_SECONDS - 1),
      map(() => {
        isLate = true;
        throw lostAnswer(request);
      }),
    );
    const answer = from(this.send(request, next, () => isLate)).pipe(raceWith(silence));
    return belongsToSession(request) ? answer.pipe(this.session.whileOpen()) : answer;
  }

  private async send(
    request: HttpRequest<unknown>,
    next: HttpHandler,
    isLate: () => boolean,
  ): Promise<HttpEvent<unknown>> {
    const isOpen = this.session.remember();
    if (this.pin.available) await this.checkCertificate(new URL(request.url).origin);
    let headers = withContentType(request.headers);
    if (belongsToSession(request)) {
      headers = withBearer(headers, await this.storage.get(TOKEN));
      if (!isOpen()) throw lostAnswer(request);
    }
    // The user has already seen an error, so the request must not be sent any more.
    if (isLate()) throw lostAnswer(request);
    return lastValueFrom(next.handle(request.clone({ headers })));
  }

  private async checkCertificate(origin: string): Promise<void> {
    const answer = await attempt(() => this.pin.check(origin, environment.fingerprint), CHECK_LIMIT_MS);
    if (answer?.fingerprintMatched === true) return;
    if (answer) this.telemetry.reportError({ name: 'SSLPinningError', message: JSON.stringify(answer), stack: '' });
    throw new Error('Fingerprint not matched');
  }
}

const lostAnswer = ({ url }: HttpRequest<unknown>): HttpErrorResponse =>
  new HttpErrorResponse({ status: 0, statusText: 'No answer in time', url });

/** With "none" the browser sets the type, which it must do for forms with files. */
function withContentType(headers: HttpHeaders): HttpHeaders {
  const type = headers.get('Content-Type');
  if (type === 'none') return headers.delete('Content-Type');
  return type === null ? headers.set('Content-Type', 'application/json') : headers;
}

/** A request with its own authorization ends its session, and is answered after that. */
function belongsToSession({ url, headers }: HttpRequest<unknown>): boolean {
  if (headers.has('Authorization')) return false;
  return url.startsWith(`${environment.apiParvel.uri}/`) && !PUBLIC_PATHS.some((path) => url.includes(path));
}

function withBearer(headers: HttpHeaders, record: TokenRecord | null | undefined): HttpHeaders {
  const bearer = record?.token || record?.tokenMultiCompany;
  if (!bearer) return headers;
  return headers.set('x-requested-with', 'XMLHttpRequest').set('Authorization', `Bearer ${bearer}`);
}
