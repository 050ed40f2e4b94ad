/** Progress of a new account, and the home's tutorial. */
export const ENDPOINT_ONBOARDING = {
  statusOnboarding: '/user/api/onboarding/tracking/status',
  updateOnboardingCN: '/user/api/customer/update-onboarding',
  tutorialDone: '/user/api/customer/tutorial-done',
  tutorialRequest: '/user/api/customer/tutorial-request',
} as const;
