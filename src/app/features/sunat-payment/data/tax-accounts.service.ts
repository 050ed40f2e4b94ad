import { computed, inject, Injectable, signal } from '@angular/core';
import { FormControl } from '@angular/forms';
import type { Company } from '@bank/customer/company';
import type { ProductWithBalances } from '@bank/product/product';
import { type CompanyWithAccounts, EconomicGroupService } from '@operations/accounts/economic-group.service';
import { LoadProductsBalancesService } from '@operations/accounts/load-products-balances.service';
import { COMPANIES, COMPANY_SELECTED, PAYMENT_DATA, PRODUCTS } from '@phone/storage/storage-keys.constants';
import { StorageService } from '@phone/storage/storage.service';
import type { SelectOption } from '@shared/tables/select-option';
import type { StoredTaxPayment } from '../stored-tax-payment.service';

type CompanyOption = SelectOption<string, CompanyWithAccounts>;
type AccountOption = SelectOption<string, ProductWithBalances>;

/** The company that pays a tax, and its account. The list always holds only accounts of the shown company. */
@Injectable()
export class TaxAccountsService {
  private readonly economicGroup = inject(EconomicGroupService);
  private readonly products = inject(LoadProductsBalancesService);
  private readonly storage = inject(StorageService);

  /** Empty for a user with only one company. */
  readonly companies = signal<readonly CompanyOption[]>([]);
  readonly companyId = signal('');
  readonly accounts = signal<readonly AccountOption[]>([]);
  /** The value is the id of the account. */
  readonly control = new FormControl('', { nonNullable: true });
  private readonly chosen = signal<AccountOption | undefined>(undefined);
  readonly account = computed(() => this.chosen()?.object);
  readonly balance = computed(() => this.chosen()?.detail ?? '');

  /** Shows the company and the account of the stored payment, if the user comes back to it. */
  async load(stored: StoredTaxPayment['dataForm'] | undefined): Promise<void> {
    if (!(await this.storage.get<readonly unknown[]>(PRODUCTS))?.length) await this.products.loadProducts();
    this.companies.set(await this.economicGroup.loadEconomicGroups());
    this.companyId.set(stored?.economicGroup || (await this.usualCompany()));
    await this.list(stored?.chargeAccount.id);
  }

  /** The picker also reports an only company that it has chosen by itself. */
  async chooseCompany({ value, restored }: CompanyOption): Promise<void> {
    if (restored) return;
    this.companyId.set(value);
    await this.list();
  }

  choose(option: AccountOption | undefined): void {
    this.chosen.set(option);
    this.control.setValue(option?.value ?? '');
  }

  private async list(accountId?: string): Promise<void> {
    const companyId = this.companyId();
    const accounts = await this.economicGroup.loadAccounts(companyId);
    if (companyId !== this.companyId()) return;
    this.accounts.set(accounts);
    this.choose(accounts.length === 1 ? accounts[0] : accounts.find(({ value }) => value === accountId));
  }

  /** The company of the payments page, else the one that the user chose last. */
  private async usualCompany(): Promise<string> {
    for (const key of [PAYMENT_DATA.economicGroup, COMPANY_SELECTED]) {
      const chosen = await this.storage.get<string>(key);
      if (chosen) return chosen;
    }
    return (await this.storage.get<readonly Company[]>(COMPANIES))?.[0]?.id ?? '';
  }
}
