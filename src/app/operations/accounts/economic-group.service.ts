import { inject, Injectable, signal } from '@angular/core';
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
      label: company.name || '-',
      value: company.id,
      object: { ...company, accounts: accounts?.filter((account) => account.company.id === company.id) },
    }));
  }

  /**
   * Accounts in soles and dollars, of one company or of all. `skipId` is an account that is already chosen. Accounts that
   * can't be used come last.
   */
  async loadAccounts(companyId?: string, skipId?: string): Promise<AccountOption[]> {
    const accounts = (await this.shownProducts(companyId)).filter((each) => isAccount(each) && each.id !== skipId);
    const usable = this.withLateBalances(accounts.filter(isUsableAccount)).map((account) =>
      this.option(account, { value: account.id, companyId: account.company.id, object: account }),
    );
    return [...usable, ...accounts.filter((each) => !isUsableAccount(each)).map((each) => unusable(each))];
  }

  /** All products in soles, dollars or an unknown currency, also deposits and funds, of one company or of all. */
  async loadProducts(companyId?: string): Promise<SelectOption<ProductWithBalances>[]> {
    return this.withLateBalances(await this.shownProducts(companyId)).map((product) =>
      this.option(product, { value: product }),
    );
  }

  async findAccount(id: string | undefined): Promise<ProductWithBalances | undefined> {
    const { products = [] } = await this.data.read('products');
    return products.find((product) => product.id === id);
  }

  private async shownProducts(companyId?: string): Promise<readonly ProductWithBalances[]> {
    const { products = [] } = await this.data.read('products');
    return products
      .filter(({ currency: { code } }) => !code || DOMESTIC.includes(code))
      .filter(({ company }) => !companyId || company.id === companyId);
  }

  /**
   * After a payment the balances are unknown. They are loaded in the background: users can go on without them. Each
   * record has a getter that gives its new balance as soon as the bank has told it. A copy keeps what it was made with.
   */
  private withLateBalances<Offered extends ProductWithBalances>(offered: readonly Offered[]): Offered[] {
    const newest = signal<readonly ProductWithBalances[]>(offered);
    if (offered.some(({ balances }) => balances.available == null)) {
      this.loader.load().subscribe((loaded) => {
        if (loaded.products && !loaded.failure) newest.set(loaded.products);
      });
    }
    return offered.map((product) => ({
      ...product,
      get balances() {
        return newest().find(({ id }) => id === product.id)?.balances ?? product.balances;
      },
    }));
  }

  /** The balance is read when it is shown, because it may arrive later. Its currency stays on the same line. */
  private option<Choice extends object>(product: ProductWithBalances, choice: Choice) {
    const balance = () => this.money.transform(product.balances.available, { currency: product.currency.symbol });
    return {
      ...choice,
      label: accountName({ ...product, alias: null }),
      get detail() {
        return `Saldo: ${balance().replace(' ', '\u00a0')}`;
      },
    };
  }
}

/** An account that the user can see but not choose. `why` is shown below its name. */
export function unusable(account: ProductWithBalances, why = NO_CURRENCY): AccountOption {
  const { id, identifier, company } = account;
  const detail = identifier ? `${identifier}\n${why}` : why;
  return { label: accountName(account), value: id, companyId: company.id, detail, disabled: true };
}
