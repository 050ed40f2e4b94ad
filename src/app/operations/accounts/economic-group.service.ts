import { inject, Injectable, type Signal, signal } from '@angular/core';
import type { Company } from '@bank/customer/company';
import type { CustomerProfile } from '@bank/customer/customer-profile';
import { isAccount, isUsableAccount } from '@bank/product/is-account';
import type { Account, ProductWithBalances } from '@bank/product/product';
import { EncryptionService } from '@phone/storage/encryption.service';
import { CUSTOMER } from '@phone/storage/storage-keys.constants';
import { CompanyData } from '@session/company-data';
import { CURRENCY } from '@shared/tables/currency.constants';
import type { SelectOption } from '@shared/tables/select-option';
import { MoneyPipe } from '@ui/pipes/money.pipe';
import { accountName } from './account-name';
import { LoadProductsBalancesService } from './load-products-balances.service';

/** `accounts` is missing when no products are stored. */
export type CompanyWithAccounts = Company & { readonly accounts?: readonly Account[] };

export type CompanyOption = SelectOption<string, CompanyWithAccounts>;

/** An option without its `object` is an account that can't be used. The pickers list it, and `detail` says why. */
export interface AccountOption extends SelectOption<string, Account> {
  readonly companyId: string;
}

/** Accounts in one currency, and those whose currency is unknown. */
export const accountsIn = (currency: string, accounts: readonly AccountOption[]): readonly AccountOption[] =>
  accounts.filter(({ object }) => !object || object.currency.code === currency);

/** The earlier choice if it is in the list, or the only account that the user can choose. */
export function choiceIn(accounts: readonly AccountOption[], id?: string): AccountOption | undefined {
  const usable = accounts.filter(({ object }) => object);
  return usable.find(({ value }) => value === id) ?? (usable.length === 1 ? usable[0] : undefined);
}

const DOMESTIC: readonly string[] = [CURRENCY.pen.value, CURRENCY.usd.value];
const NO_CURRENCY = 'Cuenta no disponible: falta su moneda.';

/** Options for the company and account pickers, from the stored companies and products. */
@Injectable({ providedIn: 'root' })
export class EconomicGroupService {
  private readonly data = inject(CompanyData);
  private readonly encryption = inject(EncryptionService);
  private readonly money = inject(MoneyPipe);
  private readonly loader = inject(LoadProductsBalancesService);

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

  /**
   * Accounts in soles and dollars, of one company or of all. `skipId` is an account that is already chosen. Accounts that
   * can't be used come last.
   */
  async loadAccounts(companyId?: string, skipId?: string): Promise<AccountOption[]> {
    const products = await this.loadProducts(companyId);
    const accounts = products.filter(({ value }) => isAccount(value) && value.id !== skipId);
    const usable = accounts.flatMap((option) =>
      isUsableAccount(option.value) ? accountOption(option, option.value) : [],
    );
    const others = accounts.filter(({ value }) => !isUsableAccount(value));
    return [...usable, ...others.map(({ value }) => unusable(value))];
  }

  /**
   * All products in soles, dollars or an unknown currency, also deposits and funds, of one company or of all. Unknown
   * balances appear in the options as soon as the bank has told them.
   */
  async loadProducts(companyId?: string): Promise<SelectOption<ProductWithBalances>[]> {
    const { products = [] } = await this.data.read('products');
    const shown = products
      .filter(({ currency: { code } }) => !code || DOMESTIC.includes(code))
      .filter(({ company }) => !companyId || company.id === companyId);
    const newest = this.newestOf(shown);
    return shown.map((listed) => {
      const product = withNewest(listed, newest);
      const balance = () => this.balanceOf(product);
      return {
        label: accountName({ ...listed, alias: null }),
        value: product,
        get detail() {
          return `Saldo: ${balance()}`;
        },
      };
    });
  }

  async findAccount(id: string | undefined): Promise<ProductWithBalances | undefined> {
    const { products = [] } = await this.data.read('products');
    return products.find((product) => product.id === id);
  }

  /** After a payment the balances are unknown. They are loaded in the background: users can go on without them. */
  private newestOf(listed: readonly ProductWithBalances[]): Signal<readonly ProductWithBalances[]> {
    const newest = signal(listed);
    if (listed.some(({ balances }) => balances.available == null)) {
      this.loader.load().subscribe(({ products, failure }) => {
        if (products && !failure) newest.set(products);
      });
    }
    return newest;
  }

  /** Its currency stays on the same line. */
  private balanceOf({ balances, currency }: ProductWithBalances): string {
    return this.money.transform(balances.available, { currency: currency.symbol }).replace(' ', '\u00a0');
  }
}

/** The balance is read only when it is needed: it may have arrived since. A copy of the record no longer changes. */
const withNewest = (listed: ProductWithBalances, newest: Signal<readonly ProductWithBalances[]>) => ({
  ...listed,
  get balances() {
    return newest().find(({ id }) => id === listed.id)?.balances ?? listed.balances;
  },
});

const accountOption = (option: SelectOption, account: Account): AccountOption => ({
  label: option.label,
  value: account.id,
  companyId: account.company.id,
  object: account,
  get detail() {
    return option.detail ?? '';
  },
});

/** An account that the user can see but not choose. `why` is shown below its name. */
export function unusable(account: ProductWithBalances, why = NO_CURRENCY): AccountOption {
  const { id, identifier, company } = account;
  const detail = identifier ? `${identifier}\n${why}` : why;
  return { label: accountName(account), value: id, companyId: company.id, detail, disabled: true };
}
