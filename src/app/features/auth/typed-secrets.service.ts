import { inject, Injectable } from '@angular/core';
import type { LoginRequest } from '@bank/auth/login-request';
import { LOGIN_INFO } from '@phone/storage/storage-keys.constants';
import { StorageService } from '@phone/storage/storage.service';
import { SessionEndService } from '@session/session-end.service';

/**
 * The only place that holds passwords which a later page sends again. They live in memory: what is stored of
 * the same records has none. `forget` runs when a session opens, when sign-in is entered and at every sign-out.
 */
@Injectable({ providedIn: 'root' })
export class TypedSecretsService {
  private readonly storage = inject(StorageService);
  private loginPassword: LoginRequest['credentials']['password'] = '';

  constructor() {
    inject(SessionEndService).ended$.subscribe(() => this.forget());
  }

  /** Keeps a sign-in for the pages that complete it. */
  async storeLogin(login: LoginRequest): Promise<void> {
    const { password, ...credentials } = login.credentials;
    this.loginPassword = password;
    await this.storage.set(LOGIN_INFO, { ...login, credentials });
  }

  /** The stored sign-in as it was typed; its password is empty once it has been forgotten. */
  async login(): Promise<LoginRequest | undefined> {
    const stored = await this.storage.get<LoginRequest>(LOGIN_INFO);
    if (!stored) return undefined;
    return { ...stored, credentials: { ...stored.credentials, password: this.loginPassword } };
  }

  forget(): void {
    this.loginPassword = '';
  }
}
