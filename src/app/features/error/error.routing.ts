import type { Routes } from '@angular/router';
import { errorPageRoutesConst } from '@shared/routes/error-page-routes.constants';
import { ERROR_PAGE } from './error-page.constants';

const { notNetwork, serverError } = errorPageRoutesConst;
const loadComponent = () => import('./error.page').then(({ ErrorPage }) => ErrorPage);

export const errorRoutes: Routes = [
  { path: notNetwork.path, data: ERROR_PAGE.notNetwork, loadComponent },
  { path: serverError.path, data: ERROR_PAGE.serverError, loadComponent },
];
