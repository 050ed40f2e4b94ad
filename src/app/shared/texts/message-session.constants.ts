import type { MessageEntry } from './alert.types';
import { COMPANY_CONTACT } from './company-contact.constants';
import { CALL_BY_REGION, plain } from './message-parts.constants';

const { phoneLima, phoneProvince } = COMPANY_CONTACT;
const SHIELD = '<ion-icon class="dialog-picture warning" src="./assets/icon/recaptcha-img.svg"></ion-icon>';

/** Dialogs of the session, of sign-in, of checks of who the user is, and of links that open the app. */
export const MESSAGE_SESSION = {
  inactivityUser: {
    title: 'Tu sesión ha expirado por inactividad',
    ...plain('Por seguridad, hemos cerrado tu sesión. Por favor, vuelve a iniciar sesión.'),
  },
  sesionLogout: {
    title: '¿Estás seguro que deseas cerrar sesión?',
    buttonFirstLabel: 'Cerrar sesión',
    buttonSecondShow: true,
    buttonSecondLabel: 'Ahora no',
  },
  loginVKTLocked: {
    title: 'Bloqueo Temporal',
    message: `La Tarjeta ha sido bloqueada temporalmente por exceder el número de intentos fallidos. Por favor comunícate a la Banca Fonvia Empresas al ${phoneLima.label} (Lima) o al ${phoneProvince.label} (Provincias).`,
    buttonFirstLabel: 'Entendido',
    trackingId: '',
  },
  loginTwoFactorLocked: {
    title: 'Lo sentimos, por el momento no puedes iniciar sesión',
    message:
      'Por tu seguridad, no podrás ingresar a tu aplicativo desde este dispositivo, en un máximo de 24 horas, por superar los límites de intentos para validar tu identidad.',
    trackingId: '',
  },
  twoFactorLocked: {
    title: 'Superaste el límite de intentos',
    message:
      'No pudimos validar tu identidad.<br>Por tu seguridad, no podrás ingresar a tu aplicativo desde este dispositivo en máximo 24 horas.',
    buttonFirstLabel: 'Entendido',
  },
  twoFactorError: {
    title: '¡Ups? Error inesperado',
    message: 'No pudimos validar tu identidad.<br>Por favor, inténtalo nuevamente.',
    buttonFirstLabel: 'Volver a intentar',
    trackingId: '',
  },
  twoFactorPermissionError: {
    title: 'Permisos insuficientes',
    message: 'Revisa los permisos del dispositivo e inténtalo nuevamente.',
    buttonFirstLabel: 'Volver a intentar',
    trackingId: '',
  },
  twoFactorStatusTimeout: {
    title: 'Superaste el tiempo límite',
    message: 'No pudimos validar tu identidad.<br>Por favor, inténtalo nuevamente.',
    buttonFirstLabel: 'Volver a intentar',
  },
  twoFactorInvalidDcoument: {
    title: 'Documento de identidad inválido',
    message: `Es necesario tener un documento de identidad registrado para poder continuar. Solicítele a tu usuario administrador que lo modifique o comunícate con la Banca Fonvia Empresas al ${CALL_BY_REGION}`,
    buttonFirstLabel: 'Entendido',
  },
  invalidDocument: {
    title: 'Documento inválido',
    ...plain('No tenemos registro del documento ingresado. Verifica que el documento digitado sea correcto.'),
  },
  changeLoginVKT: {
    title: 'Cambia tu inicio de sesión',
    ...plain(
      'Ingresa con tu Tarjeta Vektal Empresarial (VKT), actualiza tus datos para iniciar sesión con tu documento de identidad y mejorar tu experiencia en nuestra App Quenora Empresas.',
    ),
    buttonFirstLabel: 'Entendido',
  },
  updateUserVKT: {
    title: 'Debes actualizar tu usuario con esta empresa',
    message:
      '<div class="text-left">Aún <b>no haz confirmado el cambio de inicio de sesión</b> con documento de identidad para esta empresa. Para hacerlo sigue los siguientes pasos:' +
      '<br><br>1. Cierra esta sesión, e <b>ingresa</b> con la Tarjeta Vektal Empresarial y clave de la empresa <b>tal como lo hacías antes.</b>' +
      '<br><br>2. Al ingresar, <b>revisa tus datos y confirma el cambio</b> para poder iniciar sesión desde aquí con tu nueva y única contraseña. Recuerda <b>realizar este cambio para todas tus cuentas</b> de empresas en Quenora.</div>',
    buttonFirstLabel: 'Entendido',
    trackingId: '',
  },
  forwardedCode: {
    title: 'Código de verificación enviado',
    message: 'Hemos reenviado un nuevo código a tu correo. El código anterior queda inválido.',
  },
  invalitConfirmationWithoutDni: {
    title: 'Código de verificación enviado',
    message: 'Hemos reenviado un nuevo código a tu correo. El código anterior queda inválido.',
    buttonFirstLabel: 'Entendido',
  },
  digipassInvalidOtp: {
    title: 'Código inválido',
    message: 'El código ingresado no es válido. Verifica que sea el correcto.',
    buttonFirstLabel: 'Entendido',
  },
  validateRecaptcha: {
    title: `${SHIELD}No se pudo iniciar sesión`,
    message: 'No logramos confirmar tu información. Inténtalo nuevamente.',
    buttonFirstLabel: 'Volver a intentarlo',
  },
  validateRecaptchaRecoveryPassword: {
    title: `${SHIELD}No se pudo continuar con el cambio de contraseña`,
    message: 'No logramos confirmar tu información. Inténtalo nuevamente.',
    buttonFirstLabel: 'Volver a intentarlo',
  },
  noNetwork: {
    title: 'Sin conexión a internet',
    message: 'No tienes conexión a internet. Intenta conectarte a otra red Wi-Fi.',
  },
  migrationUnknown: {
    title: '¡Ups! Error del servicio',
    message:
      'No sabemos si tu inicio de sesión ya cambió.<br>Cierra sesión e ingresa con tu documento de identidad. Si no puedes, ingresa con tu tarjeta.',
    buttonFirstLabel: 'Cerrar sesión',
    buttonSecondShow: true,
    buttonSecondLabel: 'Volver a intentar',
  },
  unexpectedError: {
    title: '¡Ups? Error del servicio',
    message: 'Lo sentimos, hubo un error del servicio.<br>Intenta continuar en breve.',
    analitycMsg: 'Lo sentimos, hubo un error del servicio. Intenta continuar en breve.',
  },
  validateFlowChange: {
    title: 'Notificación',
    message: 'La notificación te redirigirá a otro módulo. ¿Deseas continuar?',
    buttonFirstLabel: 'Continuar',
    buttonSecondShow: true,
    buttonSecondLabel: 'Ahora no',
  },
} as const satisfies Record<string, MessageEntry>;
