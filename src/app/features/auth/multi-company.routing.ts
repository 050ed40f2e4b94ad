import type { Route, Routes } from '@angular/router';
import { publicRoutesConst } from '@shared/routes/public-routes.constants';

const { multiCompany, multiCompanyOtp, multiCompanyBiometric, multiCompanyBiometricSuccess } = publicRoutesConst;

/** What follows the choice of a company that wants a selfie. Two addresses lead to each of these pages. */
export const companySelfie = (path: string): Route => ({
  path,
  loadComponent: () =>
    import('./two-factor/multi-company-biometrics.page').then(
      ({ MultiCompanyBiometricsPage }) => MultiCompanyBiometricsPage,
    ),
});
export const companySelfieSuccess = (path: string): Route => ({
  path,
  data: { isCompany: true },
  loadComponent: () =>
    import('./two-factor/two-factor-success.page').then(({ TwoFactorSuccessPage }) => TwoFactorSuccessPage),
});

/** The way of a person with several companies into one of them. */
export const multiCompanyRoutes: Routes = [
  {
    path: multiCompany.path,
    loadComponent: () => import('./multi-company/multi-company.page').then(({ MultiCompanyPage }) => MultiCompanyPage),
  },
  {
    path: multiCompanyOtp.path,
    loadComponent: () =>
      import('./multi-company-otp/multi-company-otp.page').then(({ MultiCompanyOtpPage }) => MultiCompanyOtpPage),
  },
  companySelfie(multiCompanyBiometric.path),
  companySelfieSuccess(multiCompanyBiometricSuccess.path),
];
