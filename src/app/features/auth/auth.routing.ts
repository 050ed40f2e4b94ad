import type { Routes } from '@angular/router';
import { pending } from '@pages/pending/pending.routes';
import { authRoutesConst } from '@shared/utils/constants/routes/auth-routes.constants';

/** What belongs to signing in below the sign-in itself. None of it needs a session. */
export const authRoutes: Routes = [
  pending(authRoutesConst.recoverPasswordDocument.path),
  pending(authRoutesConst.recoverPasswordEmail.path),
  pending(authRoutesConst.recoverPasswordUpdate.path),
  pending(authRoutesConst.recoverPasswordToken.path),
  pending(authRoutesConst.recoverPasswordSuccess.path),
  {
    path: authRoutesConst.tokenGeneration.path,
    loadComponent: () =>
      import('./token-generation/token-generation.page').then(({ TokenGenerationPage }) => TokenGenerationPage),
  },
  pending(authRoutesConst.twoFactorWelcome.path),
  pending(authRoutesConst.twoFactorSuccess.path),
  pending(authRoutesConst.MigrationConfirmation.path),
  pending(authRoutesConst.MigrationForm.path),
  pending(authRoutesConst.MigrationSuccess.path),
  pending(authRoutesConst.migrationDisabled.path),
  pending('multi-company-biometrics'),
  pending('multi-company-biometrics-success'),
];
