/** The two lists of requests that wait for a signature. */
export const AUTHORIZATION_TYPES = {
  // The names of the two picture files are swapped. The pictures themselves are right.
  transaction: {
    code: 'TRANSACTIONAL',
    title: 'Transacciones',
    label: 'Transacciones',
    imageOn: 'assets/images/administracion_on.png',
    imageOff: 'assets/images/administracion_off.png',
    path: '',
  },
  administration: {
    code: 'ADMINISTRATION',
    title: 'Administración',
    label: 'Administración',
    imageOn: 'assets/images/transacciones_on.png',
    imageOff: 'assets/images/transacciones_off.png',
    path: '',
  },
} as const;
export type AuthorizationType = (typeof AUTHORIZATION_TYPES)[keyof typeof AUTHORIZATION_TYPES];

/** What the user does with the chosen requests. */
export const SEND_AUTHORIZATION_TYPES = {
  lock: { code: 'lock', title: 'Bloquear' },
  authorize: { code: 'authorize', title: 'Autorizar' },
  cancel: { code: 'cancel', title: 'Cancelar' },
} as const;
export type AuthorizationAction = keyof typeof SEND_AUTHORIZATION_TYPES;

/** The bank's result for a request. */
export const AUTHORIZATION_STATES = {
  authorized: { code: 'Autorizado' },
  aurhorized_part: { code: 'Parcialmente autorizado' },
  bloqued: { code: 'Bloqueado' },
  cancel: { code: 'Cancelado' },
} as const;

/** Kinds of request that are transfers. */
export const AUTHORIZATION_REQUEST_TYPE = {
  TRANSFER_OWN: 'TRANSFER_OWN',
  TRANSFER_THIRD: 'TRANSFER_THIRD',
  TRANSFER_CCE: 'TRANSFER_CCE',
  TRANSFER_CCENEW: 'TRANSFER_CCE_NEW',
  TRANSFER_BCR: 'TRANSFER_BCR',
  TRANSFER_ABROAD: 'TRANSFER_ABROAD',
} as const;

/** Kinds of request to filter by. "ALL" means no filter. */
export const TYPES_REQUEST_AUTHORIZATION = [
  { label: 'Todas las solicitudes', value: 'ALL' },
  { label: 'Transferencias entre mis cuentas', value: 'TRANSFER_OWN' },
  { label: 'Transferencias a terceros', value: 'TRANSFER_THIRD' },
  { label: 'Transferencias CCE', value: 'TRANSFER_CCE_NEW' },
  { label: 'Transferencias BCR', value: 'TRANSFER_BCR' },
  { label: 'Transferencias al exterior', value: 'TRANSFER_ABROAD' },
  { label: 'Pagos de servicios', value: 'PAYMENT_SERVICE' },
  { label: 'Pagos de remuneraciones', value: 'PAYMENT_REMUNERATIONS' },
  { label: 'Pagos de CTS', value: 'PAYMENT_CTS' },
  { label: 'Pagos a proveedores', value: 'PAYMENT_PROVIDERS' },
  { label: 'Pagos varios', value: 'PAYMENT_VARIOUS' },
  { label: 'Factoring electrónico', value: 'ELECTRONIC_FACTORING' },
  { label: 'Descuento electrónico', value: 'ELECTRONIC_DISCOUNT' },
  { label: 'Descuento de letras', value: 'DISCOUNT_BILL_EXCHANGE' },
  { label: 'Cobranza de documentos', value: 'COLLECTION' },
  { label: 'Carta fianza', value: 'SURETY_BOND' },
  { label: 'Renovación de Carta fianza', value: 'SURETY_BOND_RENEW' },
  { label: 'Pago de letras y facturas', value: 'DOCUMENT_PAYMENT' },
  { label: 'Desembolso en línea', value: 'DISBURSEMENT' },
  { label: 'Desembolso especial', value: 'DISBURSEMENT_SPECIAL' },
  { label: 'Carta de crédito de importación', value: 'IMPORT_LETTER' },
  { label: 'Carta de crédito de importación modificación', value: 'IMPORT_LETTER_UPDATE' },
  { label: 'Factura negociable', value: 'NEGOTIABLE_INVOICE' },
  { label: 'Pago SUNAT NPS', value: 'EXTERNAL_PAYMENT_SUNAT' },
] as const;
