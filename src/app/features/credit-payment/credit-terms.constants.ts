import type { LegalTextSection } from '@features/legal/legal-text.model';

/** What holds for each request to pay a credit, or a part of it. */
export const CREDIT_TERMS: readonly string[] = [
  'Mediante este flujo, el Cliente solicita al Banco el pago de sus créditos, con cargo a la cuenta que ha indicado.',
  'El Banco procesa cada solicitud en un plazo máximo de <b>24 horas</b>. Hasta entonces, el pago figura como en proceso.',
  'Si el procesamiento concluye después de la fecha de pago del crédito, el Cliente asume los intereses moratorios y los demás cargos que se generen por el atraso.',
  'El Cliente debe mantener saldo suficiente en la cuenta de cargo mientras la solicitud esté en proceso. De lo contrario, el Banco la rechazará y se lo comunicará dentro de las 24 horas siguientes.',
  'Las solicitudes se reciben de <b>lunes a viernes, de 8:30 a.m. a 5:00 p.m.</b> Las que ingresen después se registran el siguiente día útil.',
  'No se pueden pagar por este medio los créditos que se encuentren en cobranza judicial o en gestión de cobranza.',
  'Los adelantos de cuotas y los pagos anticipados se realizan únicamente en las tiendas del Banco.',
  'Por cada solicitud, el Banco envía una constancia de pago al correo electrónico registrado del Cliente.',
];

/** The terms of a credit payment. */
export const CREDIT_TERMS_CONDITIONS: readonly LegalTextSection[] = [
  { title: 'Términos y condiciones de la solicitud de pago de créditos' },
  { list: CREDIT_TERMS },
];
