import { Component, computed, inject, signal } from '@angular/core';
import { Router } from '@angular/router';
import { IonIcon } from '@ionic/angular/ion-icon';
import type { ProductWithBalances } from '@bank/product/product';
import { PRODUCT_DATA, PRODUCTS, SECURITY_MASK } from '@phone/storage/storage-keys.constants';
import { StorageService } from '@phone/storage/storage.service';
import { GlobalHandleService } from '@session/errors/global-handle.service';
import { productRoutesConst } from '@shared/routes/product-routes.constants';
import { CURRENCY } from '@shared/tables/currency.constants';
import { PRODUCT_TYPES } from '@shared/tables/product-type.constants';
import { COMPANY_INFO } from '@shared/texts/company-info.constants';
import { CardMessageComponent } from '@ui/card-message/card-message.component';
import { CompanyPickerComponent } from '@ui/company-picker/company-picker.component';
import { MoneyPipe } from '@ui/pipes/money.pipe';
import { ObfuscateAccountPipe } from '@ui/pipes/obfuscate-account.pipe';
import { ProductTypePipe } from '@ui/pipes/product-type.pipe';
import { HomeService } from '../home.service';
import { SECURITYMASK } from '../security-mask.constants';

const SHOWN = 4;

/** What the company in front has, and the choice of that company. */
@Component({
  selector: 'qno-home-product',
  imports: [CardMessageComponent, CompanyPickerComponent, IonIcon, MoneyPipe, ObfuscateAccountPipe, ProductTypePipe],
  templateUrl: './home-product.component.html',
  styleUrl: './home-product.component.css',
})
export class HomeProductComponent {
  private readonly storage = inject(StorageService);
  private readonly globalHandle = inject(GlobalHandleService);
  private readonly router = inject(Router);
  protected readonly home = inject(HomeService);

  protected readonly hasChoice = computed(
    () => !!this.home.customer()?.economicGroup && !!this.home.companies().length,
  );
  protected readonly products = computed(() => this.home.companyProducts().slice(0, SHOWN));
  protected readonly moreProducts = computed(() => this.home.companyProducts().length > SHOWN);

  /** Hidden until the phone has said otherwise: whoever looks over the shoulder sees nothing flash up. */
  protected readonly isSecurityMask = signal(true);
  protected readonly securityMask = computed(() => SECURITYMASK[this.isSecurityMask() ? 'active' : 'inactive']);

  protected readonly placeholders = Array.from({ length: SHOWN }, (_, index) => index);
  protected readonly phones = [COMPANY_INFO.phoneLima, COMPANY_INFO.phoneProvince];

  constructor() {
    void this.validMask();
  }

  protected async changeSecurityMask(): Promise<void> {
    this.isSecurityMask.update((hidden) => !hidden);
    await this.storage.set(SECURITY_MASK, this.isSecurityMask());
  }

  protected nameOf({ alias, description }: ProductWithBalances): string {
    return alias || (description === 'Cuenta de Ahorros' ? 'Cuenta Ahorros' : description);
  }

  /** The bank has no page for accounts in euros. */
  protected opens({ currency }: ProductWithBalances): boolean {
    return currency.code !== CURRENCY.eur.value;
  }

  protected async goProductDetail({ id, type }: ProductWithBalances): Promise<void> {
    await Promise.all([
      this.storage.set(PRODUCT_DATA.navigationHome, 'home'),
      this.storage.set(PRODUCT_DATA.navigation, this.router.url),
      this.storage.set(
        PRODUCT_DATA.productType,
        PRODUCT_TYPES.find(({ value }) => value === type),
      ),
    ]);
    await this.globalHandle.redirectTo(productRoutesConst.productDetail.fullPath.replace(':id', id));
  }

  /** Without balances the stored products hold zeros, which the list would show: it asks the bank when it finds none. */
  protected async goProductList(): Promise<void> {
    if (!this.home.showBalances()) await this.storage.remove(PRODUCTS);
    await this.router.navigateByUrl(productRoutesConst.productList.fullPath);
  }

  private async validMask(): Promise<void> {
    this.isSecurityMask.set(Boolean(await this.storage.get<boolean>(SECURITY_MASK)));
  }
}
