import type { Routes } from '@angular/router';
import { pending } from '@features/pending/pending.routes';
import { authRoutesConst } from '@shared/routes/auth-routes.constants';
import { companySelfie, companySelfieSuccess } from './multi-company.routing';

/** Pages around the sign-in. None of them needs a session. */
export const authRoutes: Routes = [
  pending(authRoutesConst.recoverPasswordDocument.path),
  pending(authRoutesConst.recoverPasswordEmail.path),
  pending(authRoutesConst.recoverPasswordUpdate.path),
  pending(authRoutesConst.recoverPasswordToken.path),
  pending(authRoutesConst.recoverPasswordSuccess.path),
  {
    path: authRoutesConst.tokenGeneration.path,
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
  pending(authRoutesConst.MigrationConfirmation.path),
  pending(authRoutesConst.MigrationForm.path),
  pending(authRoutesConst.MigrationSuccess.path),
  pending(authRoutesConst.migrationDisabled.path),
  companySelfie('multi-company-biometrics'),
  companySelfieSuccess('multi-company-biometrics-success'),
];
