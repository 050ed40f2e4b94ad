/*
 * Maps the edit and confirm steps of the account personalization to their pages. Each page is
 * imported when its route is first opened, and the paths come from the shared route constants.
 */
import type { Routes } from '@angular/router';
import { accountPersonalizationRoutesConst } from '@shared/routes/account-personalization-routes.constants';

const { editAccount, confirmAccount } = accountPersonalizationRoutesConst;

export const accountPersonalizationRoutes: Routes = [
  {
    path: editAccount.path,
    loadComponent: () => import('./edit-account/edit-account.page').then(({ EditAccountPage }) => EditAccountPage),
  },
  {
    path: confirmAccount.path,
    loadComponent: () =>
      import('./confirm-account/confirm-account.page').then(({ ConfirmAccountPage }) => ConfirmAccountPage),
  },
];
