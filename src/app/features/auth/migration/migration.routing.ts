/*
 * Routes for the four migration pages: form, confirmation, success and disabled. They share a
 * parent with an empty path, which adds nothing to their addresses but lets one canActivateChild
 * run signedInGuard for each of them. A page added outside children would not get that guard.
 */
import type { Routes } from '@angular/router';
import { signedInGuard } from '@session/signed-in.guard';
import { authRoutesConst } from '@shared/routes/auth-routes.constants';

const { MigrationForm, MigrationConfirmation, MigrationSuccess, migrationDisabled } = authRoutesConst;

/** Pages for users who have signed in with a card, and are to use their document from now on. */
export const migrationRoutes: Routes = [
  {
    path: '',
    canActivateChild: [signedInGuard],
    children: [
      {
        path: MigrationForm.path,
        // The import runs when the route is first opened, so the page's code stays out of the code
        // that loads this table.
        loadComponent: () => import('./form/migration-form.page').then(({ MigrationFormPage }) => MigrationFormPage),
      },
      {
        path: MigrationConfirmation.path,
        loadComponent: () =>
          import('./confirmation/migration-confirmation.page').then(
            ({ MigrationConfirmationPage }) => MigrationConfirmationPage,
          ),
      },
      {
        path: MigrationSuccess.path,
        loadComponent: () =>
          import('./success/migration-success.page').then(({ MigrationSuccessPage }) => MigrationSuccessPage),
      },
      {
        path: migrationDisabled.path,
        loadComponent: () =>
          import('./disabled/migration-disabled.page').then(({ MigrationDisabledPage }) => MigrationDisabledPage),
      },
    ],
  },
];
