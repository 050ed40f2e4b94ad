import type { TokenRecord } from './token-record';

/**
 * What a sign-in leads to. Look in this order: `twoFactorAuthInfo` with `fullName` asks for the second factor,
 * `multiCompany` for the choice of a company; anything else is the session itself.
 */
export interface LoginAnswer extends Partial<TokenRecord> {
  readonly twoFactorAuthInfo?: { readonly token: string };
  readonly fullName?: string;
  readonly multiCompany?: boolean;
  readonly userName?: string;
}
