import { RESET_EXCHANGRE, SESSION, TWO_FACTOR_AUTH_INFO } from '@phone/storage/storage-keys.constants';
import { authRoutesConst } from '@shared/routes/auth-routes.constants';
import { publicRoutesConst } from '@shared/routes/public-routes.constants';

/** In what the ways into a session differ. */
export interface SessionRoad {
  /** The user has just typed his password: a session that does not open whole signs him out. */
  readonly isFirst?: boolean;
  /** The bank may ask for a selfie in place of opening the session. */
  readonly selfieMayFollow?: boolean;
  /** The bank may ask which company it is to be; `without-token`: only when it sends no session along. */
  readonly companyMayFollow?: 'always' | 'without-token';
  /** Stored values that must not outlive the opening of the session. */
  readonly ends?: readonly string[];
  /** Page that greets the user first and calls `enter` on his tap. */
  readonly successPage?: string;
  /** Whether analytics and the fraud-signal service hear that the user goes in. */
  readonly entryTold: 'always' | 'into-the-app' | 'never';
}

export const SESSION_ROADS = {
  signIn: {
    isFirst: true,
    selfieMayFollow: true,
    companyMayFollow: 'always',
    ends: [RESET_EXCHANGRE, SESSION.hasDigitalToken],
    entryTold: 'always',
  },
  /** A known device or the e-mailed code, after the choice of a company. */
  company: { selfieMayFollow: true, entryTold: 'into-the-app' },
  selfie: {
    companyMayFollow: 'without-token',
    successPage: authRoutesConst.twoFactorSuccess.fullPath,
    entryTold: 'always',
  },
  companySelfie: {
    ends: [TWO_FACTOR_AUTH_INFO],
    successPage: publicRoutesConst.multiCompanyBiometricSuccess.path,
    entryTold: 'never',
  },
} as const satisfies Record<string, SessionRoad>;
