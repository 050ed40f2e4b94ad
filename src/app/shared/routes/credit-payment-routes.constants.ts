import type { RouteGroup } from './route-node.model';

/** Payment and consultation of credits. "credit-payment/management/" needs the kind of request at its end. */
export const creditPaymentRoutesConst = {
  path: 'credit-payment',
  creditPaymentHome: { path: 'home', fullPath: 'credit-payment/home' },
  creditPaymentAccount: { path: 'account', fullPath: 'credit-payment/account' },
  creditPaymentConfirmation: { path: 'confirmation', fullPath: 'credit-payment/confirmation' },
  creditPaymentQuotas: { path: 'quotes', fullPath: 'credit-payment/quotes' },
  creditManagement: { path: 'management/:id' },
  consultCreditHome: { path: 'consult-home', fullPath: 'credit-payment/consult-home' },
  consultCreditQuotas: { path: 'consult-quotes', fullPath: 'credit-payment/consult-quotes' },
} as const satisfies RouteGroup;
