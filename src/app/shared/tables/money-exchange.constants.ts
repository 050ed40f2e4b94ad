/** From the bank's point of view: it sells dollars on a `sale`, so the company pays soles. */
export const EXCHANGE_RATE_OPERATIONS = {
  sale: { code: 'sale', label: 'venta' },
  purchase: { code: 'purchase', label: 'compra' },
} as const;

/** The same two in the requests for quotes and reservations. */
export const MONEY_EXCHANGE_OPERATIONS = {
  sale: { code: 'SALE', label: 'VENTA' },
  purchase: { code: 'BUY', label: 'COMPRA' },
} as const;

/** Whether the bank moved a quoted amount to its lower or upper limit. */
export const MONEYEXCHANGEADJUSTMENT = { LIMIT_MIN: 'LIMIT_MIN', LIMIT_MAX: 'LIMIT_MAX', NONE: 'NONE' } as const;

export const MONEY_EXCHANGE_CONST = {
  maxAmountValidator: { USD: 1000000 },
  /** The same limit, as texts show it. */
  maximumAmountByOperation: '1,000,000.00',
  buttonFirstLabel: 'Regresar al cotizador',
  buttonFirstLabelTransfer: 'Regresar a transferencias',
  buttonFirstLabelAuthorization: 'Regresar a autorizaciones',
  buttonSecondLabel: 'No, volver al cotizador',
  buttonSecondLabelTransfer: 'No, volver a transferencias',
  buttonSecondLabelAuthorization: 'No, volver a autorizaciones',
  operationTypeTransferOwn: 'transferOwn',
  operationTypeMoneyExchange: 'moneyExchange',
} as const;

/** Minutes that the bank keeps a reserved exchange rate. */
export const EXCHANGE_RATE_VALIDITY_MINUTES = 5;
/** Seconds that the user has to answer the offer of a new rate. */
export const TIME_WITHOUT_RENEWING_RESERVE = 30;
