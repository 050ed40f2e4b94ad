import { computed, inject, Injectable, signal } from '@angular/core';
import { FormControl } from '@angular/forms';
import { type AccountOption, choiceIn, type CompanyOption, EconomicGroupService } from './economic-group.service';

/** The company that pays, and its account. The list always holds only accounts of the shown company. */
@Injectable()
export abstract class PayingAccount {
  private readonly economicGroup = inject(EconomicGroupService);

  /** Empty for a user with only one company. */
  readonly companies = signal<readonly CompanyOption[]>([]);
  readonly companyId = signal('');
  readonly accounts = signal<readonly AccountOption[]>([]);
  /** The value is the id of the account. */
  readonly control = new FormControl('', { nonNullable: true });
  private readonly chosen = signal<AccountOption | undefined>(undefined);
  readonly account = computed(() => this.chosen()?.object);
  /** From the list, because it may arrive after the choice. */
  readonly balance = computed(() => this.accounts().find(({ value }) => value === this.chosen()?.value)?.detail ?? '');

  /** `accountId` is an earlier choice. */
  protected async show(companyId: string, accountId?: string): Promise<void> {
    const companies = await this.economicGroup.loadEconomicGroups();
    this.companyId.set(companyId);
    this.companies.set(companies);
    await this.list(accountId);
  }

  /** The picker also reports an only company that it has chosen by itself. */
  async chooseCompany({ value, restored }: CompanyOption): Promise<void> {
    if (restored) return;
    this.companyId.set(value);
    await this.list();
  }

  choose(option: AccountOption | undefined): void | Promise<void> {
    this.chosen.set(option);
    this.control.setValue(option?.value ?? '');
  }

  private async list(accountId?: string): Promise<void> {
    const companyId = this.companyId();
    const accounts = await this.economicGroup.loadAccounts(companyId);
    if (companyId !== this.companyId()) return;
    this.accounts.set(accounts);
    await this.choose(choiceIn(accounts, accountId));
  }
}
