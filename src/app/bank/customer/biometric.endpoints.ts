/** Face checks. */
export const ENDPOINT_BIOMETRIC = {
  validateBiometric: '/user/api/biometrics/validate',
  enrollExpress: '/user/api/biometrics/enroll-express',
} as const;
