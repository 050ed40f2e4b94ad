import { HttpClient } from '@angular/common/http';
import { DOCUMENT, inject, Injectable } from '@angular/core';
import type { Observable } from 'rxjs';
import { ENDPOINT_ADOBE_TARGET } from './adobe-target.endpoints';
import { ADOBE_TARGET } from './adobe.constants';

/** Contents for a page. Only the first option of each entry is used. */
export interface DeliveryAnswer {
  readonly execute?: {
    readonly mboxes?: readonly { readonly options?: readonly { readonly content?: unknown }[] }[];
  };
}

/** Sends requests to the personalisation service. */
@Injectable({ providedIn: 'root' })
export class AdobeTargetService {
  private readonly http = inject(HttpClient);
  private readonly document = inject(DOCUMENT);

  delivery(request: object): Observable<DeliveryAnswer> {
    return this.http.post<DeliveryAnswer>(ENDPOINT_ADOBE_TARGET.delivery, request, {
      headers: this.createHeaders(),
      params: { client: ADOBE_TARGET.client, sessionId: this.getSessionId() },
    });
  }

  createHeaders(): Record<string, string> {
    const { contentType, cacheControl } = ADOBE_TARGET.headers;
    return { 'Content-Type': contentType, 'cache-control': cacheControl };
  }

  /** Read from a cookie of the analytics tag, after the first "#". */
  getSessionId(): string {
    const cookie = this.document.cookie.split('; ').find((entry) => entry.startsWith('mbox=')) ?? '';
    return cookie.split('#').slice(1).join('#');
  }
}
