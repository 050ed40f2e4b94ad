import type { TokenRecord } from './token-record';

/**
 * The answer to a sign-in. Check in this order: with `twoFactorAuthInfo` and `fullName` a second factor is needed, with
 * `multiCompany` the user has to choose a company, else the session is open.
 */
export interface LoginAnswer extends Partial<TokenRecord> {
  readonly twoFactorAuthInfo?: { readonly token?: string };
  readonly fullName?: string;
  readonly multiCompany?: boolean;
  readonly userName?: string;
}
