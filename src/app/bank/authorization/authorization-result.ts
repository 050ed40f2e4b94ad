import type { ApiAnswer } from '@bank/api-answer';
import { needed, type Outline } from '@bank/outline';
import type { AuthorizationItem } from './authorization';

/** Result for one request that the user authorized, locked or cancelled. */
export interface AuthorizationResult {
  readonly success?: boolean;
  readonly signedDate?: string;
  /** Why the bank hasn't processed the request. */
  readonly observation?: string;
  readonly authorization: Partial<AuthorizationItem> & { readonly requestStatus?: string };
}

/** Empty when the bank accepted none of them. */
export interface AuthorizationResults {
  readonly authorizations: readonly AuthorizationResult[];
}
export type SendAuthorizationResponse = ApiAnswer<AuthorizationResults>;

/** Whether the bank says that it hasn't signed the only request. Without `success`, it may have signed it. */
export const isUnsigned = ({ data }: SendAuthorizationResponse): boolean => data.authorizations[0]?.success === false;

/** No result may be left out of the list: the user would miss a request that is signed. */
export const AUTHORIZATION_RESULTS: Outline<AuthorizationResults> = {
  authorizations: needed([{ authorization: { amounts: [{}] } }]),
};
