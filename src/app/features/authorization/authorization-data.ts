import { Injectable } from '@angular/core';
import type { AuthorizationItem } from '@bank/authorization/authorization';
import type { AuthorizationResult } from '@bank/authorization/authorization-result';
import { AUTHORIZATION_DATA } from '@phone/storage/flow-keys.constants';
import { FlowData } from '@session/flow-data';
import type { AuthorizationAction, AuthorizationType } from './authorization.constants';

interface Chosen {
  readonly action: AuthorizationAction;
  readonly type: AuthorizationType['code'];
}

/** What the user does with which requests. */
export interface Decision extends Chosen {
  readonly requests: readonly AuthorizationItem[];
}

export interface DecisionResult extends Chosen {
  readonly results: readonly AuthorizationResult[];
}

/** All rows of the inbox, also those that the user hasn't chosen. */
export interface ChosenRows extends Chosen {
  readonly rows: readonly AuthorizationRow[];
}

/** A row of the inbox. Only the inbox that also has exchanges disables some of them. */
export interface AuthorizationRow {
  readonly authorization: AuthorizationItem;
  readonly selected: boolean;
  readonly disabled?: boolean;
}

/** What the inbox hands to the confirmation, and the confirmation to the last page. */
@Injectable({ providedIn: 'root' })
export class AuthorizationData extends FlowData<ChosenRows & DecisionResult> {
  protected readonly keys = {
    rows: AUTHORIZATION_DATA.authorizationSelected,
    action: AUTHORIZATION_DATA.authorizationType,
    type: AUTHORIZATION_DATA.authorizationTypeSelected,
    results: AUTHORIZATION_DATA.authorizationsResp,
  };

  /** Undefined when nothing is chosen. */
  async decision(): Promise<Decision | undefined> {
    const { action, type, rows = [] } = await this.read('action', 'type', 'rows');
    const requests = rows.filter(({ selected }) => selected).map(({ authorization }) => authorization);
    return action && type && requests.length ? { action, type, requests } : undefined;
  }

  async result(): Promise<DecisionResult | undefined> {
    const { action, type, results } = await this.read('action', 'type', 'results');
    return action && type && results?.length ? { action, type, results } : undefined;
  }

  clear(): Promise<void> {
    return this.forget('action', 'type', 'rows', 'results');
  }
}
