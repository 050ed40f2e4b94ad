import type { Routes } from '@angular/router';
import { withReceipt } from '@operations/receipt/with-receipt';
import { authorizationCamRoutesConst } from '@shared/routes/authorization-cam-routes.constants';
import { authorizationRoutesConst } from '@shared/routes/authorization-routes.constants';

/** The confirmation at both of its addresses. See `authorizationVariant`. */
export const authorizationRoutes: Routes = [authorizationRoutesConst, authorizationCamRoutesConst].map(
  ({ confirmation }) => ({
    path: confirmation.path,
    loadComponent: withReceipt(
      () =>
        import('./confirmation/authorization-confirmation.page').then(
          ({ AuthorizationConfirmationPage }) => AuthorizationConfirmationPage,
        ),
      () => import('./result/authorization-constancy.page'),
    ),
  }),
);
