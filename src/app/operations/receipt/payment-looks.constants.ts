import { OPERATION_STATUS } from '../history/operation-status.constants';
import type { ReceiptLooks } from './receipt.component';

const { processed, SentToTheBank, inProcess, pending, rejected } = OPERATION_STATUS;
const SENT = 'Solicitud de pago enviada';

/** The top of a receipt for payments of services and taxes. */
export const PAYMENT_LOOKS: ReceiptLooks = {
  [processed]: { icon: 'success', title: SENT },
  [SentToTheBank]: { icon: 'success', title: SENT },
  [inProcess]: { icon: 'process', title: 'Solicitud de pago en proceso' },
  [pending]: { icon: 'process', title: 'Solicitud de pago por aprobar' },
  [rejected]: { icon: 'warning', title: 'Solicitud de pago rechazada' },
  untracked: { icon: 'process', title: SENT },
};
