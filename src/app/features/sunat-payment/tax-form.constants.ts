/** The form that SUNAT uses for payments by their number. */
export const TAX_FORM = 'Boleta de pago NPS: Form - 1663';
