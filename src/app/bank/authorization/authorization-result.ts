import type { AuthorizationItem } from './authorization';

/** Result for one request that the user authorized, locked or cancelled. */
export interface AuthorizationResult {
  readonly success: boolean;
  readonly signedDate: string;
  readonly authorization: AuthorizationItem;
}

/** Empty when the bank accepted none of them. */
export interface AuthorizationResults {
  readonly authorizations: readonly AuthorizationResult[];
}
