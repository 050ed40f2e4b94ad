import { HttpClient } from '@angular/common/http';
import { inject, Injectable } from '@angular/core';
import type { Observable } from 'rxjs';
import type { ApiAnswer } from './api-answer';

/** Posts to the bank, which wraps all its answers alike. Null is "nothing to send"; an empty record is sent as one. */
@Injectable({ providedIn: 'root' })
export class BankHttpService {
  private readonly http = inject(HttpClient);

  post<T>(url: string, body: unknown, headers?: Record<string, string>): Observable<ApiAnswer<T>> {
    return this.http.post<ApiAnswer<T>>(url, body, { headers });
  }
}
