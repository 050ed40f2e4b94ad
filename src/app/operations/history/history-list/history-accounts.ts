import { inject, signal } from '@angular/core';
import type { ProductWithBalances } from '@bank/product/product';
import { CompanyData } from '@session/company-data';
import { type AccountOption, type CompanyOption, EconomicGroupService } from '../../accounts/economic-group.service';

/** The company and the account of a history. Create it in a field of the page. */
export class HistoryAccounts {
  private readonly economicGroup = inject(EconomicGroupService);
  private readonly data = inject(CompanyData);

  /** Empty for a user with only one company. */
  readonly companies = signal<readonly CompanyOption[]>([]);
  readonly companyId = signal('');
  readonly accounts = signal<readonly AccountOption[]>([]);
  readonly account = signal<ProductWithBalances | undefined>(undefined);

  /** Without a company, it uses the one that the user chose last in the app. */
  async begin(companyId?: string, accountId?: string): Promise<void> {
    this.companies.set(await this.economicGroup.loadEconomicGroups());
    const { selected = '' } = await this.data.read('selected');
    await this.chooseCompany(companyId || selected, accountId);
  }

  /** Without an account, it uses the company's first one, if there is one. */
  async chooseCompany(companyId: string, accountId?: string): Promise<void> {
    this.companyId.set(companyId);
    this.accounts.set([]);
    this.account.set(undefined);
    const accounts = await this.economicGroup.loadAccounts(companyId);
    const chosen = accounts.find(({ value }) => value === accountId) ?? accounts[0];
    // An account that can't pay, because its currency is missing, has a history too.
    const account = chosen?.object ?? (await this.economicGroup.findAccount(chosen?.value));
    if (this.companyId() !== companyId) return;
    this.accounts.set(accounts);
    this.account.set(account);
  }
}
