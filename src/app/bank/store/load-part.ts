import { type Actions, ofType } from '@ngrx/effects';
import type { ActionCreator } from '@ngrx/store';
import { type MonoTypeOperatorFunction, takeUntil } from 'rxjs';
import type { ApiFailure } from '@bank/api-answer';

/**
 * The state of one request. `loaded` becomes true when the request has ended. There is `data` after a success and
 * `error` after a failure.
 */
export interface LoadPart<T> {
  readonly data?: T;
  readonly loading: boolean;
  readonly error?: ApiFailure;
  readonly loaded: boolean;
}

export const untouched = { loading: false, loaded: false } as const;
export const requested = { loading: true, loaded: false } as const;

export function succeeded<T>(data: T): LoadPart<T> {
  return { data, loading: false, loaded: true };
}

export function failed(error: ApiFailure): LoadPart<never> {
  return { error, loading: false, loaded: true };
}

/**
 * The plain data of a failed request. The store freezes what it contains, which would break the HTTP client's own
 * object.
 */
export function failureRecord({ status, error }: ApiFailure): ApiFailure {
  return { status, error };
}

/** Drops an answer that comes after a reset. After a sign-out, the next user would see the earlier user's data. */
export function untilReset<T>(actions$: Actions, reset: ActionCreator): MonoTypeOperatorFunction<T> {
  return takeUntil(actions$.pipe(ofType(reset)));
}
