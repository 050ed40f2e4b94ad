import type { MessageEntry } from './alert.types';
import { plain } from './message-parts.constants';

/** Dialogs of the digital token, alert settings, campaign forms, authorizations and products. */
export const MESSAGE_ACCOUNT = {
  digitalTokenAlert: {
    title: '¿Deseas desafiliar<br>tu token digital?',
    message:
      'Al desafiliar no podrás confirmar tus<br>operaciones digitales desde el celular<br>hasta afiliarte nuevamente a un token.',
    buttonFirstLabel: 'Sí, desafiliar',
    buttonSecondShow: true,
    buttonSecondLabel: 'No, ahora no',
  },
  digitalTokenAlertSuccess: {
    title: 'Token digital desafiliado',
    message: 'Ten en cuenta que tendrás que volver a afiliarte para confirmar tus operaciones.',
    buttonFirstLabel: 'Entendido',
  },
  unsavedConfiguration: {
    title: 'No se guardó la configuración',
    message: 'Lo sentimos, hubo un error en el servicio.<br>Intenta guardar una vez más',
    buttonFirstLabel: 'Entendido',
  },
  saveFormgrowthSuccess: {
    title: 'Envío exitoso',
    message: 'El formulario ha sido enviado correctamente.',
  },
  unSaveFormgrowth: {
    title: 'No se pudo enviar el formulario',
    message: 'Hubo un inconveniente para enviar el formulario. Por favor, vuelve a intentarlo.',
    buttonFirstLabel: 'Volver a intentar',
    buttonSecondShow: true,
    buttonSecondLabel: 'Volver a inicio',
  },
  accountsFormgrowth: {
    title: 'Lo sentimos',
    message: 'Estamos teniendo problemas para mostrar esta información. Por favor, inténtalo nuevamente.',
  },
  authorizeError: {
    title: 'Lo sentimos',
    message: 'No hemos podido procesar tus solicitudes.<br> Por favor, vuelve a intentarlo en unos minutos.',
    analitycMsg: 'No hemos podido procesar tus solicitudes. Por favor, vuelve a intentarlo en unos minutos.',
  },
  authorizeErrorTimeout: {
    title: 'Lo sentimos',
    ...plain('Tuvimos un inconveniente al realizar la operación. Te sugerimos revisar el estado de tus solicitudes.'),
    buttonFirstLabel: 'Revisar solicitudes',
  },
  /** The page adds the chosen kind of request to the title. */
  listAuthorizations: {
    title: 'No se encontraron solicitudes de ',
    message: 'A continuación te mostraremos todas tus solicitudes y puedes filtrar nuevamente',
    buttonFirstLabel: 'Entendido',
  },
  maxAuthorizations: {
    title: 'Seleccionaste el máximo de solicitudes',
    message: 'Recuerda que solo puedes autorizar o bloquear hasta 40 solicitudes.',
    buttonFirstLabel: 'Entendido',
  },
  accountStatus: {
    title: 'Sin estados de cuenta',
    message: 'No has hecho uso de esta cuenta en los últimos 12 meses.',
  },
} as const satisfies Record<string, MessageEntry>;
