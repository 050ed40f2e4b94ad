import { Component, inject, signal } from '@angular/core';
import { NavController } from '@ionic/angular/nav-controller';
import type { ProductDetail } from '@bank/product/product-detail';
import { MOVEMENT_LIST_ID, NAME_ACCOUNT, PRODUCT_DETAIL } from '@phone/storage/storage-keys.constants';
import { StorageService } from '@phone/storage/storage.service';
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
  private readonly storage = inject(StorageService);
  private readonly nav = inject(NavController);

  protected readonly nameAccount = signal<string | null | undefined>('');
  protected readonly productDetail = signal<ProductDetail | null | undefined>(undefined);

  constructor() {
    pageVisit({ enter: () => this.read() });
  }

  private async read(): Promise<void> {
    this.nameAccount.set(await this.storage.get<string>(NAME_ACCOUNT));
    this.productDetail.set(await this.storage.get<ProductDetail>(PRODUCT_DETAIL));
  }

  protected async goProductDetail(): Promise<void> {
    await this.storage.remove(NAME_ACCOUNT);
    const id = (await this.storage.get<string>(MOVEMENT_LIST_ID)) ?? '';
    await this.nav.navigateBack(productRoutesConst.productDetail.fullPath.replace(':id', id));
  }
}
