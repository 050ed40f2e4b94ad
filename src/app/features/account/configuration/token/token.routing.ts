import type { Routes } from '@angular/router';
import { accountRoutesConst } from '@shared/routes/account-routes.constants';

export const tokenSettingsRoutes: Routes = [
  { path: '', pathMatch: 'full', loadComponent: () => import('./token.page').then(({ TokenPage }) => TokenPage) },
  {
    path: accountRoutesConst.configuration.token.tokenDetails.path,
    loadComponent: () => import('./token-details.component').then(({ TokenDetailsComponent }) => TokenDetailsComponent),
  },
];
