import { Injectable } from '@angular/core';
import type { AuthorizationItem } from '@bank/authorization/authorization';
import type { AuthorizationResult } from '@bank/authorization/authorization-result';
import { AUTHORIZATION_DATA } from '@phone/storage/flow-keys.constants';
import { FlowData } from '@session/flow-data';
import type { AuthorizationAction, AuthorizationType } from './authorization.constants';

/** What the user does with which requests. */
export interface Decision {
  readonly action: AuthorizationAction;
  readonly type: AuthorizationType['code'];
  readonly requests: readonly AuthorizationItem[];
}

export interface DecisionResult extends Omit<Decision, 'requests'> {
  readonly results: readonly AuthorizationResult[];
}

/** What the inbox hands to the confirmation, and the confirmation to the last page. */
@Injectable({ providedIn: 'root' })
export class AuthorizationData extends FlowData<Decision & DecisionResult> {
  protected readonly keys = {
    action: AUTHORIZATION_DATA.authorizationType,
    type: AUTHORIZATION_DATA.authorizationTypeSelected,
    requests: AUTHORIZATION_DATA.authorizationSelected,
    results: AUTHORIZATION_DATA.authorizationsResp,
  };

  /** Undefined when nothing is chosen. */
  async decision(): Promise<Decision | undefined> {
    const { action, type, requests } = await this.read('action', 'type', 'requests');
    return action && type && requests?.length ? { action, type, requests } : undefined;
  }

  async result(): Promise<DecisionResult | undefined> {
    const { action, type, results } = await this.read('action', 'type', 'results');
    return action && type && results?.length ? { action, type, results } : undefined;
  }

  clear(): Promise<void> {
    return this.forget('action', 'type', 'requests', 'results');
  }
}
