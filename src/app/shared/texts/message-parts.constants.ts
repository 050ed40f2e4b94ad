import { COMPANY_CONTACT } from './company-contact.constants';

/* Pieces of text that several dialogs share. */

const { phoneLima, phoneProvince, support } = COMPANY_CONTACT;

const call = (line: { readonly value: string; readonly label: string }) =>
  `<a href="${line.value}"><b>${line.label}</b></a>`;

export const CALL_LIMA = call(phoneLima);
export const CALL_PROVINCE = call(phoneProvince);
export const CALL_SUPPORT = call(support);

/** Phone numbers by region: as links, and as plain text for analytics. */
export const CALL_BY_REGION = `${CALL_LIMA} si estás en ${phoneLima.title} o al ${CALL_PROVINCE} si estás en ${phoneProvince.title}.`;
export const PHONE_BY_REGION = `${phoneLima.label} si estás en ${phoneLima.title} o al ${phoneProvince.label} si estás en ${phoneProvince.title}.`;

const reason = 'Detectamos un problema con el banco de destino. Podría resolverse en 24 horas, te sugerimos:';
/** The other bank refused the transfer, either when it was sent or when the account was looked up. */
export const DESTINATION_BANK_PROBLEM = {
  title: 'No se completó la operación',
  reason,
  message:
    `<p>${reason}</p>` +
    '<ul><li>Transferir de forma diferida a la misma cuenta.</li>' +
    '<li>Transferir de forma inmediata a otros bancos.</li>' +
    '<li>Contactar al banco de destino.</li></ul>',
} as const;

export const PAYMENT_HOURS =
  'Lo sentimos, el horario para realizar tus pagos es de ' +
  '<b>Lunes a Viernes de 8:30 a.m. a 5:00 p.m. excepto los feriados.</b><br><br>' +
  'Pero puedes revisar el detalle de las cuotas de tus créditos vigentes.';

/** A message without markup: analytics gets the same text. */
export const plain = <T extends string>(message: T) => ({ message, analitycMsg: message }) as const;
