import type { Routes } from '@angular/router';
import { withReceipt } from '@operations/receipt/with-receipt';
import { sunatPaymentRoutesConst } from '@shared/routes/sunat-payment-routes.constants';

const { data, confirmation, history } = sunatPaymentRoutesConst;

export const sunatPaymentRoutes: Routes = [
  { path: '', pathMatch: 'full', redirectTo: data.path },
  {
    path: data.path,
    loadComponent: () =>
      import('./data/sunat-payment-data.page').then(({ SunatPaymentDataPage }) => SunatPaymentDataPage),
  },
  {
    path: confirmation.path,
    loadComponent: withReceipt(
      () =>
        import('./confirmation/sunat-payment-confirmation.page').then(
          ({ SunatPaymentConfirmationPage }) => SunatPaymentConfirmationPage,
        ),
      () => import('./receipt/sunat-payment-constancy.page'),
    ),
  },
  {
    path: history.path,
    loadComponent: () => import('./history/sunat-history.page').then(({ SunatHistoryPage }) => SunatHistoryPage),
  },
];
