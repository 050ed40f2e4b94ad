import { Component, inject, signal } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { FormControl, ReactiveFormsModule, Validators } from '@angular/forms';
import { IonContent } from '@ionic/angular/ion-content';
import { NavController } from '@ionic/angular/nav-controller';
import { Store } from '@ngrx/store';
import { finalize, switchMap } from 'rxjs';
import type { ProductDetail } from '@bank/product/product-detail';
import { ProductService } from '@bank/product/product.service';
import { productRenamed } from '@bank/store/home.actions';
import { ProductData } from '@features/product/product-data';
import { CompanyData } from '@session/company-data';
import { GlobalHandleService } from '@session/errors/global-handle.service';
import { accountPersonalizationRoutesConst } from '@shared/routes/account-personalization-routes.constants';
import { productRoutesConst } from '@shared/routes/product-routes.constants';
import { REGEX } from '@shared/tables/regex.constants';
import { ButtonComponent } from '@ui/button/button.component';
import { LoadingService } from '@ui/dialogs/loading.service';
import { FooterComponent } from '@ui/footer/footer.component';
import { HeaderComponent } from '@ui/header/header.component';
import { InputComponent } from '@ui/input/input.component';
import { pageVisit } from '@ui/page/page-visit';

const MAX_LENGTH = 30;

/** Lets the user rename an account. */
@Component({
  selector: 'qno-edit-account',
  imports: [ButtonComponent, FooterComponent, HeaderComponent, InputComponent, IonContent, ReactiveFormsModule],
  templateUrl: './edit-account.page.html',
  styleUrl: './edit-account.page.css',
})
export class EditAccountPage {
  private readonly productService = inject(ProductService);
  private readonly company = inject(CompanyData);
  private readonly data = inject(ProductData);
  private readonly store = inject(Store);
  private readonly globalHandle = inject(GlobalHandleService);
  private readonly loading = inject(LoadingService);
  private readonly nav = inject(NavController);

  protected readonly regex = REGEX;
  protected readonly nameAccount = new FormControl('', {
    nonNullable: true,
    validators: [Validators.required, Validators.maxLength(MAX_LENGTH), Validators.pattern(REGEX.account.regular)],
  });
  protected readonly status = toSignal(this.nameAccount.statusChanges, { initialValue: this.nameAccount.status });
  protected readonly productDetail = signal<ProductDetail | undefined>(undefined);
  private accountId = '';

  /** Going back during the save would show the old name. */
  private readonly visit = pageVisit({
    enter: () => this.read(),
    back: () => this.loading.isLoading || this.onClose(),
  });

  private async read(): Promise<void> {
    const { detail, accountId } = await this.data.read('detail', 'accountId');
    if (!accountId) return void this.nav.navigateBack(productRoutesConst.productList.fullPath);
    this.productDetail.set(detail);
    this.accountId = accountId;
  }

  /** The request goes on if the user leaves, because the app's lists need the new name too. */
  protected save(): void {
    void this.loading.show();
    const alias = this.nameAccount.value;
    this.productService
      .saveAccountAlias({ productId: this.accountId, alias })
      .pipe(
        switchMap(() => this.rename(this.accountId, alias)),
        finalize(() => void this.loading.dismiss()),
      )
      .subscribe({
        next: () => {
          if (this.visit.isShown)
            void this.nav.navigateForward(accountPersonalizationRoutesConst.confirmAccount.fullPath);
        },
        error: (failure: unknown) => void this.globalHandle.handleError(failure, true),
      });
  }

  /** Puts the new name into the loaded products, which the home, the list and the account pickers show. */
  private async rename(id: string, alias: string): Promise<void> {
    this.store.dispatch(productRenamed({ id, alias }));
    await this.data.keep({ newName: alias });
    const { products } = await this.company.read('products');
    if (!products) return;
    await this.company.keep({
      products: products.map((product) => (product.id === id ? { ...product, alias } : product)),
    });
  }

  protected onClose(): void {
    void this.nav.navigateBack(productRoutesConst.productDetail.fullPath.replace(':id', this.accountId));
  }
}
