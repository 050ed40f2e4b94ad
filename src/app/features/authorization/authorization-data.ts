import { inject, Injectable } from '@angular/core';
import type { AuthorizationItem } from '@bank/authorization/authorization';
import type { AuthorizationResult } from '@bank/authorization/authorization-result';
import { AUTHORIZATION_DATA } from '@phone/storage/storage-keys.constants';
import { StorageService } from '@phone/storage/storage.service';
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

const { authorizationType, authorizationSelected, authorizationTypeSelected, authorizationsResp } = AUTHORIZATION_DATA;

/** Hands the chosen requests from the inbox to the confirmation, and the bank's results to the last page. */
@Injectable({ providedIn: 'root' })
export class SelectedRequestsService {
  private readonly storage = inject(StorageService);

  async keep({ action, type, requests }: Decision): Promise<void> {
    await Promise.all([
      this.storage.set(authorizationType, action),
      this.storage.set(authorizationTypeSelected, type),
      this.storage.set(authorizationSelected, requests),
    ]);
  }

  /** Undefined when nothing is chosen. */
  async read(): Promise<Decision | undefined> {
    const action = await this.storage.get<AuthorizationAction>(authorizationType);
    const type = await this.storage.get<AuthorizationType['code']>(authorizationTypeSelected);
    const requests = await this.storage.get<readonly AuthorizationItem[]>(authorizationSelected);
    return action && type && requests?.length ? { action, type, requests } : undefined;
  }

  async keepResults(results: readonly AuthorizationResult[]): Promise<void> {
    await this.storage.set(authorizationsResp, results);
  }

  async readResults(): Promise<DecisionResult | undefined> {
    const decision = await this.read();
    const results = await this.storage.get<readonly AuthorizationResult[]>(authorizationsResp);
    return decision && results?.length ? { action: decision.action, type: decision.type, results } : undefined;
  }

  async forget(): Promise<void> {
    await Promise.all(Object.values(AUTHORIZATION_DATA).map((key) => this.storage.remove(key)));
  }
}
