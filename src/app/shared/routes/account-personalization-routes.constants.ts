import type { RouteGroup } from './route-node.model';

/** Naming an account. */
export const accountPersonalizationRoutesConst = {
  path: 'account-personalization',
  editAccount: { path: 'edit-account', fullPath: 'account-personalization/edit-account' },
  confirmAccount: { path: 'confirm-account', fullPath: 'account-personalization/confirm-account' },
} as const satisfies RouteGroup;
