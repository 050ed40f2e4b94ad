import { computed, inject, Injectable, signal } from '@angular/core';
import { Store } from '@ngrx/store';
import { defer, forkJoin, type Observable, switchMap } from 'rxjs';
import { AnalitycUsecase } from '@analytics/analityc.usecase';
import type { CustomerProfile } from '@bank/customer/customer-profile';
import { isAccount } from '@bank/product/is-account';
import type { Product, ProductWithBalances } from '@bank/product/product';
import { balancesReset, exchangeByCompanyReset, productReset } from '@bank/store/home.actions';
import { ProductData } from '@features/product/product-data';
import { AffiliationData } from '@features/token/affiliation-data';
import type { CompanyOption } from '@operations/accounts/economic-group.service';
import { type LoadedProducts, LoadProductsBalancesService } from '@operations/accounts/load-products-balances.service';
import { EncryptionService } from '@phone/storage/encryption.service';
import { CUSTOMER } from '@phone/storage/storage-keys.constants';
import { CompanyData } from '@session/company-data';
import { DataService } from '@session/data.service';
import { GlobalHandleService } from '@session/errors/global-handle.service';
import { CURRENCY } from '@shared/tables/currency.constants';
import { PromotedPageService } from '../promoted-page.service';
import { TapVisitService } from '../tap-visit.service';

/** With those whose currency is missing: the pickers say why they can't be used. */
function accountsInSoles(products: readonly Product[], companyId?: string): number {
  const { value: soles } = CURRENCY.pen;
  return products.filter(
    (product) => isAccount(product) && product.company.id === companyId && (product.currency.code || soles) === soles,
  ).length;
}

/** The data of the home for all its parts: customer, companies and products. */
@Injectable()
export class HomeService {
  private readonly store = inject(Store);
  private readonly affiliation = inject(AffiliationData);
  private readonly productsBalances = inject(LoadProductsBalancesService);
  private readonly company = inject(CompanyData);
  private readonly product = inject(ProductData);
  private readonly promoted = inject(PromotedPageService);
  private readonly taps = inject(TapVisitService);
  private readonly encryption = inject(EncryptionService);
  private readonly dataService = inject(DataService);
  private readonly globalHandle = inject(GlobalHandleService);
  private readonly analityc = inject(AnalitycUsecase);

  /** Undefined until it is loaded, null when it is unreadable. */
  readonly customer = signal<CustomerProfile | null | undefined>(undefined);
  readonly companies = signal<readonly CompanyOption[]>([]);
  readonly companyId = signal<string | undefined>(undefined);
  /** Of all companies, in the bank's order. */
  private readonly products = signal<readonly ProductWithBalances[]>([]);
  /** False when the balances could not be loaded. */
  readonly showBalances = signal(true);
  /** False while loading. It stays false when the products could not be loaded, and the placeholders stay too. */
  readonly loaded = signal(false);
  /** Whether operations were active when the user pulled the page. If only the balances fail, they stay so. */
  private wereActive = false;

  /** None of the companies has a product. */
  readonly isEmpty = computed(() => this.loaded() && !this.products().length);
  readonly companyProducts = computed(() => this.products().filter(({ company }) => company.id === this.companyId()));

  /** `afresh` also deletes the stored products, which other pages use. Ends when the home can show everything. */
  load(afresh: boolean): Observable<void> {
    return defer(() => this.prepare(afresh)).pipe(
      switchMap(() => forkJoin([this.productsBalances.load(), this.loadCompany(), this.loadCustomer()])),
      switchMap(([answer]) => this.show(answer)),
    );
  }

  /** Makes the next load request everything again, also the dollar rate. */
  forget(): void {
    this.wereActive ||= this.dataService.accountExist;
    for (const reset of [productReset(), balancesReset(), exchangeByCompanyReset()]) this.store.dispatch(reset);
  }

  async choose({ value, object }: CompanyOption): Promise<void> {
    const isOther = value !== this.companyId();
    if (isOther) {
      this.taps.end();
      this.analityc.homeEconomicGroupChange();
    }
    this.companyId.set(value);
    await this.company.keep({
      selected: value,
      shown: value,
      accountsInSoles: accountsInSoles(this.products(), value),
      ruc: object?.documentNumber,
    });
  }

  private async prepare(afresh: boolean): Promise<void> {
    this.loaded.set(false);
    // Operations are disabled until the balances are loaded.
    this.dataService.accountExist = false;
    if (afresh) await this.company.forget('products');
    // These ways back are out of date here. Otherwise a product, the token's pages or a transfer would use them later.
    await Promise.all([
      this.promoted.forgetCredits(),
      this.product.forget('origin'),
      this.affiliation.forget('isMigrating'),
      this.company.forget('target'),
    ]);
  }

  private async loadCustomer(): Promise<void> {
    this.customer.set(await this.encryption.decryptData<CustomerProfile>(CUSTOMER));
  }

  private async loadCompany(): Promise<void> {
    const { companies = [], shown: chosen } = await this.company.read('companies', 'shown');
    const shown = companies.find(({ id }) => id === chosen) ?? companies[0];
    this.companies.set(
      companies.map((company) => ({ label: company.name || '-', value: company.id, object: company })),
    );
    this.companyId.set(shown?.id);
    await this.company.keep({ selected: shown?.id, shown: shown?.id, ruc: shown?.documentNumber });
  }

  private async show({ products, failure }: LoadedProducts): Promise<void> {
    if (failure) void this.globalHandle.handleError(failure);
    if (!products) return;
    await this.company.keep({
      accountsInSoles: accountsInSoles(products, this.companyId()),
      // Accounts without a balance can still be used for operations.
      ...(failure && { products }),
    });
    this.products.set(products);
    this.showBalances.set(!failure);
    this.loaded.set(true);
    // One whose currency is missing counts too: the pickers say why it can't be used.
    if (!failure || this.wereActive) this.dataService.accountExist = products.some(isAccount);
    this.wereActive = false;
  }
}
