import type { ErrorRecord } from './alert.types';

/** Analytics gets the message that is shown, unless a record has an `analitycMsg` of its own. */
export const errorRecord = (
  code: string,
  title: string,
  message: string,
  more: Partial<ErrorRecord> = {},
): ErrorRecord => ({ code, title, message, analitycMsg: message, ...more });
