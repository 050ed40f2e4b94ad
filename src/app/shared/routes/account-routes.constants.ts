import type { RouteGroup } from './route-node.model';

/** Account settings; the account tab is in the main frame. */
export const accountRoutesConst = {
  path: 'account',
  profile: { path: 'profile', fullPath: 'account/profile' },
  contact: { path: 'contact', fullPath: 'account/contact' },
  configuration: {
    path: 'configuration',
    fullPath: 'account/configuration',
    alerts: { path: 'alerts', fullPath: 'account/configuration/alerts' },
    token: {
      path: 'token',
      fullPath: 'account/configuration/token',
      tokenDetails: { path: 'token-details', fullPath: 'account/configuration/token/token-details' },
    },
  },
} as const satisfies RouteGroup;
