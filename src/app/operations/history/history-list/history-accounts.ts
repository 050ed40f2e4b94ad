import { inject, signal } from '@angular/core';
import type { ProductWithBalances } from '@bank/product/product';
import { CompanyData } from '@session/company-data';
import type { SelectOption } from '@shared/tables/select-option';
import { type CompanyOption, EconomicGroupService } from '../../accounts/economic-group.service';

/** The company and the account of a history. Create it in a field of the page. */
export class HistoryAccounts {
  private readonly economicGroup = inject(EconomicGroupService);
  private readonly data = inject(CompanyData);

  /** Empty for a user with only one company. */
  readonly companies = signal<readonly CompanyOption[]>([]);
  readonly companyId = signal('');
  readonly accounts = signal<readonly SelectOption<string, ProductWithBalances>[]>([]);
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
    const options = await this.economicGroup.loadAccounts(companyId);
    // An account that can't pay, because its currency is missing, has a history too.
    const accounts = await Promise.all(
      options.map(async (option) => {
        const { label, value, object } = option;
        return object ? option : { label, value, object: await this.economicGroup.findAccount(value) };
      }),
    );
    if (this.companyId() !== companyId) return;
    this.accounts.set(accounts);
    this.account.set((accounts.find(({ value }) => value === accountId) ?? accounts[0])?.object);
  }
}
