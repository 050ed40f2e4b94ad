/*
 * Links the two error addresses to their pages, each behind a dynamic import, so that building
 * this table loads the code of neither.
 */
import type { Routes } from '@angular/router';
import { errorPageRoutesConst } from '@shared/routes/error-page-routes.constants';

const { notNetwork, serverError } = errorPageRoutesConst;

export const errorRoutes: Routes = [
  {
    path: notNetwork.path,
    loadComponent: () => import('./no-network.page').then(({ NoNetworkPage }) => NoNetworkPage),
  },
  {
    path: serverError.path,
    loadComponent: () => import('./server-error.page').then(({ ServerErrorPage }) => ServerErrorPage),
  },
];
