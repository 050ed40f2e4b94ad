import { HttpClient, HttpErrorResponse } from '@angular/common/http';
import { inject, Injectable } from '@angular/core';
import { catchError, map, type MonoTypeOperatorFunction, type Observable, tap } from 'rxjs';
import type { ApiAnswer, ApiRefusal } from './api-answer';
import { isWhole, type Outline, withoutGaps } from './outline';
import { SentOperations } from './sent-operations';

/** Sends requests to the bank. An answer without the expected data counts as a failure. */
@Injectable({ providedIn: 'root' })
export class BankHttpService {
  private readonly http = inject(HttpClient);
  private readonly sentOperations = inject(SentOperations);

  get<T>(url: string, outline: NoInfer<Outline<T>>): Observable<ApiAnswer<T>> {
    return this.http.get<ApiAnswer<T> | null>(url).pipe(
      catchError(failWithoutException),
      map((answer) => outlined(complete(answer, url), url, outline)),
    );
  }

  /** The body is null when there is nothing to send. */
  post<T>(url: string, body: unknown, headers?: Record<string, string>): Observable<ApiAnswer<T>> {
    return this.http.post<ApiAnswer<T> | null>(url, body, { headers }).pipe(
      catchError(failWithoutException),
      map((answer) => complete(answer, url)),
    );
  }

  /** For answers with a list. Any other data counts as a failure, because it would look like an empty list. */
  list<T>(url: string, body: unknown, row: NoInfer<Outline<T>> = {} as Outline<T>): Observable<ApiAnswer<T[]>> {
    return this.read<T[]>(url, body, [row] as unknown as Outline<T[]>);
  }

  /** For data that the user sees. What the bank leaves out is filled in. */
  read<T>(
    url: string,
    body: unknown,
    outline: NoInfer<Outline<T>>,
    headers?: Record<string, string>,
  ): Observable<ApiAnswer<T>> {
    return this.post<T>(url, body, headers).pipe(map((answer) => outlined(answer, url, outline)));
  }

  /**
   * For operations with money. An answer without the number that their receipt shows counts as a failure: nobody could
   * find the operation again.
   */
  save<T>(
    url: string,
    operation: unknown,
    number: keyof T,
    headers?: Record<string, string>,
  ): Observable<ApiAnswer<T>> {
    return this.post<T>(url, operation, headers).pipe(
      map((answer) => complete(answer, url, Boolean(answer.data[number]))),
      tap({
        next: () => this.sentOperations.next(undefined),
        error: (failure: unknown) => this.sentOperations.next(failure),
      }),
    );
  }

  /** For requests whose answer may have no data, such as sending an e-mail. */
  send<T = unknown>(url: string, body: unknown, headers?: Record<string, string>): Observable<ApiAnswer<T | null>> {
    return this.http.post<ApiAnswer<T | null> | null>(url, body, { headers }).pipe(
      catchError(failWithoutException),
      map((answer) => answer ?? { trackingId: '', data: null }),
    );
  }
}

/** For answers that serve only a request: one without the values that the request needs is a failure. */
export const onlyWhen = <T>(isUsable: (data: T) => boolean): MonoTypeOperatorFunction<ApiAnswer<T>> =>
  map((answer) => complete(answer, '', isUsable(answer.data)));

function complete<T>(answer: ApiAnswer<T> | null, url: string, isUsable = answer?.data != null): ApiAnswer<T> {
  if (answer && isUsable) return answer;
  const error: ApiRefusal = { trackingId: answer?.trackingId };
  throw new HttpErrorResponse({ status: 200, statusText: 'No data', url, error });
}

function outlined<T>(answer: ApiAnswer<T>, url: string, outline: Outline<T>): ApiAnswer<T> {
  const { data } = complete(answer, url, isWhole(answer.data, outline));
  const usable = withoutGaps(data, outline);
  return { ...complete(answer, url, isEmpty(data) || !isEmpty(usable)), data: usable };
}

/** Users must not read that they have no accounts when none of their accounts can be shown. */
const isEmpty = (data: unknown): boolean => Array.isArray(data) && !data.length;

/** After a lost or garbled answer, the body is the browser's exception. Users must not read its English text. */
function failWithoutException(failure: unknown): never {
  if (!(failure instanceof HttpErrorResponse && failure.error instanceof Error)) throw failure;
  const { status, statusText, headers, url } = failure;
  throw new HttpErrorResponse({ status, statusText, headers, ...(url && { url }) });
}
