import { HttpClient, HttpErrorResponse } from '@angular/common/http';
import { inject, Injectable } from '@angular/core';
import { catchError, map, type MonoTypeOperatorFunction, type Observable, tap } from 'rxjs';
import type { ApiAnswer, ApiRefusal } from './api-answer';
import { isWhole, needed, type Outline, withoutGaps } from './outline';
import { SentOperations } from './sent-operations';

/** Sends requests to the bank. An answer without the expected data counts as a failure. */
@Injectable({ providedIn: 'root' })
export class BankHttpService {
  private readonly http = inject(HttpClient);
  private readonly sentOperations = inject(SentOperations);

  get<T>(url: string, outline: NoInfer<Outline<T>>): Observable<ApiAnswer<T>> {
    return this.http.get<ApiAnswer<T> | null>(url).pipe(
      catchError(failWithoutException),
      map((answer) => outlined(answer, url, outline)),
    );
  }

  /** For lists that must not look empty. An answer without its list, or without any usable row, is a failure. */
  list<T>(url: string, body: unknown, row: NoInfer<Outline<T>> = {} as Outline<T>): Observable<ApiAnswer<T[]>> {
    return this.read<T[]>(url, body, needed([row] as unknown as Outline<T[]>));
  }

  /**
   * For data that the user sees. The body is null when there is nothing to send. An answer without its data is a
   * failure. Only where the data consists of lists, such as `{ services: [row] }`, the lists are then empty.
   */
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
      map((answer) => outlined(complete(answer, url, Boolean(answer?.data?.[number])), url, {} as Outline<T>)),
      tap({
        next: () => this.sentOperations.next(undefined),
        error: (failure: unknown) => this.sentOperations.next(failure),
      }),
    );
  }

  /** For requests whose answer may have no data, such as sending an e-mail. */
  send<T = unknown>(url: string, body: unknown, headers?: Record<string, string>): Observable<ApiAnswer<T | null>> {
    return this.post<T>(url, body, headers).pipe(
      map((answer) => ({
        trackingId: answer?.trackingId ?? '',
        data: answer?.data == null ? null : withoutGaps(answer.data, {} as Outline<T>),
      })),
    );
  }

  private post<T>(url: string, body: unknown, headers?: Record<string, string>): Observable<ApiAnswer<T> | null> {
    return this.http.post<ApiAnswer<T> | null>(url, body, { headers }).pipe(catchError(failWithoutException));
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

function outlined<T>(answer: ApiAnswer<T> | null, url: string, outline: Outline<T>): ApiAnswer<T> {
  const hasData = answer?.data != null || consistsOfLists(outline);
  const usable = complete(answer, url, hasData && isWhole(answer?.data, outline));
  return { ...usable, data: withoutGaps(usable.data, outline) };
}

function consistsOfLists(outline: unknown): boolean {
  const members = Object.values(outline ?? {});
  return Array.isArray(outline) || (members.length > 0 && members.every(Array.isArray));
}

/** After a lost or garbled answer, the body is the browser's exception. Users must not read its English text. */
function failWithoutException(failure: unknown): never {
  if (!(failure instanceof HttpErrorResponse && failure.error instanceof Error)) throw failure;
  const { status, statusText, headers, url } = failure;
  throw new HttpErrorResponse({ status, statusText, headers, ...(url && { url }) });
}
