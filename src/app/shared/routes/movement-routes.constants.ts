import type { RouteGroup } from './route-node.model';

export const movementRoutesConst = {
  path: 'movement',
  sendMovement: { path: 'send-movement', fullPath: 'movement/send-movement' },
} as const satisfies RouteGroup;
