/*
 * Gathers the pages around the sign-in into one list, mixing single entries with lists spread in
 * from the recovery and migration routes. Angular's router takes the first entry that matches, so
 * the order matters when two paths can match the same address.
 */
import type { Routes } from '@angular/router';
import { authRoutesConst } from '@shared/routes/auth-routes.constants';
import { migrationRoutes } from './migration/migration.routing';
import { companySelfie, companySelfieSuccess } from './multi-company.routing';
import { recoverPasswordRoutes } from './recover-password/recover-password.routing';

/** Pages around the sign-in. Only the change from the card to a document needs a session. */
export const authRoutes: Routes = [
  ...recoverPasswordRoutes,
  {
    path: authRoutesConst.tokenGeneration.path,
    // Fetches the page's code when the route is first opened, which keeps it out of this module.
    loadComponent: () =>
      import('@features/token/token-generation/token-generation.page').then(
        ({ TokenGenerationPage }) => TokenGenerationPage,
      ),
  },
  {
    path: authRoutesConst.twoFactorWelcome.path,
    loadComponent: () =>
      import('./two-factor/two-factor-welcome.page').then(({ TwoFactorWelcomePage }) => TwoFactorWelcomePage),
  },
  {
    path: authRoutesConst.twoFactorSuccess.path,
    loadComponent: () =>
      import('./two-factor/two-factor-success.page').then(({ TwoFactorSuccessPage }) => TwoFactorSuccessPage),
  },
  ...migrationRoutes,
  companySelfie('multi-company-biometrics'),
  companySelfieSuccess('multi-company-biometrics-success'),
];
