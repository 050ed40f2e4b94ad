import { Component, inject, signal } from '@angular/core';
import { NavController } from '@ionic/angular/nav-controller';
import type { ProductDetail } from '@bank/product/product-detail';
import { ProductData } from '@features/product/product-data';
import { productRoutesConst } from '@shared/routes/product-routes.constants';
import { pageVisit } from '@ui/page/page-visit';
import { DoneComponent } from '../done/done.component';

/** Tells the user that the account has a new name. */
@Component({
  selector: 'qno-confirm-account',
  imports: [DoneComponent],
  template: `
    <qno-done heading="¡Renombraste tu cuenta!" (read)="goProductDetail()">
      Tu {{ productDetail()?.description }} ahora se<br />
      visualizará con el nombre<br />
      <b>“{{ nameAccount() }}”.</b>
    </qno-done>
  `,
})
export class ConfirmAccountPage {
  private readonly data = inject(ProductData);
  private readonly nav = inject(NavController);

  protected readonly nameAccount = signal('');
  protected readonly productDetail = signal<ProductDetail | undefined>(undefined);

  constructor() {
    // The page below is the form, which would look as if the name weren't saved.
    pageVisit({ enter: () => this.read(), back: () => this.goProductDetail() });
  }

  private async read(): Promise<void> {
    const { newName, detail } = await this.data.read('newName', 'detail');
    if (!newName) return void this.nav.navigateBack(productRoutesConst.productList.fullPath);
    this.nameAccount.set(newName);
    this.productDetail.set(detail);
  }

  protected async goProductDetail(): Promise<void> {
    await this.data.forget('newName');
    const { accountId = '' } = await this.data.read('accountId');
    await this.nav.navigateBack(productRoutesConst.productDetail.fullPath.replace(':id', accountId));
  }
}
