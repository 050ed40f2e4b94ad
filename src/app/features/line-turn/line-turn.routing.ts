import type { Routes } from '@angular/router';
import { withReceipt } from '@operations/receipt/with-receipt';
import { lineTurnRoutesConst } from '@shared/routes/line-turn-routes.constants';

const { lineTurnHome, lineTurnConfirmation, lineTurnBiometrics } = lineTurnRoutesConst;

export const lineTurnRoutes: Routes = [
  { path: '', pathMatch: 'full', redirectTo: lineTurnHome.path },
  {
    path: lineTurnHome.path,
    loadComponent: () => import('./home/line-turn-home.page').then(({ LineTurnHomePage }) => LineTurnHomePage),
  },
  {
    path: lineTurnConfirmation.path,
    loadComponent: () =>
      import('./confirmation/line-turn-confirmation.page').then(
        ({ LineTurnConfirmationPage }) => LineTurnConfirmationPage,
      ),
  },
  {
    path: lineTurnBiometrics.path,
    loadComponent: withReceipt(
      () =>
        import('./biometrics/line-turn-biometrics.page').then(({ LineTurnBiometricsPage }) => LineTurnBiometricsPage),
      () => import('./receipt/line-turn-constancy.page'),
    ),
  },
];
