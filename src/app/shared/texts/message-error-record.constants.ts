import type { ErrorRecord } from './alert.types';

/** Analytics gets the message as shown, unless a record has other words for it. */
export const errorRecord = (
  code: string,
  title: string,
  message: string,
  more: Partial<ErrorRecord> = {},
): ErrorRecord => ({ code, title, message, analitycMsg: message, ...more });
