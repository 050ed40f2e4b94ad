/** Movements of any account: title, description and cents. Negative amounts are outgoing. */
export const USUAL_MOVEMENTS: readonly (readonly [title: string, description: string, cents: number])[] = [
  ['Depósito en efectivo', 'Agencia Gamarra', 184_000],
  ['Compra con tarjeta', 'Ferretería Clavorrojo', -23_590],
  ['Transferencia recibida', 'Boutique Amancaes', 356_040],
  ['Pago de planilla', 'Personal de taller', -412_000],
  ['Cobro de factura', 'F001-1877', 298_750],
  ['Comisión de mantenimiento', 'Cuenta empresas', -2_500],
  ['Débito automático', 'Seguro del local', -18_990],
  ['Abono de punto de venta', 'Ventas del día', 96_315],
  ['Retiro en cajero', 'Jr. de la Unión', -50_000],
  ['Impuesto a las transacciones', 'ITF', -35],
];

/** Accounts that can't be used for an exchange, by their number with hyphens. */
export const SITUATIONS: Readonly<Record<string, string>> = {
  '200-3003300052': 'BLOQUEADA',
  '200-3008800045': 'INACTIVA',
  '200-3001910028': 'SOLO_CREDITOS',
  '200-3001910042': 'BLOQUEADA',
};

/** Number of monthly statements of these accounts. Others have twelve. */
export const STATEMENTS: Readonly<Record<string, number>> = {
  '200-3001234574': 3,
  '200-3001234581': 1,
  '200-3002200012': 0,
};

/** An account with all special cases for lists of movements. */
export const RARE_PAST = {
  identifier: '200-3001234567',
  /** Months without movements. 1 is the last month. */
  emptyMonth: 7,
  /**
   * `day` 0 is the last day of the month before. Only outgoing money: with incoming, the earlier balance could be
   * negative.
   */
  movements: [
    {
      monthsAgo: 1,
      day: 0,
      title: 'Cheque pagado',
      description: 'Cheque de la hilandería',
      cents: -48_000,
      operationNumber: '300412',
      processedAfter: 1,
    },
    {
      monthsAgo: 1,
      day: 12,
      title: 'Comisión exonerada',
      description: 'Cuenta empresas',
      cents: 0,
      operationNumber: '300977',
    },
    { monthsAgo: 1, day: 12, title: 'Ajuste de redondeo', description: '', cents: -10, operationNumber: '' },
  ],
} as const;
