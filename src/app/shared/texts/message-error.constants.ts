import { AlertType, type ErrorRecord } from './alert.types';
import {
  CODE_ACCOUNTS_INSUFFICIENT_EXCHANGE_RATE,
  CODE_INVALID_PASSWORD_CORE,
  CODE_OUTCOME_UNKNOWN,
  CODE_SERVER_ERROR_MIGRATION,
  CODE_SESSION_CLOSED,
  CODE_SESSION_EXPIRED,
  CODE_SESSION_EXPIRED_BLOCK,
} from './code-error.constants';
import { MESSAGE_ERROR_BIOMETRICS } from './message-error-biometrics.constants';
import { MESSAGE_ERROR_OPERATION } from './message-error-operation.constants';
import { errorRecord, SERVICE_ERROR } from './message-error-record.constants';
import { MESSAGE_ERROR_SIGN_IN } from './message-error-sign-in.constants';

const sessionOver = (code: string) =>
  errorRecord(
    code,
    'Sesión expirada',
    'Has iniciado sesión en una nueva ventana. Por tu seguridad, esta sesión ha expirado.',
    {
      analitycMsg: 'Has iniciado sesión en una nueva ventana. Por tu seguridad, esta sesión<br><br>ha expirado.',
      type: AlertType.warning,
      buttonFirstLabel: 'Entendido',
    },
  );

/** The dialog of each refusal of the bank: look it up with `MessageHelper.get`. */
export const MESSAGE_ERROR: readonly ErrorRecord[] = [
  SERVICE_ERROR,
  errorRecord(
    CODE_OUTCOME_UNKNOWN,
    '¡Ups! Error del servicio',
    'Lo sentimos, hubo un error del servicio.<br>Revisa tus movimientos antes de volver a intentarlo.',
    {
      analitycMsg: 'Lo sentimos, hubo un error del servicio. Revisa tus movimientos antes de volver a intentarlo.',
    },
  ),
  sessionOver(CODE_SESSION_EXPIRED),
  sessionOver(CODE_SESSION_CLOSED),
  sessionOver(CODE_SESSION_EXPIRED_BLOCK),
  errorRecord(
    CODE_SERVER_ERROR_MIGRATION,
    '¡Ups! Error del servicio',
    'No pudimos actualizar tu inicio de sesión.<br>Por favor, inténtalo nuevamente.',
    { analitycMsg: 'No pudimos actualizar tu inicio de sesión. Por favor, inténtalo nuevamente.' },
  ),
  errorRecord(
    CODE_ACCOUNTS_INSUFFICIENT_EXCHANGE_RATE,
    'Cuentas insuficientes',
    'Debes tener como mínimo una cuenta de cada moneda para poder realizar una operación de cambio.',
  ),
  errorRecord(
    CODE_INVALID_PASSWORD_CORE,
    'Contraseña inválida',
    'La clave web ingresada es incorrecta. Por favor, verifica y vuelve a intentar.',
    { msgPattern: 'Contraseña inválida' },
  ),
  errorRecord('InvalidOperationType', 'DATOS INCORRECTOS', 'Tipo de operación no permitida.'),
  ...MESSAGE_ERROR_SIGN_IN,
  ...MESSAGE_ERROR_BIOMETRICS,
  ...MESSAGE_ERROR_OPERATION,
];
