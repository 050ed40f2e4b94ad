import type { Routes } from '@angular/router';
import { ERROR_PAGE } from '@shared/components/error-page-block/error-page.constants';
import { errorPageRoutesConst } from '@shared/utils/constants/routes/error-page-routes.constants';

const { notNetwork, serverError } = errorPageRoutesConst;
const loadComponent = () => import('./error.page').then(({ ErrorPage }) => ErrorPage);

export const errorRoutes: Routes = [
  { path: notNetwork.path, data: ERROR_PAGE.notNetwork, loadComponent },
  { path: serverError.path, data: ERROR_PAGE.serverError, loadComponent },
];
