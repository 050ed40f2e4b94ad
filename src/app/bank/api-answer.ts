import { CODE_SERVER_ERROR } from '@shared/texts/code-error.constants';

/** The form of every successful answer of the bank. */
export interface ApiAnswer<T> {
  readonly trackingId: string;
  readonly data: T;
}

/** Body of a refusal. Users read the `trackingId` to the bank's support. */
export interface ApiRefusal {
  readonly errorCode?: string;
  readonly trackingId?: string;
  readonly message?: string;
  readonly shortMessage?: string;
}

/**
 * A failed request. When the bank wasn't reached (no connection, wrong certificate), there is no `error.errorCode`.
 */
export interface ApiFailure {
  readonly status?: number;
  readonly error?: ApiRefusal | null;
}

/**
 * For look-ups: whether the bank itself says no. Its gateway's time-out and the general code of a failed service judge
 * nothing. After a failed save, use `readFailedSave`: the money may have moved.
 */
export const isRefused = ({ status = 0, error }: ApiFailure): boolean =>
  status <= 500 && Boolean(error?.errorCode) && error?.errorCode !== CODE_SERVER_ERROR;
