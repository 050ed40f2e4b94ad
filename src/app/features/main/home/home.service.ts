import { computed, inject, Injectable, signal } from '@angular/core';
import { Store } from '@ngrx/store';
import { defer, forkJoin, type Observable, switchMap } from 'rxjs';
import { AnalitycUsecase } from '@analytics/analityc.usecase';
import type { Company } from '@bank/customer/company';
import type { CustomerProfile } from '@bank/customer/customer-profile';
import { isAccount } from '@bank/product/is-account';
import type { Product, ProductWithBalances } from '@bank/product/product';
import { balancesReset, exchangeByCompanyReset, productReset } from '@bank/store/home.actions';
import { type LoadedProducts, LoadProductsBalancesService } from '@operations/accounts/load-products-balances.service';
import { EncryptionService } from '@phone/storage/encryption.service';
import {
  CANT_PRODUCTSPEN,
  COMPANIES,
  COMPANY_SELECTED,
  COMPANY_SELECTED_HOME,
  COMPANY_SELECTED_RUC,
  CUSTOMER,
  MIGRATION,
  PRODUCT_DATA,
  PRODUCTS,
} from '@phone/storage/storage-keys.constants';
import { StorageService } from '@phone/storage/storage.service';
import { DataService } from '@session/data.service';
import { GlobalHandleService } from '@session/errors/global-handle.service';
import { SessionService } from '@session/session.service';
import { CURRENCY } from '@shared/tables/currency.constants';
import type { SelectOption } from '@shared/tables/select-option';

type CompanyOption = SelectOption<string, Company>;

/** Ways that end at the home: later, a product would lead back along them, and the token pages out to sign-in. */
const WAYS_HERE: readonly string[] = [PRODUCT_DATA.navigation, MIGRATION.migrationVkt];

function accountsInSoles(products: readonly Product[], companyId?: string): number {
  return products.filter(
    (product) => isAccount(product) && product.company.id === companyId && product.currency.code === CURRENCY.pen.value,
  ).length;
}

/** Who is signed in, for which company, and what it has. The blocks of the home read it here. */
@Injectable()
export class HomeService {
  private readonly store = inject(Store);
  private readonly storage = inject(StorageService);
  private readonly productsBalances = inject(LoadProductsBalancesService);
  private readonly session = inject(SessionService);
  private readonly encryption = inject(EncryptionService);
  private readonly dataService = inject(DataService);
  private readonly globalHandle = inject(GlobalHandleService);
  private readonly analityc = inject(AnalitycUsecase);

  /** Undefined until it has been read, null when it cannot be. */
  readonly customer = signal<CustomerProfile | null | undefined>(undefined);
  readonly companies = signal<readonly CompanyOption[]>([]);
  readonly companyId = signal<string | undefined>(undefined);
  /** Of all companies, in the bank's order. */
  private readonly products = signal<readonly ProductWithBalances[]>([]);
  /** False when the bank gave the products without their balances. */
  readonly showBalances = signal(true);
  /** False while the bank is asked, and also when it had no list to give: the placeholders stay then. */
  readonly loaded = signal(false);

  /** None of the companies has anything with the bank. */
  readonly isEmpty = computed(() => this.loaded() && !this.products().length);
  readonly companyProducts = computed(() => this.products().filter(({ company }) => company.id === this.companyId()));

  /** `afresh` also drops what other pages would read meanwhile. Ends once the blocks can show what the bank has. */
  load(afresh: boolean): Observable<void> {
    return defer(() => this.prepare(afresh)).pipe(
      switchMap(() => forkJoin([this.productsBalances.load(), this.loadCompany(), this.loadCustomer()])),
      switchMap(([answer]) => this.show(answer)),
    );
  }

  /** The next load asks the bank for everything again, the dollar included. */
  forget(): void {
    for (const reset of [productReset(), balancesReset(), exchangeByCompanyReset()]) this.store.dispatch(reset);
  }

  async choose({ value, object }: CompanyOption): Promise<void> {
    const isOther = value !== this.companyId();
    if (isOther) this.analityc.homeEconomicGroupChange();
    this.companyId.set(value);
    await this.session.keep({
      [COMPANY_SELECTED]: value,
      [COMPANY_SELECTED_HOME]: value,
      [CANT_PRODUCTSPEN]: accountsInSoles(this.products(), value),
      ...(isOther && { [COMPANY_SELECTED_RUC]: object?.documentNumber }),
    });
  }

  private async prepare(afresh: boolean): Promise<void> {
    this.loaded.set(false);
    const ended = afresh ? [PRODUCTS, ...WAYS_HERE] : WAYS_HERE;
    await Promise.all(ended.map((key) => this.storage.remove(key)));
  }

  private async loadCustomer(): Promise<void> {
    this.customer.set(await this.encryption.decryptData<CustomerProfile>(CUSTOMER));
  }

  private async loadCompany(): Promise<void> {
    const [companies, chosen] = await Promise.all([
      this.storage.get<readonly Company[]>(COMPANIES),
      this.storage.get<string>(COMPANY_SELECTED_HOME),
    ]);
    const [first] = companies ?? [];
    const current = first && (chosen ?? first.id);
    this.companies.set(
      (companies ?? []).map((company) => ({ label: company.name, value: company.id, object: company })),
    );
    this.companyId.set(current);
    // Campaign forms go out under the first company until the user chooses one.
    await this.session.keep({
      [COMPANY_SELECTED]: current,
      ...(first && { [COMPANY_SELECTED_RUC]: first.documentNumber }),
    });
  }

  private async show({ products, failure }: LoadedProducts): Promise<void> {
    if (failure) void this.globalHandle.handleError(failure);
    if (!products) return;
    await this.session.keep({
      [CANT_PRODUCTSPEN]: accountsInSoles(products, this.companyId()),
      // Accounts without their balances can still be operated with.
      ...(failure && { [PRODUCTS]: products }),
    });
    this.products.set(products);
    this.showBalances.set(!failure);
    this.loaded.set(true);
    if (!failure) this.dataService.accountExist = products.some(isAccount);
  }
}
