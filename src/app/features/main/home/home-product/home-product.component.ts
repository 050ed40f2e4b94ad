import { Component, computed, inject, signal } from '@angular/core';
import { Router } from '@angular/router';
import { IonIcon } from '@ionic/angular/ion-icon';
import { productName } from '@bank/product/product-name';
import { ProductNavigationService } from '@features/product/product-navigation.service';
import { SECURITY_MASK } from '@phone/storage/storage-keys.constants';
import { StorageService } from '@phone/storage/storage.service';
import { productRoutesConst } from '@shared/routes/product-routes.constants';
import { CardMessageComponent } from '@ui/card-message/card-message.component';
import { CompanyPickerComponent } from '@ui/company-picker/company-picker.component';
import { PhoneBankingComponent } from '@ui/phone-banking/phone-banking.component';
import { MoneyPipe } from '@ui/pipes/money.pipe';
import { OrDashPipe } from '@ui/pipes/or-dash.pipe';
import { ObfuscateAccountPipe } from '@ui/pipes/obfuscate-account.pipe';
import { ProductTypePipe } from '@ui/pipes/product-type.pipe';
import { SectionHeadingComponent } from '@ui/section-heading/section-heading.component';
import { HomeService } from '../home.service';
import { SECURITYMASK } from '../security-mask.constants';

const SHOWN_PRODUCTS = 4;

/** Shows the products of the chosen company, and lets the user choose another one. */
@Component({
  selector: 'qno-home-product',
  imports: [
    CardMessageComponent,
    CompanyPickerComponent,
    IonIcon,
    MoneyPipe,
    ObfuscateAccountPipe,
    PhoneBankingComponent,
    ProductTypePipe,
    SectionHeadingComponent,
    OrDashPipe,
  ],
  templateUrl: './home-product.component.html',
  styleUrl: './home-product.component.css',
})
export class HomeProductComponent {
  private readonly storage = inject(StorageService);
  private readonly router = inject(Router);
  protected readonly home = inject(HomeService);
  protected readonly navigation = inject(ProductNavigationService);
  protected readonly nameOf = productName;

  protected readonly hasChoice = computed(
    () => !!this.home.customer()?.economicGroup && !!this.home.companies().length,
  );
  protected readonly products = computed(() => this.home.companyProducts().slice(0, SHOWN_PRODUCTS));
  protected readonly moreProducts = computed(() => this.home.companyProducts().length > SHOWN_PRODUCTS);

  /** Balances are hidden until the stored setting is loaded, so that they never appear by mistake. */
  protected readonly isSecurityMask = signal(true);
  protected readonly securityMask = computed(() => SECURITYMASK[this.isSecurityMask() ? 'active' : 'inactive']);

  protected readonly placeholders = Array.from({ length: SHOWN_PRODUCTS }, (_, index) => index);

  constructor() {
    void this.validMask();
  }

  protected async changeSecurityMask(): Promise<void> {
    this.isSecurityMask.update((hidden) => !hidden);
    await this.storage.set(SECURITY_MASK, this.isSecurityMask());
  }

  protected async goProductList(): Promise<void> {
    await this.router.navigateByUrl(productRoutesConst.productList.fullPath);
  }

  private async validMask(): Promise<void> {
    this.isSecurityMask.set(Boolean(await this.storage.get<boolean>(SECURITY_MASK)));
  }
}
