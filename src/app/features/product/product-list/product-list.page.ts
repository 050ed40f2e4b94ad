import { Component, computed, inject, signal } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { IonIcon } from '@ionic/angular/ion-icon';
import { IonRefresher } from '@ionic/angular/ion-refresher';
import { IonRefresherContent } from '@ionic/angular/ion-refresher-content';
import { NavController } from '@ionic/angular/nav-controller';
import { defer, of, switchMap } from 'rxjs';
import { isAccount } from '@bank/product/is-account';
import type { Product, ProductWithBalances } from '@bank/product/product';
import { productName } from '@bank/product/product-name';
import { type LoadedProducts, LoadProductsBalancesService } from '@operations/accounts/load-products-balances.service';
import { ChipsComponent } from '@operations/history/chips/chips.component';
import { NewestRequest } from '@operations/history/newest-request';
import { CompanyData } from '@session/company-data';
import { DataService } from '@session/data.service';
import { GlobalHandleService } from '@session/errors/global-handle.service';
import { mainRoutesConst } from '@shared/routes/main-routes.constants';
import { PRODUCT_TYPE } from '@shared/tables/product-type.constants';
import { HeaderComponent } from '@ui/header/header.component';
import { pageVisit } from '@ui/page/page-visit';
import { MoneyPipe } from '@ui/pipes/money.pipe';
import { OrDashPipe } from '@ui/pipes/or-dash.pipe';
import { ProductTypePipe } from '@ui/pipes/product-type.pipe';
import { ProductData } from '../product-data';
import { ProductNavigationService } from '../product-navigation.service';

/** With more products, the list starts with one type only. */
const SHOWN_TOGETHER = 10;
const { account, termDeposit, mutualFund } = PRODUCT_TYPE;

const isOf = (family: string, product: Product): boolean =>
  family === account.value ? isAccount(product) : product.type === family;

/** All products of the selected company. */
@Component({
  selector: 'qno-product-list',
  imports: [
    ChipsComponent,
    HeaderComponent,
    IonContent,
    IonIcon,
    IonRefresher,
    IonRefresherContent,
    MoneyPipe,
    ProductTypePipe,
    OrDashPipe,
  ],
  templateUrl: './product-list.page.html',
  styleUrl: './product-list.page.css',
})
export class ProductListPage {
  private readonly loader = inject(LoadProductsBalancesService);
  private readonly company = inject(CompanyData);
  private readonly data = inject(ProductData);
  private readonly dataService = inject(DataService);
  private readonly globalHandle = inject(GlobalHandleService);
  private readonly nav = inject(NavController);
  protected readonly navigation = inject(ProductNavigationService);

  private readonly products = signal<readonly ProductWithBalances[]>([]);
  protected readonly showSkeleton = signal(true);
  protected readonly productTypes = computed(() =>
    [account, termDeposit, mutualFund]
      .filter(({ value }) => this.products().some((product) => isOf(value, product)))
      .map(({ value, label }) => ({ value: value as string, text: label })),
  );
  /** The product type in the list. Undefined shows all products. */
  protected readonly family = signal<string | undefined>(undefined);
  protected readonly filterProducts = computed(() => {
    const family = this.family();
    return family === undefined ? this.products() : this.products().filter((product) => isOf(family, product));
  });
  protected readonly nameOf = productName;

  private readonly newest = new NewestRequest();
  private readonly visit = pageVisit({ enter: () => this.initData() });

  /** Shows the products that the home stored. Asks the bank only if there are none, or none with its balance. */
  private initData(): void {
    defer(() => this.stored())
      .pipe(
        switchMap((products) => (products ? of<LoadedProducts>({ products }) : this.loader.load())),
        switchMap(async (loaded) => ({ ...loaded, ...(await this.company.read('selected')) })),
        this.newest.only(),
        this.visit.whileShown(),
      )
      .subscribe(({ products = [], failure, selected }) => {
        if (failure) {
          void this.globalHandle.handlePageError(failure, {
            title: 'Productos',
            backUrl: mainRoutesConst.home.fullPath,
          });
          return;
        }
        this.products.set(products.filter(({ company }) => company.id === selected));
        this.family.set(this.products().length > SHOWN_TOGETHER ? (this.productTypes()[0]?.value ?? '') : undefined);
        this.showSkeleton.set(false);
      });
  }

  private async stored(): Promise<readonly ProductWithBalances[] | undefined> {
    await this.data.forget('origin');
    const { products } = await this.company.read('products');
    return products?.some(({ balances }) => balances.available != null) ? products : undefined;
  }

  protected async doRefresh(indicator: { complete(): Promise<void> }): Promise<void> {
    void indicator.complete();
    this.showSkeleton.set(true);
    await this.company.forget('products');
    this.initData();
  }

  /** The home then loads the balances again. */
  protected goBack(): void {
    this.dataService.accountExistHome = true;
    this.dataService.accountExist = false;
    void this.nav.navigateBack(mainRoutesConst.home.fullPath);
  }
}
