import type { ErrorRecord } from './alert.types';
import {
  CODE_STAT_LOCAL_PASSWORD_MISMATCH,
  CODE_STAT_LOCKED,
  CODE_STAT_OTP_INCORRECT,
  CODE_STAT_USER_UNKNOWN,
} from './code-error.constants';
import { COMPANY_INFO } from './company-info.constants';
import { errorRecord } from './message-error-record.constants';
import { DESTINATION_BANK_PROBLEM, PAYMENT_HOURS } from './message-parts.constants';

const { phoneLima, phoneProvince } = COMPANY_INFO;

const NO_TOKEN = `Lo sentimos, no hemos podido procesar tu solicitud.<br><br>Por favor comunícate al <b>${phoneLima.label} (Lima)</b> o <b>${phoneProvince.label} (Provincias).</b>`;
const WRONG_DEBTOR = 'Debes ingresar un Código deudor válido.';
const ALREADY_PAID = 'Este NPS ha sido pagado correctamente en otra solicitud.';
const USED_TICKET = 'El número de ticket ingresado ya fue utilizado.';

/** Refusals of the digital token and of transfers, payments, credits and exchanges. */
export const MESSAGE_ERROR_OPERATION: readonly ErrorRecord[] = [
  errorRecord(CODE_STAT_USER_UNKNOWN, 'No tienes asignado un token', NO_TOKEN),
  errorRecord(CODE_STAT_LOCAL_PASSWORD_MISMATCH, 'No tienes asignado un token', NO_TOKEN),
  errorRecord(
    CODE_STAT_OTP_INCORRECT,
    'Token inválido',
    'El código ingresado no es válido. Por favor, verifica y vuelve a intentar.<br><br>Recuerda que tienes 3 intentos, de lo contrario tu token será <b>bloqueado.</b>',
  ),
  errorRecord(
    CODE_STAT_LOCKED,
    'Token bloqueado',
    'Tu token ha sido bloqueado<br>temporalmente <b>por exceder el número de intentos</b> fallidos.<br><br>Intenta nuevamente en un <b>período de 30 minutos.</b>',
  ),
  errorRecord('AG03', DESTINATION_BANK_PROBLEM.title, DESTINATION_BANK_PROBLEM.message, {
    analitycMsg: DESTINATION_BANK_PROBLEM.reason,
  }),
  errorRecord(
    'authorization.1008',
    'Lo sentimos',
    'No hemos podido procesar tus solicitudes. Por favor, vuelve a intentarlo en unos minutos',
  ),
  errorRecord(
    'intranet.endorsement.emptylist.0001',
    'Superaste el monto límite',
    'El monto que ingresaste supera los límites transaccionales establecidos por tu empresa o grupo económico.',
  ),
  errorRecord('credit.payment.schedule.invalid', '¡Ups! Fuera de Horario', PAYMENT_HOURS),
  errorRecord('PaymentBill.0599', 'Código invalido', 'El código ingresado no es valido. Verifica que sea el correcto.'),
  errorRecord('PaymentBill.0730', 'Código invalido', WRONG_DEBTOR),
  errorRecord('PaymentBill.0742', 'Sin deuda pendiente', 'No tienes cuotas por pagar con el servicio seleccionado'),
  errorRecord('PaymentBill.2003', 'Código invalido', WRONG_DEBTOR),
  errorRecord(
    'sunat.api.1521',
    'El NPS ingresado no existe',
    'Por favor, verifica si el NPS que ingresaste es correcto.',
  ),
  errorRecord(
    'sunat.api.1522',
    'El NPS ingresado ha caducado',
    'Este NPS ha caducado y es necesario que generes uno nuevo desde la web de la SUNAT.',
  ),
  errorRecord('sunat.api.1523', 'El NPS ingresado no registra deuda', ALREADY_PAID),
  errorRecord('sunat.api.1524', 'El NPS ingresado no registra deuda', ALREADY_PAID),
  errorRecord('Ticket.V.1902', 'Datos Incorrectos', USED_TICKET),
  errorRecord('Ticket.C.1902', 'Datos Incorrectos', USED_TICKET),
  errorRecord(
    'ISV0002',
    'Documento inválido',
    'No tenemos registro del documento ingresado. Verifica que el documento digitado sea correcto.',
  ),
];
