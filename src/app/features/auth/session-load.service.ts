import { inject, Injectable } from '@angular/core';
import { forkJoin } from 'rxjs';
import type { TokenRecord } from '@bank/auth/token-record';
import type { CustomerProfile } from '@bank/customer/customer-profile';
import { CustomerService } from '@bank/customer/customer.service';
import { PermissionService } from '@bank/customer/permission.service';
import { EncryptionService } from '@phone/storage/encryption.service';
import { COMPANIES, CUSTOMER, PERMISSION, TOKEN } from '@phone/storage/storage-keys.constants';
import { StorageService } from '@phone/storage/storage.service';
import { DataService } from '@session/data.service';
import { SessionRenewalService } from '@session/session-renewal.service';
import { SessionStorageService } from '@session/session-storage.service';
import type { Visit } from '@ui/page/visit';

/** Loads the data that all pages of a session need, and stores it. */
@Injectable({ providedIn: 'root' })
export class SessionLoadService {
  private readonly customerService = inject(CustomerService);
  private readonly permissionService = inject(PermissionService);
  private readonly encryption = inject(EncryptionService);
  private readonly storage = inject(StorageService);
  private readonly dataService = inject(DataService);
  private readonly sessionStorage = inject(SessionStorageService);
  private readonly renewal = inject(SessionRenewalService);

  /**
   * Gives `undefined` when the page is left first. `outdated` are the keys of stored values that must not be in the new
   * session. The session token is stored first, because the requests need it: call `cancel` when this fails.
   */
  async load(login: TokenRecord, outdated: readonly string[], visit: Visit): Promise<CustomerProfile | undefined> {
    await this.storage.set(TOKEN, login);
    await this.checkStored(TOKEN);
    this.renewal.startCountdown(login);
    const loaded = await visit.ask(
      forkJoin({
        me: this.customerService.me(),
        companies: this.customerService.companyInfo(),
        permissions: this.permissionService.permissions(),
      }),
    );
    return this.sessionStorage.inTurn(async () => {
      if (!loaded || !visit.isShown) return undefined;
      const profile = loaded.me.data;
      await Promise.all(outdated.map((key) => this.storage.remove(key)));
      await Promise.all([
        this.encryption.encryptData(CUSTOMER, JSON.stringify(profile)),
        this.storage.set(COMPANIES, loaded.companies.data),
        this.storage.set(PERMISSION, loaded.permissions.data),
      ]);
      await this.checkStored(CUSTOMER, COMPANIES, PERMISSION);
      return profile;
    });
  }

  /** Reads the values, because what a full phone refuses stays in memory: that is enough for a session. */
  private async checkStored(...keys: readonly string[]): Promise<void> {
    const values = await Promise.all(keys.map((key) => this.storage.get(key)));
    if (values.some((value) => value == null)) throw new Error('The phone cannot store the session');
  }

  /** Removes the token of a session that could not be loaded, unless there is a newer one. */
  async cancel(login: TokenRecord): Promise<void> {
    await this.sessionStorage.inTurn(async () => {
      if ((await this.storage.get<TokenRecord>(TOKEN))?.token !== login.token) return;
      this.dataService.expiredToken = null;
      await this.storage.remove(TOKEN);
    });
  }
}
