import type { RouteGroup } from './route-node.model';

/**
 * Domestic transfers. The address of a step is "transfer/", the kind of transfer in lower case, and the step's
 * `fullPath`.
 */
export const transferRoutesConst = {
  path: 'transfer',
  home: { path: 'home/:id', fullPath: 'transfer/home/home/THIRD' },
  destination: { path: 'destination', fullPath: '/destination' },
  sendTypeTin: { path: 'send-type-tin', fullPath: '/send-type-tin' },
  amountTin: { path: 'amount-tin', fullPath: '/amount-tin' },
  amountCam: { path: 'amount-cam', fullPath: '/amount-cam' },
  confirmationTin: { path: 'confirmation-tin', fullPath: '/confirmation-tin' },
  confirmationCam: { path: 'confirmation-cam', fullPath: '/confirmation-cam' },
  history: { path: 'history', fullPath: '/history' },
} as const satisfies RouteGroup;
