/** States of an operation, as the bank names them. */
export const OPERATION_STATUS = {
  rejected: 'Rechazada',
  pending: 'Pendiente',
  inProcess: 'En proceso',
  processed: 'Procesada',
  SentToTheBank: 'Enviada al banco',
} as const;

/** State of a signature that has been given. */
export const SIGNED = 'SIGNED';

/** States of the steps in an operation's tracker. */
export const STATE_TRACKER = {
  processed: { label: OPERATION_STATUS.processed },
  pending: { label: OPERATION_STATUS.pending },
  sendBank: { label: OPERATION_STATUS.SentToTheBank },
} as const;

/** The state shown (`value`) and its code (`label`) when the receipt of a transfer abroad is asked for as a picture. */
export const OPERATION_IMG_STATUS = [
  { id: '01', label: 'PROCESSED', value: 'Procesada' },
  { id: '02', label: 'TO_PROCESS', value: 'Enviada al banco' },
  { id: '07', label: 'TO_PROCESS', value: 'En proceso' },
  { id: '03', label: 'REJECTED', value: 'Rechazada' },
  { id: '04', label: 'PENDING_OF_SIGNATURES', value: 'Pendiente' },
  { id: '05', label: 'LOCKED', value: 'Bloqueada' },
  { id: '06', label: 'EXPIRED', value: 'Expirada' },
] as const;
