import type { RouteGroup } from './route-node.model';

/** Tax payments. */
export const sunatPaymentRoutesConst = {
  path: 'sunat-payment',
  data: { path: 'data', fullPath: 'sunat-payment/data' },
  confirmation: { path: 'confirmation', fullPath: 'sunat-payment/confirmation' },
  history: { path: 'history', fullPath: 'sunat-payment/history' },
} as const satisfies RouteGroup;
