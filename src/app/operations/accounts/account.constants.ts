/** Kinds of account that can receive a transfer within the bank. */
export const ACCOUNT_TYPES = [
  { value: 1, label: 'Cuenta Corriente Soles', currencyCode: 'PEN', productCode: 'CURRENT' },
  { value: 2, label: 'Cuenta Corriente Dólares', currencyCode: 'USD', productCode: 'CURRENT' },
  { value: 3, label: 'Cuenta de Ahorros Soles', currencyCode: 'PEN', productCode: 'SAVINGS' },
  { value: 4, label: 'Cuenta de Ahorros Dólares', currencyCode: 'USD', productCode: 'SAVINGS' },
] as const;

/** States of an account. A product's detail contains the `label`. */
export const ACCOUNT_STATUS = [
  { id: '00', label: 'NORMAL', description: 'normal, the default' },
  {
    id: '01',
    label: 'BLOQUEADA',
    description: 'frozen: no current-account activity, savings and loan activity allowed',
  },
  { id: '02', label: 'NO_ACTIVITY_CHEQUE', description: 'no cheque activity' },
  { id: '03', label: 'CERRANDOSE', description: 'closing: only debits allowed, purged at zero balance' },
  { id: '04', label: 'CERRADA', description: 'closed with zero balance' },
  { id: '05', label: 'PURGADA', description: 'purged' },
  { id: '06', label: 'DORMANT', description: 'dormant' },
  { id: '07', label: 'INACTIVA', description: 'inactive' },
  { id: '08', label: 'TERMINADA', description: 'terminated' },
  { id: '09', label: 'SOLO_CREDITOS', description: 'only credits allowed' },
  { id: '10', label: 'ABANDONADA', description: 'abandoned' },
  { id: '11', label: 'SOLO_DEBITOS', description: 'only debits allowed' },
] as const;

/** States in which an account can't be used for an exchange. */
export const MONEY_EXCHANGE_INVALID_ACCOUNT_STATUS: readonly string[] = [
  'BLOQUEADA',
  'CERRADA',
  'DORMANT',
  'INACTIVA',
  'SOLO_CREDITOS',
] satisfies (typeof ACCOUNT_STATUS)[number]['label'][];
