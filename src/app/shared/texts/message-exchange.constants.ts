import { MONEY_EXCHANGE_CONST } from '../tables/money-exchange.constants';
import type { MessageEntry } from './alert.types';
import { COMPANY_INFO } from './company-info.constants';

const whatsApp = COMPANY_INFO.phoneNegotiatePreferentialRate;
const limit = MONEY_EXCHANGE_CONST.maximumAmountByOperation;

/** Dialogs of money exchange and of reserved rates. `rateDialog` writes the empty texts. */
export const MESSAGE_EXCHANGE = {
  notEnoughAccount: {
    title: 'Cuentas insuficientes',
    message: 'Debes tener como mínimo una cuenta de<br>cada moneda para poder realizar una<br>operación de cambio.',
  },
  exchangeRateMayVary: {
    title: 'El tipo de cambio puede variar',
    message:
      'Si regresas al paso anterior el tipo de cambio cotizado podría variar.<br> ¿Estás seguro que deseas ir atrás?',
    buttonFirstLabel: 'Ahora no',
    buttonSecondShow: true,
    buttonSecondLabel: 'Ir atrás',
  },
  invalitTicketTc: { title: 'Error inesperado', message: '', buttonFirstLabel: 'Entendido' },
  moneyExchangeRules: {
    title: 'Reglas para cambiar dinero',
    message:
      '<ul><li>Se pueden realizar hasta 100 operaciones diarias.</li>' +
      `<li>Para realizar una operación de tipo de cambio (compra-venta), los montos límites permitidos son desde $1.00 hasta $${limit}, o su equivalente en soles.</li>` +
      `<li>Si ingresa en el cotizador un monto superior al límite ($${limit} o su equivalente a soles), este se redondeará automáticamente para que pueda realizar el proceso dentro de la app. Si se desea operar con un monto superior al límite, comunicarse vía WhatsApp al ${whatsApp} para negociar una solución personalizada.</li>` +
      '<li>Ten en cuenta que el monto máximo puede variar por los límites transaccionales que establece tu empresa.</li></ul>',
  },
  errorCodeOperationsAllowedPerDay: {
    title: 'Tu empresa alcanzó el número de operaciones diarias permitidas',
    message: `Solo se pueden realizar 100 operaciones por día. Por favor, inténtalo nuevamente mañana o contáctate vía WhatsApp al ${whatsApp} para ayudarte a hacer el cambio hoy.`,
  },
  redirectToTransfersBetweenAccounts: {
    title: 'Realiza esta operación en “Transferencias entre cuentas”',
    message:
      'Por el momento la opción de cambio de moneda no se encuentra disponible. Realiza tus operaciones en la sección de Transferencias entre cuentas.',
    buttonFirstLabel: 'Ir a transferencias',
    buttonSecondShow: true,
    buttonSecondLabel: 'No, ahora no',
  },
  exchangeRateValidity: {
    title: 'El tipo de cambio se actualizó',
    message: '',
    buttonFirstLabel: 'Continuar con esta oferta',
    buttonSecondShow: true,
    buttonSecondLabel: 'Volver a cotizar',
  },
  moneyExchangePreferentialRate: {
    title: 'Negocia una tasa preferencial',
    message: `Comunícate vía WhatsApp al ${whatsApp} para negociar una mejor tasa de cambio. Horario de atención de 9:00am a 5:00pm.`,
  },
  moneyExchangeBetterRate: {
    title: '¡Tenemos un mejor tipo de cambio!',
    message: '',
    buttonFirstLabel: 'Sí, continuar',
    buttonSecondShow: true,
    buttonSecondLabel: '',
  },
  moneyExchangeWorstRate: {
    title: '¡Se acabó el tiempo!',
    message: '',
    buttonFirstLabel: 'Sí, continuar',
    buttonSecondShow: true,
    buttonSecondLabel: '',
  },
  moneyExchangeEqualRate: {
    title: '¡Se acabó el tiempo!',
    message:
      'Añadiremos <b>5 minutos más</b> para que puedas terminar el proceso con el mismo tipo de cambio. ¿Deseas continuar?',
    buttonFirstLabel: 'Sí, continuar',
    buttonSecondShow: true,
    buttonSecondLabel: '',
  },
  /** The flow puts in the text of the first button. */
  moneyExchangeTimerOut: {
    title: '¡Se acabó el tiempo!',
    message: 'Permaneciste varios minutos sin actividad. Deberás volver a cotizar.',
    buttonSecondShow: true,
    buttonSecondLabel: 'Ir al inicio',
  },
  moneyExchangePreferentialRateMayChange: {
    title: 'La tasa especial podría variar',
    message: 'Si regresas, el tipo de cambio podría variar por las nuevas condiciones del mercado.',
    buttonFirstLabel: 'Volver al Cotizador',
    buttonSecondShow: true,
    buttonSecondLabel: 'Continuar proceso',
  },
} as const satisfies Record<string, MessageEntry>;
