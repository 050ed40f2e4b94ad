import type { MessageEntry } from './alert.types';
import { DESTINATION_BANK_PROBLEM, plain } from './message-parts.constants';

/** Dialogs of transfers at home and abroad. */
export const MESSAGE_TRANSFER = {
  beneficiaryErrorBCP: {
    title: DESTINATION_BANK_PROBLEM.title,
    message: DESTINATION_BANK_PROBLEM.message,
  },
  InvalidAccountType: {
    title: 'Lo sentimos',
    ...plain(
      'La cuenta de destino no está habilitada para recibir transferencias de este tipo. Por favor, ingresa un número de cuenta habilitado para recibir transferencias.',
    ),
  },
  incorrectRecipientData: {
    title: 'Los datos del destinatario han cambiado',
    ...plain('Los datos ingresados no coinciden. ¿Deseas continuar con la operación?'),
    buttonFirstLabel: 'Sí, continuar',
    buttonSecondShow: true,
    buttonSecondLabel: 'No, ingresar otra cuenta',
  },
  duplicatedTransfer: {
    title: 'Transferencia duplicada',
    message:
      'Has enviado una transferencia con carácteristicas similares en las últimas horas. ¿Deseas continuar con la operación?',
    buttonFirstLabel: 'Continuar',
    buttonSecondShow: true,
    buttonSecondLabel: 'Ahora no',
  },
  potentialDuplicated: {
    title: 'Operación duplicada',
    message:
      '<p>La operación que intentas realizar posiblemente ya ha sido realizada anteriormente. Verifícalo en <b>mis movimientos</b></p>' +
      '<p>¿Deseas continuar con la operación?</p>',
    buttonFirstLabel: 'Cancelar',
    buttonSecondShow: true,
    buttonSecondLabel: 'Continuar',
  },
  /** `{value}` is "o destino", or empty for a transfer to third parties. */
  restrictedAccountTransfer: {
    title: 'Cuenta Restringida',
    message:
      'La cuenta de cargo {value} asociada a la operación {nombredefrecuente} ya no esta disponible.<br><br>Te sugerimos eliminar la operación frecuente.',
  },
  frequentTransferUnavailable: {
    title: 'Transferencia no disponible',
    message:
      'No pudimos obtener los datos de {nombredefrecuente}. Inténtalo nuevamente en breve.<br><br>Si el problema continúa, elimina la operación frecuente e inicia una nueva transferencia.',
  },
  transferAbroadBack: {
    title: 'Transferencia en proceso',
    message:
      'Si regresas, la información de la transferencia que has ingresado hasta el momento se perderá.<br><br>¿Estás seguro que deseas regresar?',
    buttonFirstLabel: 'Cancelar',
    buttonSecondShow: true,
    buttonSecondLabel: 'Regresar',
  },
  transferAbroadFormsBack: {
    title: 'Guardar datos',
    message: 'Si regresas, los datos que has ingresado se perderán.<br><br>¿Deseas guardar la información?',
    buttonFirstLabel: 'Guardar',
    buttonSecondShow: true,
    buttonSecondLabel: 'Cancelar',
  },
} as const satisfies Record<string, MessageEntry>;
