import type { RouteGroup } from './route-node.model';

/** Confirmation of authorizations; the tab is in the main frame. */
export const authorizationRoutesConst = {
  path: 'authorization_confirmation',
  confirmation: { path: 'confirmation', fullPath: 'authorization_confirmation/confirmation' },
} as const satisfies RouteGroup;
