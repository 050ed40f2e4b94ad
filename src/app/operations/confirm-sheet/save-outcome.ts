import { HttpErrorResponse } from '@angular/common/http';
import type { ApiRefusal } from '@bank/api-answer';
import { CODE_ERROR, CODE_OUTCOME_UNKNOWN, CODE_SERVER_ERROR } from '@shared/texts/code-error.constants';
import { MESSAGE_ERROR } from '@shared/texts/message-error.constants';

/** Codes with a clear reason. The general code can mean any failure. */
const KNOWN_CODES = new Set<string>([...MESSAGE_ERROR.map(({ code }) => code), ...Object.values(CODE_ERROR)]);
KNOWN_CODES.delete(CODE_SERVER_ERROR);

export interface FailedSave {
  /** `not sent`: the failure was on the phone. */
  readonly outcome: 'refused' | 'not sent' | 'unknown';
  /** Show the dialog for this refusal. For an unknown outcome, it tells the user to check the movements first. */
  readonly refusal: ApiRefusal;
}

/**
 * Finds out whether a failed request may have moved money.
 *
 * Only these answers are a refusal: status 4xx with a code, or 500 with a code that the app knows. After any other
 * failure (such as a time-out, a lost answer, or one without the operation's number) the operation may be completed.
 * The user then reads that, and is asked before the same operation is sent again: see `OutcomeMemoryService`.
 */
export function readFailedSave(failure: unknown): FailedSave {
  if (!(failure instanceof HttpErrorResponse)) return { outcome: 'not sent', refusal: {} };
  const refusal = (failure.error ?? {}) as ApiRefusal;
  if (isRefused(failure.status, refusal.errorCode)) return { outcome: 'refused', refusal };
  return { outcome: 'unknown', refusal: { errorCode: CODE_OUTCOME_UNKNOWN, trackingId: refusal.trackingId } };
}

const isRefused = (status: number, code?: string | null): boolean =>
  !!code && ((status >= 400 && status < 500) || (status === 500 && KNOWN_CODES.has(code)));
