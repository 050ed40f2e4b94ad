import type { RouteGroup } from './route-node.model';

export const errorPageRoutesConst = {
  path: 'error',
  notNetwork: { path: 'no-network', fullPath: 'error/no-network' },
  serverError: { path: 'server', fullPath: 'error/server' },
} as const satisfies RouteGroup;
