import { inject, Injectable } from '@angular/core';
import type { Company } from '@bank/customer/company';
import type { CustomerProfile } from '@bank/customer/customer-profile';
import { isUsableAccount } from '@bank/product/is-account';
import type { Account, ProductWithBalances } from '@bank/product/product';
import { EncryptionService } from '@phone/storage/encryption.service';
import { CUSTOMER } from '@phone/storage/storage-keys.constants';
import { CompanyData } from '@session/company-data';
import { CURRENCY } from '@shared/tables/currency.constants';
import type { SelectOption } from '@shared/tables/select-option';
import { MoneyPipe } from '@ui/pipes/money.pipe';
import { accountName } from './account-name';

/** `accounts` is missing when no products are stored. */
export type CompanyWithAccounts = Company & { readonly accounts?: readonly Account[] };

export type CompanyOption = SelectOption<string, CompanyWithAccounts>;
export type AccountOption = SelectOption<string, Account>;

const DOMESTIC: readonly (string | undefined)[] = [CURRENCY.pen.value, CURRENCY.usd.value];

/** Options for the company and account pickers, from the stored companies and products. */
@Injectable({ providedIn: 'root' })
export class EconomicGroupService {
  private readonly data = inject(CompanyData);
  private readonly encryption = inject(EncryptionService);
  private readonly money = inject(MoneyPipe);

  /** Empty for a user with only one company, who has nothing to choose. */
  async loadEconomicGroups(): Promise<CompanyOption[]> {
    const customer = await this.encryption.decryptData<CustomerProfile>(CUSTOMER);
    if (!customer?.economicGroup) return [];
    const { companies = [], products } = await this.data.read('companies', 'products');
    const accounts = products?.filter(isUsableAccount);
    return companies.map((company) => ({
      label: company.name ?? '-',
      value: company.id,
      object: { ...company, accounts: accounts?.filter((account) => account.company.id === company.id) },
    }));
  }

  /** Accounts in soles and dollars, of one company or of all. `skipId` is an account that is already chosen. */
  async loadAccounts(companyId?: string, skipId?: string): Promise<AccountOption[]> {
    const products = await this.loadProducts(companyId);
    return products.flatMap(({ value, ...option }) =>
      isUsableAccount(value) && value.id !== skipId ? { ...option, value: value.id, object: value } : [],
    );
  }

  /** All products in soles and dollars, also deposits and funds, of one company or of all. */
  async loadProducts(companyId?: string): Promise<SelectOption<ProductWithBalances>[]> {
    const { products = [] } = await this.data.read('products');
    return products
      .filter(({ company, currency }) => DOMESTIC.includes(currency.code) && (!companyId || company.id === companyId))
      .map((product) => ({
        label: accountName({ ...product, alias: null }),
        value: product,
        detail: `Saldo: ${this.balanceOf(product)}`,
      }));
  }

  /** Its currency stays on the same line. */
  private balanceOf({ balances, currency }: ProductWithBalances): string {
    return this.money.transform(balances.available, { currency: currency.symbol }).replace(' ', '\u00a0');
  }
}
