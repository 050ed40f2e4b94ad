const QUOTE_TEXT =
  'Es la cuota aproximada que estarás pagando por el monto solicitado en este giro. Esta cuota no incluye el costo de los seguros contratados que pueda tener la línea y se modificará dependiendo de la fecha del desembolso.';

/** Sheets of a draw on a credit line. `continue` also confirms the draw. */
export const LINE_TURN_MODALS = {
  quote: { value: 'QUOTE', header: 'Cuota mensual referencial', text: QUOTE_TEXT, actionText: 'Entendido' },
  pay: {
    value: 'PAY',
    header: 'Plazo de crédito',
    text: 'Considera que se mantiene el plazo coordinado en la contratación de tu Línea Revolvente activa.',
    actionText: 'Entendido',
  },
  tea: {
    value: 'TEA',
    header: 'Tasa de interés efectiva anual',
    text: 'Te mostramos la Tasa Efectivo Anual (TEA), la cual no incluye otros cobros adicionales (comisiones y/o gastos).',
    actionText: 'Entendido',
  },
  continue: { value: 'SAVE', header: 'Cuota mensual referencial', text: QUOTE_TEXT, actionText: 'Entendido' },
} as const;

/**
 * A draw is possible between these times, on any day. The message that users see at other times names shorter hours:
 * this is intended.
 */
export const LINE_TURN_HOURS = { start: '08:00:00', end: '20:00:00' } as const;
