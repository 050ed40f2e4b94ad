/*
 * Addresses of the transfer-abroad steps. In each entry `path` is the segment below the group, and
 * `fullPath` repeats it after `transfer-abroad/`, as in `amount` and `transfer-abroad/amount`.
 */
import type { RouteGroup } from './route-node.model';

/**
 * The two texts are written separately, so a renamed segment must be changed in both.
 */
export const transferAbroadRoutesConst = {
  path: 'transfer-abroad',
  transferAbroadAmount: { path: 'amount', fullPath: 'transfer-abroad/amount' },
  transferAbroadConfirmation: { path: 'confirmation', fullPath: 'transfer-abroad/confirmation' },
  transferAbroadFormHome: { path: 'form-home', fullPath: 'transfer-abroad/form-home' },
  transferAbroadFormCompany: { path: 'form-company', fullPath: 'transfer-abroad/form-company' },
  transferAbroadFormBeneficiary: { path: 'form-beneficiary', fullPath: 'transfer-abroad/form-beneficiary' },
  transferAbroadFormRecipient: { path: 'form-recipient', fullPath: 'transfer-abroad/form-recipient' },
  history: { path: 'history', fullPath: 'transfer-abroad/history' },
} as const satisfies RouteGroup;
