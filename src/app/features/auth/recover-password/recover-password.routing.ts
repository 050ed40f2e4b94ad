import type { Routes } from '@angular/router';
import { authRoutesConst } from '@shared/routes/auth-routes.constants';

/** Pages for a forgotten web password. They need no session. */
export const recoverPasswordRoutes: Routes = [
  {
    path: authRoutesConst.recoverPasswordDocument.path,
    loadComponent: () =>
      import('./document/recover-password-document.page').then(
        ({ RecoverPasswordDocumentPage }) => RecoverPasswordDocumentPage,
      ),
  },
  {
    path: authRoutesConst.recoverPasswordEmail.path,
    loadComponent: () =>
      import('./email/recover-password-email.page').then(({ RecoverPasswordEmailPage }) => RecoverPasswordEmailPage),
  },
  {
    path: authRoutesConst.recoverPasswordUpdate.path,
    loadComponent: () =>
      import('./update/recover-password-update.page').then(
        ({ RecoverPasswordUpdatePage }) => RecoverPasswordUpdatePage,
      ),
  },
  {
    path: authRoutesConst.recoverPasswordToken.path,
    loadComponent: () =>
      import('./token/recover-password-token.page').then(({ RecoverPasswordTokenPage }) => RecoverPasswordTokenPage),
  },
  {
    path: authRoutesConst.recoverPasswordSuccess.path,
    loadComponent: () =>
      import('./success/recover-password-success.page').then(
        ({ RecoverPasswordSuccessPage }) => RecoverPasswordSuccessPage,
      ),
  },
];
