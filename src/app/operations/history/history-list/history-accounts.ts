import { inject, signal } from '@angular/core';
import type { ProductWithBalances } from '@bank/product/product';
import { COMPANY_SELECTED } from '@phone/storage/storage-keys.constants';
import { StorageService } from '@phone/storage/storage.service';
import type { SelectOption } from '@shared/tables/select-option';
import { type CompanyWithAccounts, EconomicGroupService } from '../../accounts/economic-group.service';

type CompanyOption = SelectOption<string, CompanyWithAccounts>;
type AccountOption = SelectOption<string, ProductWithBalances>;

/** The company and the account of a history. Create it in a field of the page. */
export class HistoryAccounts {
  private readonly economicGroup = inject(EconomicGroupService);
  private readonly storage = inject(StorageService);

  /** Empty for a user with only one company. */
  readonly companies = signal<readonly CompanyOption[]>([]);
  readonly companyId = signal('');
  readonly accounts = signal<readonly AccountOption[]>([]);
  readonly account = signal<ProductWithBalances | undefined>(undefined);

  /** Without a company, it uses the one that the user chose last in the app. */
  async begin(companyId?: string | null, accountId?: string | null): Promise<void> {
    this.companies.set(await this.economicGroup.loadEconomicGroups());
    await this.chooseCompany(companyId || ((await this.storage.get<string>(COMPANY_SELECTED)) ?? ''), accountId);
  }

  /** Without an account, it uses the company's first one, if there is one. */
  async chooseCompany(companyId: string, accountId?: string | null): Promise<void> {
    this.companyId.set(companyId);
    this.accounts.set([]);
    this.account.set(undefined);
    const accounts = await this.economicGroup.loadAccounts(companyId);
    if (this.companyId() !== companyId) return;
    this.accounts.set(accounts);
    this.account.set((accounts.find(({ value }) => value === accountId) ?? accounts[0])?.object);
  }
}
