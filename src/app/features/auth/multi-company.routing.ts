/*
 * Routes for choosing a company and for the step that may follow, a mailed code or a selfie. The
 * selfie routes come from functions that take the path, so another table can offer the same pages
 * at a second address. CompanySignInService opens the code page or the selfie page after the
 * choice.
 */
import type { Route, Routes } from '@angular/router';
import { publicRoutesConst } from '@shared/routes/public-routes.constants';

const { multiCompany, multiCompanyOtp, multiCompanyBiometric, multiCompanyBiometricSuccess } = publicRoutesConst;

/** Pages for a company that requires a selfie. Each page has two addresses. */
export const companySelfie = (path: string): Route => ({
  path,
  loadComponent: () =>
    import('./two-factor/multi-company-biometrics.page').then(
      ({ MultiCompanyBiometricsPage }) => MultiCompanyBiometricsPage,
    ),
});
/**
 * Has to be registered along with companySelfie, under its own path, as the list below does.
 */
export const companySelfieSuccess = (path: string): Route => ({
  path,
  loadComponent: () =>
    import('./two-factor/multi-company-biometrics-success.page').then(
      ({ MultiCompanyBiometricsSuccessPage }) => MultiCompanyBiometricsSuccessPage,
    ),
});

/** Pages for signing in to one of several companies. */
export const multiCompanyRoutes: Routes = [
  {
    path: multiCompany.path,
    loadComponent: () => import('./multi-company/multi-company.page').then(({ MultiCompanyPage }) => MultiCompanyPage),
  },
  {
    path: multiCompanyOtp.path,
    // No guard is set here. The page itself goes back to the companies when no user is choosing.
    loadComponent: () =>
      import('./multi-company-otp/multi-company-otp.page').then(({ MultiCompanyOtpPage }) => MultiCompanyOtpPage),
  },
  companySelfie(multiCompanyBiometric.path),
  companySelfieSuccess(multiCompanyBiometricSuccess.path),
];
