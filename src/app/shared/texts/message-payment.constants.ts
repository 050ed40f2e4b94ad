import type { MessageEntry } from './alert.types';
import { PAYMENT_HOURS } from './message-parts.constants';

/** Dialogs of service and tax payments, of credits and of the revolving line. */
export const MESSAGE_PAYMENT = {
  paymentInProgress: {
    title: 'Pago en proceso',
    message:
      'Si regresas al paso anterior perderás los datos ingresados hasta el momento. ¿Estás seguro que deseas ir atrás?',
    buttonFirstLabel: 'Ahora no',
    buttonSecondShow: true,
    buttonSecondLabel: 'Ir atrás',
  },
  billAlreadyPaid: {
    title: 'Cuota ya pagada',
    message: 'Una de las cuotas que elegiste ya fue pagada. Revisa tus cuotas pendientes antes de continuar.',
  },
  frequentPaymentUnavailable: {
    title: 'Pago no disponible',
    message:
      'No pudimos obtener los datos de {nombredefrecuente}. Inténtalo nuevamente en breve.<br><br>Si el problema continúa, elimina el pago frecuente e inicia un nuevo pago.',
  },
  paymentUpToAccountAmount: {
    title: 'Superaste el monto de la cuenta de cargo seleccionada',
    message: 'Saldo de cuenta de cargo insuficiente. Puedes continuar, pero la cuenta elegida tendrá un sobregiro.',
    buttonFirstLabel: 'Continuar',
    buttonSecondShow: true,
    buttonSecondLabel: 'Por ahora no',
  },
  paymentToTransactionalFrecuent: {
    title: 'No pudimos guardar el pago como frecuente',
    message: 'Puedes realizar tu pago de servicios e intentar guardarlo como frecuente en otro momento',
    buttonFirstLabel: 'Entendido',
  },
  paymentUpToTransactionalLimit: {
    title: 'Superaste tus límites transaccionales',
    message: 'El monto a pagar supera los límites transaccionales establecidos por tu empresa o grupo económico.',
  },
  paymentMaxQuotes: {
    title: 'Seleccionaste el máximo de cuotas por servicio',
    message: 'Recuerda que solo puedes pagar hasta 25 cuotas por servicio a la vez.',
  },
  paymentSunatUpToTransactionalLimit: {
    title: 'Monto ingresado supera los límites',
    message:
      'El monto que ingresaste supera los límites transaccionales establecidos por tu empresa o grupo económico.',
  },
  creditPayments: {
    title: 'Ten en cuenta lo siguiente',
    message:
      '<ul><li>La actualización del saldo de deuda se dará <b>al siguiente día útil de realizado el pago.</b></li>' +
      '<li>En caso hayas realizado un pago por otro canal (tienda o instrucción vía carta), <b>deberás esperar al siguiente día útil para su actualización y poder pagar las siguientes cuotas.</b></li>' +
      '<li>Evita hacer un pago doble. <b>Si tienes un crédito afiliado a débito automático, cargaremos el monto al final del día de la fecha de vencimiento,</b> siempre y cuando se tenga el saldo suficiente en la cuenta.</li>' +
      '<li><b>No se pueden hacer pagos parciales,</b> pagos anticipados o adelanto de cuotas, y solo se podrá enviar un pago al día.</li>' +
      '<li>Si has realizado una reprogramación/cambio de tasa/cambio de fecha, en el día, deberás esperar al siguiente día útil <b>para realizar el pago de cuota.</b></li></ul>',
    buttonFirstLabel: 'Entendido',
  },
  creditPaymentsNew: {
    title:
      '<ion-icon class="dialog-picture" src="./assets/icon/credit-modal.svg"></ion-icon>¡Tenemos nuevas opciones para ti!',
    message: 'Ahora podrás cancelar o amortizar tus créditos desde la opción “gestionar créditos”.',
    buttonFirstLabel: 'Entendido',
  },
  creditPaymentCannotMakePayments: {
    title: 'No se puede realizar pago',
    message: 'No tienes cuentas disponibles para realizar esta solicitud.',
  },
  creditPaymentOutOfSchedule: { title: '¡Ups! Fuera de Horario', message: PAYMENT_HOURS },
  creditPaymentEmptyDetails: {
    title: 'Sin créditos por pagar',
    message:
      'No se encuentran créditos vigentes o vencidos en soles por pagar.<br><br>Si tienes un crédito en dólares, puedes pagarlos por otros canales (Tienda, instrucción vía carta o afiliación a débito automatico).',
  },
  creditPaymentEmptyQuotas: {
    title: 'Sin cuotas por pagar',
    message:
      '¡Estás al día en los pagos de este crédito!<br><br>Si deseas adelantar el pago de las próximas cuotas, puedes hacerlo en tiendas o instrucción vía carta.',
  },
  creditPaymentOutOfBalance: {
    title: 'Saldo Insuficiente',
    message:
      'La cuenta seleccionada no cuenta con saldo suficiente para continuar con la operación.<br><br>Por favor, elige otra cuenta de cargo.',
  },
  creditPaymentInProcess: {
    title: 'Pago en proceso',
    message:
      'No puedes realizar otro pago hasta que procesemos el último que realizaste.<br><br>De procesarse correctamente verás su actualización al siguiente día útil.',
  },
  dolarCredit: {
    title: '¿Cómo puedo pagar mi<br>crédito dólares?',
    message:
      'Si tienes un crédito en dólares puedes <b>pagarlos por otros canales</b> (tienda, instrucción via carta o afiliación a <br> débito automático).',
  },
  sendQuotaSuccess: {
    title: '¡Envío exitoso!',
    message: 'Enviamos el detalle de la cuota a<br>tu correo electrónico<br><b>{value}</b>',
  },
  sendLineTurn: {
    title: '¡Envío exitoso!',
    message: 'Enviamos el detalle de la solicitud a<br> tu correo electrónico <br><b>{value}</b>',
  },
  validateAccountsLineTurn: {
    title: 'Sin cuentas disponibles',
    message: 'No tienes cuentas disponibles para realizar esta solicitud.',
  },
  validateTimeLineTurn: {
    title: '¡Ups! Fuera de Horario',
    message:
      'Lo sentimos, el horario para realizar tu solicitud es de Lunes a Viernes de 8:30 a.m. a 5:00 p.m. excepto los feriados.<br><br> Pero puedes realizar la simulación del monto a solicitar para tu línea revolvente.',
    buttonFirstLabel: 'Entendido',
  },
  validateDNILineTurn: {
    title: 'No pudimos continuar con el proceso',
    message: 'No pudimos continuar con tu solicitud.<br> Contacta a tu ejecutivo para que te ayude a completarla.',
    buttonFirstLabel: 'Entendido',
  },
} as const satisfies Record<string, MessageEntry>;
