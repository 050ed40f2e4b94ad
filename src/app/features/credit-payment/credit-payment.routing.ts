import type { Routes } from '@angular/router';
import { pending } from '@features/pending/pending.routes';
import { creditPaymentRoutesConst } from '@shared/routes/credit-payment-routes.constants';
import { payServiceRoutesConst } from '@shared/routes/pay-service-routes.constants';

const {
  creditPaymentHome,
  creditPaymentAccount,
  creditPaymentQuotas,
  creditPaymentConfirmation,
  creditManagement,
  consultCreditHome,
  consultCreditQuotas,
} = creditPaymentRoutesConst;

export const creditPaymentRoutes: Routes = [
  { path: '', pathMatch: 'full', redirectTo: `/${payServiceRoutesConst.payServiceTypes.fullCreditPath}` },
  pending(creditPaymentHome.path),
  pending(creditPaymentAccount.path),
  pending(creditPaymentQuotas.path),
  pending(creditManagement.path),
  pending(creditPaymentConfirmation.path),
  {
    path: consultCreditHome.path,
    loadComponent: () =>
      import('./consult-home/consult-credit-home.page').then(({ ConsultCreditHomePage }) => ConsultCreditHomePage),
  },
  {
    path: consultCreditQuotas.path,
    loadComponent: () =>
      import('./consult-quotes/consult-credit-quotas.page').then(
        ({ ConsultCreditQuotasPage }) => ConsultCreditQuotasPage,
      ),
  },
];
