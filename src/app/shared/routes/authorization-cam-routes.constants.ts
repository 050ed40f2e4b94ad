import type { RouteGroup } from './route-node.model';

/** Confirmation of authorizations that need no reserved exchange rate. */
export const authorizationCamRoutesConst = {
  path: 'authorization_confirmation-cam',
  confirmation: { path: 'confirmation-cam', fullPath: 'authorization_confirmation-cam/confirmation-cam' },
} as const satisfies RouteGroup;
