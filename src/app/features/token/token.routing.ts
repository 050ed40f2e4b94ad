import type { Routes } from '@angular/router';
import { tokenRoutesConst } from '@shared/routes/token-routes.constants';

const { affiliation, confirmation, congratulations } = tokenRoutesConst;

export const tokenRoutes: Routes = [
  {
    path: affiliation.path,
    loadComponent: () =>
      import('./affiliation/token-affiliation.page').then(({ TokenAffiliationPage }) => TokenAffiliationPage),
  },
  {
    path: confirmation.path,
    loadComponent: () =>
      import('./confirmation/token-confirmation.page').then(({ TokenConfirmationPage }) => TokenConfirmationPage),
  },
  {
    path: congratulations.path,
    loadComponent: () =>
      import('./congratulations/token-congratulations.page').then(
        ({ TokenCongratulationsPage }) => TokenCongratulationsPage,
      ),
  },
];
