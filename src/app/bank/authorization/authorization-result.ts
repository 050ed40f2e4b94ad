import type { AuthorizationItem } from './authorization';

/** What became of one request that the user decided on. */
export interface AuthorizationResult {
  readonly success: boolean;
  readonly signedDate: string;
  readonly authorization: AuthorizationItem;
}

/** An empty list: the bank took none of them. */
export interface AuthorizationResults {
  readonly authorizations: readonly AuthorizationResult[];
}
