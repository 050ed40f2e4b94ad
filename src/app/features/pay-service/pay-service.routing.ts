import type { Routes } from '@angular/router';
import { withReceipt } from '@operations/receipt/with-receipt';
import { payServiceRoutesConst } from '@shared/routes/pay-service-routes.constants';

const {
  history,
  payServiceAccount,
  payServiceCompany,
  payServiceConfirmation,
  payServiceData,
  payServiceQuotes,
  payServiceTypes,
} = payServiceRoutesConst;

export const payServiceRoutes: Routes = [
  { path: '', pathMatch: 'full', redirectTo: 'types/SERVICE' },
  {
    path: payServiceTypes.path,
    loadComponent: () =>
      import('./types/pay-service-types.page').then(({ PayServiceTypesPage }) => PayServiceTypesPage),
  },
  {
    path: payServiceCompany.path,
    loadComponent: () =>
      import('./company/pay-service-company.page').then(({ PayServiceCompanyPage }) => PayServiceCompanyPage),
  },
  {
    path: payServiceData.path,
    loadComponent: () => import('./data/pay-service-data.page').then(({ PayServiceDataPage }) => PayServiceDataPage),
  },
  {
    path: payServiceQuotes.path,
    loadComponent: () =>
      import('./quotes/pay-service-quotes.page').then(({ PayServiceQuotesPage }) => PayServiceQuotesPage),
  },
  {
    path: payServiceConfirmation.path,
    loadComponent: withReceipt(
      () =>
        import('./confirmation/pay-service-confirmation.page').then(
          ({ PayServiceConfirmationPage }) => PayServiceConfirmationPage,
        ),
      () => import('./receipt/pay-service-constancy.page'),
    ),
  },
  {
    path: payServiceAccount.path,
    loadComponent: () =>
      import('./account/pay-service-account.page').then(({ PayServiceAccountPage }) => PayServiceAccountPage),
  },
  {
    path: history.path,
    loadComponent: () =>
      import('./history/pay-service-history.page').then(({ PayServiceHistoryPage }) => PayServiceHistoryPage),
  },
];
