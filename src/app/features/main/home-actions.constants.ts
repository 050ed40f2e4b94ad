import { exchangeRateRoutesConst } from '@shared/routes/exchange-rate-routes.constants';
import { movementRoutesConst } from '@shared/routes/movement-routes.constants';
import { payServiceRoutesConst } from '@shared/routes/pay-service-routes.constants';
import { transferRoutesConst } from '@shared/routes/transfer-routes.constants';

export const ACTION = {
  transfer: 'TRANSFER',
  payment: 'PAYMENT',
  movement: 'MOVEMENT',
  exchange: 'EXCHANGE',
} as const;

export interface OperationEntry {
  readonly code: (typeof ACTION)[keyof typeof ACTION];
  readonly label: string;
  readonly iconSrc: string;
  readonly path: string;
}

/** Shortcuts of the home page. */
export const HOME_ACTIONS = [
  {
    code: ACTION.transfer,
    label: 'Transferir',
    iconSrc: './assets/icon/transfer.svg',
    path: transferRoutesConst.home.fullPath,
    disabled: false,
  },
  {
    code: ACTION.payment,
    label: 'Pagar',
    iconSrc: './assets/icon/pay.svg',
    path: payServiceRoutesConst.payServiceTypes.fullPath,
    disabled: false,
  },
  {
    code: ACTION.movement,
    label: 'Movimientos',
    iconSrc: './assets/icon/transactions.svg',
    path: movementRoutesConst.sendMovement.fullPath,
    disabled: false,
  },
] as const satisfies readonly (OperationEntry & { readonly disabled: boolean })[];

/** Entries of the operations menu. */
export const OPERATIONS = [
  {
    code: ACTION.transfer,
    label: 'Transferencias',
    iconSrc: 'assets/icon/transfer.svg',
    path: transferRoutesConst.home.fullPath,
  },
  {
    code: ACTION.payment,
    label: 'Pagos',
    iconSrc: 'assets/icon/pay.svg',
    path: payServiceRoutesConst.payServiceTypes.fullPath,
  },
  {
    code: ACTION.exchange,
    label: 'Cambio de S/ a $',
    iconSrc: 'assets/icon/currency-change.svg',
    path: exchangeRateRoutesConst.fullPath,
  },
] as const satisfies readonly OperationEntry[];
