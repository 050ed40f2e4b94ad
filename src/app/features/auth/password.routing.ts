import type { Routes } from '@angular/router';
import { pending } from '@features/pending/pending.routes';
import { signedInGuard } from '@session/signed-in.guard';
import { publicRoutesConst } from '@shared/routes/public-routes.constants';

const { changePassword, changePasswordBiometrics, changePasswordBiometricsSuccess, changePasswordConfirm } =
  publicRoutesConst;

/** Pages for a new web password. The user is signed in, but may not do anything else yet. */
export const passwordRoutes: Routes = [
  {
    path: changePassword.path,
    canActivate: [signedInGuard],
    loadComponent: () =>
      import('./change-password/change-password.page').then(({ ChangePasswordPage }) => ChangePasswordPage),
  },
  pending(changePasswordBiometrics.path),
  pending(changePasswordBiometricsSuccess.path),
  pending(changePasswordConfirm.path),
  pending('change-password-otp'),
];
