import type { RouteGroup } from './route-node.model';

/** Exchange between own accounts. */
export const exchangeRateRoutesConst = {
  path: 'exchange-rate',
  fullPath: 'exchange-rate',
  data: { path: 'data', fullPath: 'exchange-rate/data' },
  accounts: { path: 'accounts', fullPath: 'exchange-rate/accounts' },
  confirmation: { path: 'confirmation', fullPath: 'exchange-rate/confirmation' },
} as const satisfies RouteGroup;
