import type { RouteGroup } from './route-node.model';

export const onboardingRoutesConst = {
  path: 'onboarding',
  onboardingStatus: { path: 'onboarding-status', fullPath: 'onboarding/onboarding-status' },
  onboardingEnabled: { path: 'onboarding-enabled', fullPath: 'onboarding/onboarding-enabled' },
} as const satisfies RouteGroup;
