/** Kinds of transfer. `code` is for addresses and the phone's storage, `transferHistory` for requests. */
export const TRANSFER_TYPES = {
  third: {
    code: 'THIRD',
    title: 'A terceros',
    imageOn: 'assets/images/transfer-to-third.svg',
    imageOff: 'assets/images/transfer-to-third-off.svg',
    url: '#',
    transferHistory: 'TRANSFER_THIRD',
  },
  own: {
    code: 'OWN',
    title: 'Entre cuentas',
    imageOn: 'assets/images/transfer-own-account.svg',
    imageOff: 'assets/images/transfer-own-account-off.svg',
    url: '#',
    transferHistory: 'TRANSFER_OWN',
  },
  abroad: {
    code: 'ABROAD',
    title: 'Al exterior',
    imageOn: 'assets/images/transfer-abroad.svg',
    imageOff: 'assets/images/transfer-abroad-off.svg',
    url: '#',
    transferHistory: 'TRANSFER_ABROAD',
  },
} as const;
export type TransferType = (typeof TRANSFER_TYPES)[keyof typeof TRANSFER_TYPES];

/** Title of the list of frequent transfers, and the end of "No tienes transferencias …". */
export const TITLE_TYPE_TRANSFER = {
  title: {
    third: 'Trans. a terceros',
    own: 'Trans. entre cuentas',
    abroad: 'Trans. al exterior',
  },
  msgNoTransfer: {
    third: 'a terceros frecuentes',
    own: 'entre cuentas frecuentes',
    abroad: 'al exterior frecuentes',
  },
} as const;

/** Where the account of a third party is. */
export const TRANSFER_TYPE_THIRD = {
  qno: { code: 'QNO', label: 'Quenora' },
  other: { code: 'OTHER', label: 'Otro banco' },
} as const;

/** Kind of transfer and place of the other account in one code, for confirmations, receipts and histories. */
export const TRANSACTION_TYPES = {
  own: { code: 'OWN', label: 'Entre cuentas Quenora' },
  otherQno: { code: 'QNO', label: 'A terceros Quenora' },
  otherBanks: { code: 'OTHER', label: 'A terceros otro banco' },
  outside: { code: 'OUTSIDE', label: 'Al exterior' },
} as const;

/** Ways to another bank: the clearing house (CCE later, CCEI at once) or the central bank (BCR). */
export const INTERMEDIARY = {
  CCE: { code: 'CCE', label: 'Cámara de Compensación Electrónica (CCE)' },
  CCEI: { code: 'CCEI', label: 'Cámara de Compensación Electrónica (CCE)' },
  BCR: { code: 'BCR', label: 'Banco Central de Reserva (BCR)' },
} as const;
export type SendType = keyof typeof INTERMEDIARY;
