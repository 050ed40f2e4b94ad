/** A user who still has to choose a company. `token` comes from the sign-in. */
export interface PreAuthRequest {
  readonly userNumber: string;
  readonly userType: string | number;
  readonly token: string;
}

/** Without a `userId`, the user can't sign in to this company. */
export interface PreAuthCompany {
  readonly companyName?: string;
  readonly userId?: string;
}

export interface OtpGeneratorRequest extends PreAuthRequest {
  readonly userId: string;
  readonly monitor?: { readonly event: string; readonly data: unknown };
}

/** What the chosen company requires: a face check, nothing on a known phone, or a code that was sent to `email`. */
export interface SecondFactor {
  readonly twoFactorAuthInfo?: unknown;
  readonly frequentDevice?: boolean;
  readonly email?: string;
}

export interface MailedCode {
  readonly email?: string;
  readonly expirationTimeInSeconds?: number;
}

export interface OtpValidationRequest {
  readonly otpValue: string;
  /** Device-risk data as JSON text. Left out when the phone has none. */
  readonly monitor?: string;
  readonly evidenceData: object;
}

/** How the bank will check the user's identity after a new password. */
export interface PasswordChanged {
  readonly doubleFactorUserStatus?: 'BIOMETRIC' | 'OTP_EMAIL' | 'DEFAULT';
}
