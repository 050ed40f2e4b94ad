/** User of several companies who has yet to choose one; `token` came with his sign-in. */
export interface PreAuthRequest {
  readonly userNumber: string;
  readonly userType: string | number;
  readonly token: string;
}

export interface PreAuthCompany {
  readonly companyName: string;
  readonly userId: string;
}

export interface OtpGeneratorRequest extends PreAuthRequest {
  readonly userId: string;
  readonly monitor?: { readonly event: string; readonly data: unknown };
}

/** How the chosen company goes on: by face, at once on a known phone, or with a code that went to `email`. */
export interface SecondFactor {
  readonly twoFactorAuthInfo?: unknown;
  readonly frequentDevice?: boolean;
  readonly email?: string;
}

export interface MailedCode {
  readonly email: string;
  readonly expirationTimeInSeconds: number;
}

export interface OtpValidationRequest {
  readonly otpValue: string;
  /** Device-risk data as JSON text. */
  readonly monitor: string;
  readonly evidenceData: object;
}

/** How the user will be asked to prove himself after a new password. */
export interface PasswordChanged {
  readonly doubleFactorUserStatus?: 'BIOMETRIC' | 'OTP_EMAIL' | 'DEFAULT';
}
