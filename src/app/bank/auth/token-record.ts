/** The session as it is stored: the bearer is `token`, else `tokenMultiCompany`. */
export interface TokenRecord {
  /** JWT; its payload field `exp` is the expiry in seconds since the epoch. */
  readonly token: string;
  readonly refreshToken: string;
  /** Pre-token of a user who still has to choose a company. */
  readonly tokenMultiCompany?: string;
}
