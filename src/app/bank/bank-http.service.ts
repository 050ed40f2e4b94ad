import { HttpClient, HttpErrorResponse } from '@angular/common/http';
import { inject, Injectable } from '@angular/core';
import { map, type Observable } from 'rxjs';
import type { ApiAnswer } from './api-answer';

/** Talks to the bank, which wraps all its answers alike. An answer without its data is a failure like any other. */
@Injectable({ providedIn: 'root' })
export class BankHttpService {
  private readonly http = inject(HttpClient);

  get<T>(url: string): Observable<ApiAnswer<T>> {
    return this.http.get<ApiAnswer<T> | null>(url).pipe(map((answer) => complete(answer, url)));
  }

  /** Null is "nothing to send"; an empty record is sent as one. */
  post<T>(url: string, body: unknown, headers?: Record<string, string>): Observable<ApiAnswer<T>> {
    return this.http.post<ApiAnswer<T> | null>(url, body, { headers }).pipe(map((answer) => complete(answer, url)));
  }

  /** Posts what is answered with a list: anything else would read as "there are none". */
  list<T>(url: string, body: unknown): Observable<ApiAnswer<T[]>> {
    return this.post<T[]>(url, body).pipe(map((answer) => complete(Array.isArray(answer.data) ? answer : null, url)));
  }

  /** Posts what the bank answers without data, such as the order to send a mail. */
  send(url: string, body: unknown, headers?: Record<string, string>): Observable<ApiAnswer<unknown>> {
    return this.http
      .post<ApiAnswer<unknown> | null>(url, body, { headers })
      .pipe(map((answer) => answer ?? { trackingId: '', data: null }));
  }
}

function complete<T>(answer: ApiAnswer<T> | null, url: string): ApiAnswer<T> {
  if (answer?.data == null) throw new HttpErrorResponse({ status: 200, statusText: 'No data', url });
  return answer;
}
