import { RESET_EXCHANGRE, TWO_FACTOR_AUTH_INFO } from '@phone/storage/storage-keys.constants';
import { authRoutesConst } from '@shared/routes/auth-routes.constants';
import { publicRoutesConst } from '@shared/routes/public-routes.constants';

/** The differences between the ways to sign in. */
export interface SignInWay {
  /** The user has just typed the password. If loading the session fails, the user is signed out. */
  readonly isFirst?: boolean;
  /** The bank may require a selfie before it opens the session. */
  readonly selfieMayFollow?: boolean;
  /** The user may have to choose a company. `without-token`: only when the answer contains no session. */
  readonly companyMayFollow?: 'always' | 'without-token';
  /** Stored values to delete when the session opens. */
  readonly ends?: readonly string[];
  /** Page that is shown first. It calls `enter` when the user continues. */
  readonly successPage?: string;
  /** Whether analytics and the fraud detection get a report. `with-password`: only for users who have a password. */
  readonly reportEntry: 'always' | 'with-password' | 'never';
}

export const SIGN_IN_WAYS = {
  signIn: {
    isFirst: true,
    selfieMayFollow: true,
    companyMayFollow: 'always',
    ends: [RESET_EXCHANGRE],
    reportEntry: 'always',
  },
  /** On a known device or with a code from an e-mail, after the choice of a company. */
  company: { selfieMayFollow: true, reportEntry: 'with-password' },
  selfie: {
    companyMayFollow: 'without-token',
    successPage: authRoutesConst.twoFactorSuccess.fullPath,
    reportEntry: 'always',
  },
  companySelfie: {
    ends: [TWO_FACTOR_AUTH_INFO],
    successPage: publicRoutesConst.multiCompanyBiometricSuccess.path,
    reportEntry: 'never',
  },
} as const satisfies Record<string, SignInWay>;
