import type { ErrorRecord } from './alert.types';
import {
  CODE_CHANGE_PASSWORD,
  CODE_CHANGE_PASSWORD_ERROR_VKT,
  CODE_VERIFIC_VALID_USER,
  CODE_VERIFIC_VALID_USER_VKT,
} from './code-error.constants';
import { COMPANY_INFO } from './company-info.constants';
import { errorRecord } from './message-error-record.constants';
import { CALL_BY_REGION, CALL_LIMA, CALL_PROVINCE, CALL_SUPPORT, PHONE_BY_REGION } from './message-parts.constants';

const { phoneLima, phoneProvince, support } = COMPANY_INFO;

/** Form to order a new business card. An example: the bank puts in its own. */
const CARD_REPLACEMENT_FORM = 'https://www.example.com/empresas/reposicion-vkt.pdf';

const WRONG_CARD = 'La tarjeta y/o contraseña que ingresaste no son correctos. Verifica tus datos para continuar.';
const WRONG_CODE = 'El código ingresado no es válido. Verifica que sea el correcto.';
const CONFIRM_IDENTITY =
  'Para continuar necesitamos confirmar tu identidad como titular de esta cuenta. Por favor comunícate llamando al';
const CALL_TO_VALIDATE = `Hemos identificado un comportamiento sospechoso con tu cuenta y por seguridad bloqueamos tu sesión y el envío de operaciones.<br><br>Es necesario validar tu identidad como titular de la cuenta. Por favor comunícate con nosotros al ${CALL_SUPPORT} para realizar la validación y habilitar tu inicio de sesión.`;
const STILL_BLOCKED =
  'Hemos identificado un comportamiento sospechoso con tu cuenta y aún se mantiene bloqueada tu sesión y el envío de operaciones.<br><br>';

const wrongSignIn = (attempts: string, phones: string) =>
  `Revisa que tu documento de identidad y contraseña sean válidos. Tienes ${attempts} para iniciar sesión correctamente, de lo contrario bloquearemos tu usuario por 24 horas. Si no tienes acceso, solicítalo con tu usuario administrador o comunícate a la Banca Fonvia Empresas al ${phones}`;
const WRONG_SIGN_IN = wrongSignIn('<b>3 intentos</b>', CALL_BY_REGION);
const WRONG_SIGN_IN_TOLD = { analitycMsg: wrongSignIn('3 intentos', PHONE_BY_REGION) };
const ACTIVATE_USER = 'Solicita a tu usuario administrador que lo active o comunícate con la Banca Fonvia Empresas al';
const REACTIVATE_COMPANY = 'Para reactivar tu empresa comunícate a la Banca Fonvia Empresas al';

/** Refusals at sign-in: of a document or password, of a blocked user and of an e-mailed code. */
export const MESSAGE_ERROR_SIGN_IN: readonly ErrorRecord[] = [
  errorRecord('intranet.validateuser.0014', 'Datos de inicio de sesión inválidos', WRONG_CARD),
  errorRecord(
    'intranet.validateuser.0041',
    'Tarjeta Bloqueada',
    `La tarjeta está bloqueada. Por favor comunícate con la Banca Fonvia Empresas al ${phoneLima.label} (${phoneLima.title}) o al ${phoneProvince.label} (${phoneProvince.title}).`,
  ),
  errorRecord(
    'intranet.validateuser.0043',
    'Hemos detectado algo inusual y queremos validar tu identidad',
    `${CONFIRM_IDENTITY} ${CALL_SUPPORT}.`,
    { analitycMsg: `${CONFIRM_IDENTITY} ${support.label}.` },
  ),
  errorRecord(
    'intranet.validateuser.0044',
    'Lo sentimos, por el momento no puedes iniciar sesión',
    'Por tu seguridad, no podrás ingresar a tu aplicativo desde este dispositivo, en un máximo de 24 horas, por superar los límites de intentos para validar tu identidad.',
  ),
  errorRecord(
    'intranet.validateuser.0047',
    'Hemos detectado algo inusual y queremos validar tu identidad',
    `${CONFIRM_IDENTITY} ${CALL_SUPPORT}.`,
  ),
  errorRecord(CODE_VERIFIC_VALID_USER, 'Necesitamos validar tu identidad', CALL_TO_VALIDATE, {
    buttonFirstLabel: 'Entendido',
  }),
  errorRecord(
    CODE_CHANGE_PASSWORD,
    'Cambia tu contraseña',
    `${STILL_BLOCKED}Por tu seguridad, es necesario que cambies tu contraseña desde la <b>Banca Zovana.</b>`,
    { buttonFirstLabel: 'Cambiar contraseña', valueUrlButton: COMPANY_INFO.internetBanking },
  ),
  errorRecord(CODE_VERIFIC_VALID_USER_VKT, 'Necesitamos validar tu identidad', CALL_TO_VALIDATE, {
    buttonFirstLabel: 'Entendido',
  }),
  errorRecord(
    CODE_CHANGE_PASSWORD_ERROR_VKT,
    'Solicita la reposición de tu Tarjeta Vektal Empresarial (VKT)',
    `${STILL_BLOCKED}Por seguridad, <b>solicita la reposición de tu VKT</b>, llenando este <a href="${CARD_REPLACEMENT_FORM}" target="_blank">formato</a> y llévalo a ${COMPANY_INFO.address.label} si estás en Lima o a cualquiera de nuestras tiendas si estás en provincia.<br><br>` +
      `<div class="dialog-note"><ion-icon src="./assets/icon/information.svg"></ion-icon><p>Si tienes dudas, consulta con tu ejecutivo de negocios o llama a nuestra <b>Banca Fonvia Empresas</b> al ${CALL_LIMA} (Lima) o al ${CALL_PROVINCE} (Provincias).</p></div>`,
    { buttonFirstLabel: 'Entendido' },
  ),
  errorRecord('intranet.validateuser.0056', 'Datos de inicio de sesión inválidos', WRONG_CARD),
  /* Has no text of its own: `AlertService` shows that of a locked user. */
  errorRecord('intranet.validateuser.0290', '{title}', '{message}'),
  errorRecord(
    'intranet.validateuser.2002',
    'No te hemos reconocido',
    'No pudimos validar tu identidad.<br>Por favor, inténtalo nuevamente.',
    {
      analitycMsg: 'No pudimos validar tu identidad. Por favor, inténtalo nuevamente.',
      buttonFirstLabel: 'Volver a intentar',
    },
  ),
  errorRecord(
    'intranet.validateuser.3001',
    'Superaste el límite de intentos',
    'Por tu seguridad, se bloqueó el reenvío del código de verificación por superar los intentos permitidos.',
  ),
  errorRecord('intranet.validateuser.3002', 'Código inválido', WRONG_CODE),
  errorRecord('intranet.validateuser.3003', 'Código inválido', WRONG_CODE),
  errorRecord('intranet.validateuser.3004', 'Código expirado', 'El código ingresado ha expirado. Solicite uno nuevo.'),
  errorRecord(
    'intranet.validateuser.3005',
    'Superaste límite de intentos',
    'Por tu seguridad, se ha bloqueado tu acceso y no podrás ingresar por las próximas 24 horas.',
  ),
  errorRecord('intranet.validateuser.3006', 'Código inválido', 'El código ingresado no es válido. Te queda 1 intento.'),
  errorRecord(
    'intranet.validateuser.9000',
    'Tu contraseña ha expirado',
    'Para obtener una nueva, haz clic en <b>Recuperar contraseña</b> que se encuentra en la pantalla de inicio de sesión.',
    {
      analitycMsg:
        'Para obtener una nueva, haz clic en Recuperar contraseña que se encuentra en la pantalla de inicio de sesión.',
    },
  ),
  errorRecord(
    'intranet.validateuser.9008',
    'Ahora tu inicio de sesión es con Documento de identidad',
    'Cambiaste tu inicio de sesión a Doc. de identidad y nueva contraseña alfanumérica. Por favor vuelve a iniciar sesión con tus nuevos accesos, si olvidaste tu contraseña puedes recuperarla.',
  ),
  errorRecord(
    'intranet.validateuser.9010',
    'Cambia tu inicio de sesión',
    'Ingresa con tu Tarjeta Vektal Empresarial (VKT), actualiza tus datos para iniciar sesión con tu documento de identidad y mejorar tu experiencia en nuestra App Quenora Empresas.',
  ),
  errorRecord('intranet.validateuser.9011', 'Datos de inicio de sesión inválidos', WRONG_SIGN_IN, WRONG_SIGN_IN_TOLD),
  errorRecord(
    'intranet.validateuser.9016',
    'Superaste el límite de intentos',
    'Por tu seguridad, no podrás realizar más intentos y se bloqueará temporalmente tu usuario por 24 horas.',
  ),
  errorRecord('intranet.validateuser.9017', 'Tu usuario se encuentra inactivo', `${ACTIVATE_USER} ${CALL_BY_REGION}`, {
    analitycMsg: `${ACTIVATE_USER} ${PHONE_BY_REGION}`,
  }),
  errorRecord('intranet.validateuser.9019', 'Tu empresa está inactiva', `${REACTIVATE_COMPANY} ${CALL_BY_REGION}`, {
    analitycMsg: `${REACTIVATE_COMPANY} ${PHONE_BY_REGION}`,
  }),
  errorRecord(
    'intranet.validateuser.9022',
    'Has utilizado anteriormente la contraseña registrada',
    'Recuerda que no puedes utilizar contraseñas anteriores para crear una nueva. Cambia la contraseña ingresada e intenta nuevamente.',
  ),
  errorRecord('intranet.validateuser.9023', 'Datos de inicio de sesión inválidos', WRONG_SIGN_IN, WRONG_SIGN_IN_TOLD),
  /* The title is a code, which `AlertService` leaves out. */
  errorRecord(
    'error.captcha.login',
    'error.captcha.login',
    'No pudimos validar tu identidad. Por favor inténtalo nuevamente.',
  ),
];
