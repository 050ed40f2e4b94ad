import { HttpErrorResponse } from '@angular/common/http';
import type { ApiRefusal } from '@bank/api-answer';
import { CODE_ERROR, CODE_OUTCOME_UNKNOWN, CODE_SERVER_ERROR } from '@shared/texts/code-error.constants';
import { MESSAGE_ERROR } from '@shared/texts/message-error.constants';

/** Codes that say what was refused. The general one stands for anything that went wrong. */
const KNOWN_CODES = new Set<string>([...MESSAGE_ERROR.map(({ code }) => code), ...Object.values(CODE_ERROR)]);
KNOWN_CODES.delete(CODE_SERVER_ERROR);

export interface FailedSave {
  /** `not sent`: it failed on the phone, so nothing has left it. */
  readonly outcome: 'refused' | 'not sent' | 'unknown';
  /** Show the dialog of this one: for an unknown outcome it sends the user to the movements first. */
  readonly refusal: ApiRefusal;
}

/**
 * Tells whether a failed save may have moved money after all.
 *
 * Only the bank itself refuses: with 4xx and a code, or with 500 and a code that the app knows. After anything
 * else (a gateway that gave up, an empty or broken answer, a lost one, a time-out) the operation may have been carried
 * out. Then the user is told so, and is asked before the same operation goes out again: see `OutcomeMemoryService`.
 */
export function readFailedSave(failure: unknown): FailedSave {
  if (!(failure instanceof HttpErrorResponse)) return { outcome: 'not sent', refusal: {} };
  const refusal = (failure.error ?? {}) as ApiRefusal;
  if (isRefused(failure.status, refusal.errorCode)) return { outcome: 'refused', refusal };
  return { outcome: 'unknown', refusal: { errorCode: CODE_OUTCOME_UNKNOWN, trackingId: refusal.trackingId } };
}

const isRefused = (status: number, code?: string): boolean =>
  code !== undefined && ((status >= 400 && status < 500) || (status === 500 && KNOWN_CODES.has(code)));
