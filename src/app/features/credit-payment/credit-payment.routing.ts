import type { Routes } from '@angular/router';
import { withReceipt } from '@operations/receipt/with-receipt';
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
  {
    path: creditPaymentHome.path,
    loadComponent: () =>
      import('./home/credit-payment-home.page').then(({ CreditPaymentHomePage }) => CreditPaymentHomePage),
  },
  {
    path: creditPaymentAccount.path,
    loadComponent: () =>
      import('./account/credit-payment-account.page').then(({ CreditPaymentAccountPage }) => CreditPaymentAccountPage),
  },
  {
    path: creditPaymentQuotas.path,
    loadComponent: () =>
      import('./quotes/credit-payment-quotas.page').then(({ CreditPaymentQuotasPage }) => CreditPaymentQuotasPage),
  },
  {
    path: creditManagement.path,
    loadComponent: () =>
      import('./management/credit-management.page').then(({ CreditManagementPage }) => CreditManagementPage),
  },
  {
    path: creditPaymentConfirmation.path,
    loadComponent: withReceipt(
      () =>
        import('./confirmation/credit-payment-confirmation.page').then(
          ({ CreditPaymentConfirmationPage }) => CreditPaymentConfirmationPage,
        ),
      () => import('./receipt/credit-payment-constancy.page'),
    ),
  },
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
