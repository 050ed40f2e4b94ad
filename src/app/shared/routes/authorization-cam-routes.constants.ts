import type { RouteGroup } from './route-node.model';

/** The same for requests without a reserved rate. */
export const authorizationCamRoutesConst = {
  path: 'authorization_confirmation-cam',
  confirmation: { path: 'confirmation-cam', fullPath: 'authorization_confirmation-cam/confirmation-cam' },
} as const satisfies RouteGroup;
