/** What the bank wraps every successful answer in. */
export interface ApiAnswer<T> {
  readonly trackingId: string;
  readonly data: T;
}

/** Body of a refusal. `trackingId` is what people read to the bank's support. */
export interface ApiRefusal {
  readonly errorCode?: string;
  readonly trackingId?: string;
  readonly message?: string;
  readonly shortMessage?: string;
}

/**
 * A failed request as the HTTP layer hands it on. Failures that never reached the bank
 * (no connection, certificate mismatch) have no `error.errorCode`.
 */
export interface ApiFailure {
  readonly status?: number;
  readonly error?: ApiRefusal | null;
}
