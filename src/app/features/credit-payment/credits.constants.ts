import { environment } from '@env';
import { CREDIT_TERMS } from './credit-terms.constants';

/** States of a credit and its instalments, as the bank names them. "Cancelada" means paid. */
export const CREDITS_STATES = {
  overdue: 'Vencida',
  current: 'Vigente',
  pending: 'Pendiente',
  canceled: 'Cancelada',
} as const;

export const MAGNAMENT_CREDIT_TYPES = [
  { label: 'Cancelar crédito', value: 'Cancel' },
  { label: 'Amortizar crédito', value: 'Amortize' },
] as const;

const CREDIT_REQUEST_INFO =
  'La atención de esta solicitud se realizará con un asesor especializado a través de nuestro chatbot Velmi Empresas. Recuerda tener a la mano el N° de tu crédito.';

/**
 * Requests about a credit. `tag` is the process that the user agrees to, `url` the chat with the bank about it. No page
 * shows the `terms`.
 */
export const MANAGEMENT_CREDIT = [
  {
    value: 'Cancel',
    tag: 'BPE-CCP',
    title: 'Cancelar crédito',
    subtitle: 'Ten en cuenta lo siguiente:',
    list: [
      'La cancelación de créditos aplica sólo para créditos vigentes.',
      'No haber realizado pagos de créditos o disposición de línea revolvente el mismo día.',
      'El monto de cancelación final será la suma del saldo capital más intereses al día de pago.',
      'Si cuentas con créditos garantizados por el Estado, estos deberán ser cancelados con prioridad sobre los demás créditos Quenora.',
    ],
    textTerms: 'Estoy de acuerdo con la cancelación del crédito y entiendo las condiciones asociadas.',
    info: CREDIT_REQUEST_INFO,
    url: environment.wtpLinkCreditCancel,
    terms: { title: 'Términos y condiciones de cancelación de Créditos', list: CREDIT_TERMS },
  },
  {
    value: 'Amortize',
    tag: 'BPE-ACP',
    title: 'Amortizar crédito',
    subtitle: 'Ten en cuenta lo siguiente:',
    list: [
      'La amortización de créditos aplica sólo para créditos vigentes.',
      'No haber realizado pago de créditos o disposición de línea revolvente en el mismo día.',
      'Si cuentas con créditos garantizados por el Estado, sólo se podrá acceder a amortización con reducción de cuota.',
    ],
    textTerms: 'Estoy de acuerdo con la amortización del crédito y entiendo las condiciones asociadas.',
    info: CREDIT_REQUEST_INFO,
    url: environment.wtpLinkCreditAmortize,
    terms: { title: 'Términos y condiciones de amortización de Créditos', list: CREDIT_TERMS },
  },
] as const;
