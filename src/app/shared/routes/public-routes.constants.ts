import type { RouteNode } from './route-node.model';

/** Screens that need no sign-in. `path` is also the navigation target. */
export const publicRoutesConst = {
  clean: '',
  welcome: { path: 'welcome' },
  login: { path: 'login' },
  changePassword: { path: 'change-password' },
  changePasswordBiometrics: { path: 'change-password-biometrics' },
  changePasswordBiometricsSuccess: { path: 'change-password-biometrics-success' },
  changePasswordConfirm: { path: 'change-password-confirm' },
  changePasswordOtp: { path: 'change-password-otp/:otp' },
  multiCompany: { path: 'multi-company' },
  multiCompanyOtp: { path: 'multi-company-otp/:otp' },
  multiCompanyBiometric: { path: 'multi-company-biometric' },
  multiCompanyBiometricSuccess: { path: 'multi-company-biometric-success' },
} as const satisfies Readonly<Record<string, RouteNode | string>>;
