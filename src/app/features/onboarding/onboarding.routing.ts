import type { Routes } from '@angular/router';
import { onboardingRoutesConst } from '@shared/routes/onboarding-routes.constants';

export const onboardingRoutes: Routes = [
  {
    path: onboardingRoutesConst.onboardingStatus.path,
    loadComponent: () =>
      import('./status/onboarding-status.page').then(({ OnboardingStatusPage }) => OnboardingStatusPage),
  },
  {
    path: onboardingRoutesConst.onboardingEnabled.path,
    loadComponent: () =>
      import('./enabled/onboarding-enabled.page').then(({ OnboardingEnabledPage }) => OnboardingEnabledPage),
  },
];
