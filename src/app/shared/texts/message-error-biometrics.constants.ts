import { AlertType, type ErrorRecord } from './alert.types';
import { errorRecord } from './message-error-record.constants';

const SELFIE = 'Tenemos problemas con tu selfie';
const SERVICE = '¡Ups! Error en el servicio';
const TRY_LATER = 'Lo sentimos, hubo un error del servicio. Inténtalo nuevamente en unos minutos.';
const TRY_OR_WAIT =
  'No pudimos continuar con el proceso de reconocimiento. Por favor, intenta nuevamente. Si el error persiste intentalo en unos minutos.';
const SHARP = 'Inténtalo nuevamente en un lugar iluminado, evita moverte y asegúrate de que la imagen sea nítida.';
const CENTRED =
  'Inténtalo nuevamente en un lugar iluminado, evita moverte y asegúrate de colocarte al centro del círculo.';
const NOT_VALIDATED = 'No pudimos validar tu identidad. Por favor, inténtalo nuevamente.';
const DNI_ONLY = 'Solo se permite DNI en este proceso.';

const alert = { type: AlertType.alert };
const again = { buttonFirstLabel: 'Volver a intentar' };
const alertAgain = { ...alert, ...again };

/** Refusals of a face check. "3" doesn't come from the bank: the app uses it after the third "1". */
export const MESSAGE_ERROR_BIOMETRICS: readonly ErrorRecord[] = [
  errorRecord('biometrics.api.13.01.01', 'No te hemos reconocido', NOT_VALIDATED, again),
  errorRecord(
    'biometrics.error.01',
    'Superaste el límite de intentos',
    'Por tu seguridad, podrás intentar nuevamente en 24 horas.',
  ),
  errorRecord('1', 'Hubo un inconveniente', 'Identificamos un error en el servicio. Por favor, inténtalo nuevamente.'),
  errorRecord(
    '3',
    'El inconveniente persiste',
    'El error en el servicio se mantiene y<br>estamos trabajando para solucionarlo.<br><br>Por favor, intentalo más tarde.',
    { buttonFirstLabel: 'Salir' },
  ),
  errorRecord('13.01.03', 'No te hemos reconocido', NOT_VALIDATED),
  errorRecord(
    '13.01.04',
    'Tenemos problemas para validar tu identidad',
    'La selfie tomada no fue válida para continuar con el proceso. Inténtalo nuevamente.',
    alertAgain,
  ),
  errorRecord(
    '13.01.06',
    'Superaste el límite de intentos',
    'No pudimos validar tu identidad.<br>Por tu seguridad, no podrás realizar más intentos de afiliación al Token Digital en las próximas 24 horas.',
    { type: AlertType.warning },
  ),
  errorRecord('13.01.12', SERVICE, TRY_LATER, alert),
  errorRecord(
    '13.01.15',
    'Superaste el límite de intentos',
    'Por tu seguridad, podrás realizar la validación biométrica nuevamente en 24 horas.',
    { type: AlertType.warning },
  ),
  errorRecord('13.01.22', 'Lo sentimos', TRY_OR_WAIT),
  errorRecord('13.01.23', 'Documento no permitido', DNI_ONLY, alert),
  errorRecord(
    '13.02.01',
    'Error en la conexión con RENIEC',
    'No pudimos comparar tu fotografía con las bases de RENIEC. Inténtalo nuevamente.',
    alertAgain,
  ),
  errorRecord('13.02.02', 'No te hemos reconocido', NOT_VALIDATED),
  errorRecord(
    '13.02.04',
    'No te hemos reconocido',
    'La comparación entre tu selfie y la foto registrada en RENIEC no alcanzó la coincidencia requerida. Asegúrate de estar en un lugar iluminado y vuelve a intentarlo.',
    alertAgain,
  ),
  errorRecord('13.02.07', SERVICE, TRY_LATER, alert),
  errorRecord('13.02.10', 'Lo sentimos', TRY_OR_WAIT),
  errorRecord(
    '13.02.11',
    'Lo sentimos',
    'No pudimos continuar con el proceso de reconocimiento. Por favor, intenta nuevamente y si el error persiste intentalo en unos minutos.',
  ),
  errorRecord('13.02.12', SERVICE, TRY_LATER, alert),
  errorRecord(
    '13.02.13',
    SELFIE,
    'Detectamos más de una persona en la captura. Asegúrate de ser la única persona dentro del círculo. Inténtalo nuevamente.',
    alertAgain,
  ),
  errorRecord('13.02.14', SELFIE, SHARP, alertAgain),
  errorRecord('13.02.15', SELFIE, SHARP, alertAgain),
  errorRecord('13.02.16', SELFIE, SHARP, alertAgain),
  errorRecord('13.02.17', SELFIE, CENTRED, alertAgain),
  errorRecord('13.02.18', SELFIE, CENTRED, alertAgain),
  errorRecord(
    '13.02.19',
    SELFIE,
    'Inténtalo nuevamente evitando colocarte demasiado cerca y ubicándote al centro del círculo.',
    alertAgain,
  ),
  errorRecord(
    '13.02.20',
    'Hubo un problema para reconocer tu foto',
    'Recuerda colocarte al centro del círculo para capturar la foto e intenta nuevamente',
  ),
  errorRecord(
    '13.02.21',
    SELFIE,
    'Inténtalo nuevamente acercándote un poco más y ubicándote al centro del círculo.',
    alertAgain,
  ),
  errorRecord('13.02.22', SELFIE, SHARP, alertAgain),
  errorRecord('13.02.24', 'Documento no permitido', DNI_ONLY, alert),
  errorRecord(
    '13.02.25',
    SELFIE,
    'Inténtalo nuevamente en un lugar iluminado, mantén los ojos abiertos y asegúrate que la imagen sea nítida.',
    alertAgain,
  ),
  errorRecord('13.03.02', SERVICE, TRY_LATER, alert),
  errorRecord('13.03.03', SERVICE, TRY_LATER, alert),
  errorRecord('13.03.04', SERVICE, TRY_LATER, alert),
];
