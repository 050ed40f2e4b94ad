import { inject, Injectable } from '@angular/core';
import type { LoginRequest } from '@bank/auth/login-request';
import { LOGIN_INFO, MIGRATION } from '@phone/storage/storage-keys.constants';
import { StorageService } from '@phone/storage/storage.service';
import { SessionMemory } from '@session/session-memory';
import type { MigrationRecord } from './migration/migration-record';

/**
 * The only place that holds passwords which a later page sends again. They live in memory: what is stored of
 * the same records has none. `forget` runs when a session opens, when sign-in is entered and at every sign-out.
 */
@Injectable({ providedIn: 'root' })
export class TypedSecretsService {
  private readonly storage = inject(StorageService);
  private loginPassword: LoginRequest['credentials']['password'] = '';
  private migrationSecrets?: Pick<MigrationRecord['forms'], 'psw' | 'token'>;

  constructor() {
    inject(SessionMemory).include(this);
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

  /** Keeps the data of a card user for the page that confirms them. */
  async storeMigration(record: MigrationRecord): Promise<void> {
    const { psw, token } = record.forms;
    this.migrationSecrets = { psw, token };
    await this.storage.set(MIGRATION.migrationForm, { ...record, forms: { ...record.forms, psw: '', token: '' } });
  }

  /** The stored data as they were typed. Undefined once the password has been forgotten. */
  async migration(): Promise<MigrationRecord | undefined> {
    const stored = await this.storage.get<MigrationRecord>(MIGRATION.migrationForm);
    const { migrationSecrets } = this;
    if (!stored || !migrationSecrets) return undefined;
    return { ...stored, forms: { ...stored.forms, ...migrationSecrets } };
  }

  async dropMigration(): Promise<void> {
    this.migrationSecrets = undefined;
    await this.storage.remove(MIGRATION.migrationForm);
  }

  forget(): void {
    this.loginPassword = '';
    this.migrationSecrets = undefined;
  }
}
