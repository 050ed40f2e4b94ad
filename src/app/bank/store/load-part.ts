import { type Actions, ofType } from '@ngrx/effects';
import type { ActionCreator } from '@ngrx/store';
import { type MonoTypeOperatorFunction, takeUntil } from 'rxjs';
import type { ApiFailure } from '@bank/api-answer';

/**
 * One thing that a slice loads. `loaded` turns true when a load has ended, well or badly: readers wait
 * for it, then find `data` after a success and `error` after a failure.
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
 * The plain part of a failed request. The store freezes and compares what it holds, so the HTTP
 * layer's own object stays outside.
 */
export function failureRecord({ status, error }: ApiFailure): ApiFailure {
  return { status, error };
}

/** Drops an answer that comes after a reset: one that comes after the sign-out would show the next user the last one's. */
export function untilReset<T>(actions$: Actions, reset: ActionCreator): MonoTypeOperatorFunction<T> {
  return takeUntil(actions$.pipe(ofType(reset)));
}
