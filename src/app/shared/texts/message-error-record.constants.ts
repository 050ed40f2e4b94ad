import type { ErrorRecord } from './alert.types';
import { CODE_SERVER_ERROR } from './code-error.constants';

/** Analytics gets the message that is shown, unless a record has an `analitycMsg` of its own. */
export const errorRecord = (
  code: string,
  title: string,
  message: string,
  more: Partial<ErrorRecord> = {},
): ErrorRecord => ({ code, title, message, analitycMsg: message, ...more });

/** The dialog for a failure without a record of its own. The first load needs it, but not the table of all errors. */
export const SERVICE_ERROR = errorRecord(
  CODE_SERVER_ERROR,
  '¡Ups! Error del servicio',
  'Lo sentimos, hubo un error del servicio.<br>Intenta continuar en breve',
  { analitycMsg: 'Lo sentimos, hubo un error del servicio. Intenta continuar en breve' },
);
