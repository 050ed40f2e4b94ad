import type { Routes } from '@angular/router';
import { signedInGuard } from '@session/signed-in.guard';
import { publicRoutesConst } from '@shared/routes/public-routes.constants';

/** Pages for a new web password. The user is signed in, but may not do anything else yet. */
export const passwordRoutes: Routes = [
  {
    path: publicRoutesConst.changePassword.path,
    canActivate: [signedInGuard],
    loadComponent: () =>
      import('./change-password/change-password.page').then(({ ChangePasswordPage }) => ChangePasswordPage),
  },
  {
    path: publicRoutesConst.changePasswordOtp.path,
    canActivate: [signedInGuard],
    loadComponent: () =>
      import('./change-password-otp/change-password-otp.page').then(
        ({ ChangePasswordOtpPage }) => ChangePasswordOtpPage,
      ),
  },
  {
    path: publicRoutesConst.changePasswordBiometrics.path,
    canActivate: [signedInGuard],
    loadComponent: () =>
      import('./change-password-biometrics/change-password-biometrics.page').then(
        ({ ChangePasswordBiometricsPage }) => ChangePasswordBiometricsPage,
      ),
  },
  {
    path: publicRoutesConst.changePasswordBiometricsSuccess.path,
    canActivate: [signedInGuard],
    loadComponent: () =>
      import('./change-password-biometrics/change-password-biometrics-success.page').then(
        ({ ChangePasswordBiometricsSuccessPage }) => ChangePasswordBiometricsSuccessPage,
      ),
  },
  {
    path: publicRoutesConst.changePasswordConfirm.path,
    canActivate: [signedInGuard],
    loadComponent: () =>
      import('./change-password-confirm/change-password-confirm.page').then(
        ({ ChangePasswordConfirmPage }) => ChangePasswordConfirmPage,
      ),
  },
];
