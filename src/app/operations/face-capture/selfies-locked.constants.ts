import { CODE_ERROR } from '@shared/texts/code-error.constants';

/** After these errors the bank accepts no selfie for a day. */
export const SELFIES_LOCKED: readonly (string | undefined)[] = [
  CODE_ERROR.numberFailedEnrollmentAttemptsException,
  CODE_ERROR.numberFailedAuthenticationAttemptsException,
  CODE_ERROR.biometricLimit,
];
