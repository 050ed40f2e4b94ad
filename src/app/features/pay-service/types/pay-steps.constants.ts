import type { PayStep } from './pay-steps.component';

/** Steps of a credit payment. */
export const CREDIT_STEPS: readonly PayStep[] = [
  { icon: 'step-credit', title: 'Elige el crédito que\ndeseas pagar' },
  { icon: 'step-quota', title: 'Selecciona la(s)\ncuota(s) a pagar*' },
  { icon: 'step-account', title: 'Selecciona la cuenta de\ncargo y confirma tu pago' },
];

/** Steps of a tax payment. */
export const SUNAT_STEPS: readonly PayStep[] = [
  {
    icon: 'step-number',
    title: 'Genera tu número de pago NPS en la web de la SUNAT',
    detail: 'La fecha de vencimiento de un NPS es diferente a la fecha máxima de 3 días para autorizar una operación.',
  },
  {
    icon: 'step-confirm',
    title: 'Ingresa tu número de NPS y confirma tu operación',
    detail: 'El monto indicado al generar el número NPS debe ser pagado en su totalidad.',
  },
  {
    icon: 'step-share',
    title: 'Comparte o descarga tu boleta virtual de pago NPS 1663',
    detail: 'Descarga tu boleta al momento de finalizar tu operación.',
  },
];
