/** The stored session. Requests use `token`, or `tokenMultiCompany` when it is missing. */
export interface TokenRecord {
  /** JWT. Its `exp` is the expiry in seconds since 1970. */
  readonly token: string;
  readonly refreshToken?: string;
  /** Token for choosing a company. */
  readonly tokenMultiCompany?: string;
}
