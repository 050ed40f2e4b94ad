import type { RouteGroup } from './route-node.model';

/** Service payments. The first page shows services or, by `fullCreditPath`, credits. */
export const payServiceRoutesConst = {
  path: 'pay-service',
  payServiceTypes: {
    path: 'types/:id',
    fullPath: 'pay-service/types/SERVICE',
    fullCreditPath: 'pay-service/types/CREDITS',
  },
  payServiceAccount: { path: 'account', fullPath: 'pay-service/account' },
  payServiceCompany: { path: 'company', fullPath: 'pay-service/company' },
  payServiceData: { path: 'data', fullPath: 'pay-service/data' },
  payServiceQuotes: { path: 'quotes', fullPath: 'pay-service/quotes' },
  payServiceConfirmation: { path: 'confirmation', fullPath: 'pay-service/confirmation' },
  history: { path: 'history', fullPath: 'pay-service/history' },
} as const satisfies RouteGroup;
