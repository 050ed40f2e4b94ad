import { inject, signal } from '@angular/core';
import type { ProductWithBalances } from '@bank/product/product';
import { COMPANY_SELECTED } from '@phone/storage/storage-keys.constants';
import { StorageService } from '@phone/storage/storage.service';
import type { SelectOption } from '@shared/tables/select-option';
import { type CompanyWithAccounts, EconomicGroupService } from '../../accounts/economic-group.service';

type CompanyOption = SelectOption<string, CompanyWithAccounts>;
type AccountOption = SelectOption<string, ProductWithBalances>;

/** Whose operations a history lists: a company, and one of its accounts. Make it in a field of the page. */
export class HistoryAccounts {
  private readonly economicGroup = inject(EconomicGroupService);
  private readonly storage = inject(StorageService);

  /** Empty for a user with only one company. */
  readonly companies = signal<readonly CompanyOption[]>([]);
  readonly companyId = signal('');
  readonly accounts = signal<readonly AccountOption[]>([]);
  readonly account = signal<ProductWithBalances | undefined>(undefined);

  /** Without a company it takes the one that was chosen last, on whatever page. */
  async begin(companyId?: string | null, accountId?: string | null): Promise<void> {
    this.companies.set(await this.economicGroup.loadEconomicGroups());
    await this.chooseCompany(companyId || ((await this.storage.get<string>(COMPANY_SELECTED)) ?? ''), accountId);
  }

  /** Without an account it takes the first one. A company without accounts leaves none. */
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
