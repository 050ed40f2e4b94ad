import type { AuthorizationItem } from './authorization';

/** Result for one request that the user authorized, locked or cancelled. */
export interface AuthorizationResult {
  readonly success: boolean;
  readonly signedDate: string;
  /** Why the bank hasn't processed the request. */
  readonly observation?: string;
  readonly authorization: AuthorizationItem & { readonly requestStatus?: string };
}

/** Empty when the bank accepted none of them. */
export interface AuthorizationResults {
  readonly authorizations: readonly AuthorizationResult[];
}
