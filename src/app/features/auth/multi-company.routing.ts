import type { Route, Routes } from '@angular/router';
import { pending } from '@pages/pending/pending.routes';
import { publicRoutesConst } from '@shared/utils/constants/routes/public-routes.constants';

const { multiCompany, multiCompanyBiometric, multiCompanyBiometricSuccess } = publicRoutesConst;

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
  pending(multiCompany.path),
  pending('multi-company-otp'),
  companySelfie(multiCompanyBiometric.path),
  companySelfieSuccess(multiCompanyBiometricSuccess.path),
];
