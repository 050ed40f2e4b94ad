/** Which date of a movement the filter uses: when it was entered, or when it was completed. */
export const MOVEMENT_FILTER_OPTIONS = [
  {
    textPrincipal: 'Fecha de operación',
    textSecondary: 'Día que fue ingresada la solicitud',
    value: true,
    object: null,
    disabled: false,
    color: null,
  },
  {
    textPrincipal: 'Fecha de proceso',
    textSecondary: 'Día que la solicitud fue atendida',
    value: false,
    object: null,
    disabled: false,
    color: null,
  },
] as const;

/** Name of the date that the filter uses. */
export const dateKind = (operationDate: boolean): string =>
  MOVEMENT_FILTER_OPTIONS.find(({ value }) => value === operationDate)?.textPrincipal ?? '';

/** Range of a statement. */
export const REPORT_TYPE_MOVEMENT = {
  specific_day: { value: 'DE', label: 'Día específico' },
  date_range: { value: 'RD', label: 'Rango de fecha' },
} as const;
