import { Component, computed, effect, inject, signal } from '@angular/core';
import { FormControl, ReactiveFormsModule } from '@angular/forms';
import { Router } from '@angular/router';
import { IonIcon } from '@ionic/angular/ion-icon';
import type { ProductWithBalances } from '@domain/entities/product/product';
import { StorageService } from '@infra/storage.service';
import { CardMessageComponent } from '@shared/components/card-message/card-message.component';
import { SelectComponent } from '@shared/components/select/select.component';
import { MoneyPipe } from '@shared/pipes/money.pipe';
import { ObfuscateAccountPipe } from '@shared/pipes/obfuscate-account.pipe';
import { ProductTypePipe } from '@shared/pipes/product-type.pipe';
import { GlobalHandleService } from '@shared/services/global-handle.service';
import { COMPANY_INFO } from '@shared/utils/constants/company-info.constants';
import { CURRENCY } from '@shared/utils/constants/currency.constants';
import { PRODUCT_TYPES } from '@shared/utils/constants/product-type.constants';
import { productRoutesConst } from '@shared/utils/constants/routes/product-routes.constants';
import { SECURITYMASK } from '@shared/utils/constants/security-mask.constants';
import { PRODUCT_DATA, PRODUCTS, SECURITY_MASK } from '@shared/utils/constants/storage-keys.constants';
import { HomeService } from '../../home.service';

const SHOWN = 4;

/** What the company in front has, and the choice of that company. */
@Component({
  selector: 'qno-home-product',
  imports: [
    CardMessageComponent,
    IonIcon,
    MoneyPipe,
    ObfuscateAccountPipe,
    ProductTypePipe,
    ReactiveFormsModule,
    SelectComponent,
  ],
  templateUrl: './home-product.component.html',
  styleUrl: './home-product.component.css',
})
export class HomeProductComponent {
  private readonly storage = inject(StorageService);
  private readonly globalHandle = inject(GlobalHandleService);
  private readonly router = inject(Router);
  protected readonly home = inject(HomeService);

  protected readonly companyControl = new FormControl('');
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
    effect(() => this.companyControl.setValue(this.home.companyId() ?? ''));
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
