import { Component, inject, input } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { ModalController } from '@ionic/angular/modal-controller';
import type { ProductDetail } from '@bank/product/product-detail';
import { PRODUCT_TYPE } from '@shared/tables/product-type.constants';
import { DetailRowComponent } from '@ui/detail-row/detail-row.component';
import { HeaderComponent } from '@ui/header/header.component';
import { DayPipe } from '@ui/pipes/day.pipe';
import { MoneyPipe } from '@ui/pipes/money.pipe';

/** More data about a deposit or a fund. */
@Component({
  selector: 'qno-account-detail-modal',
  imports: [DayPipe, DetailRowComponent, HeaderComponent, IonContent, MoneyPipe],
  templateUrl: './account-detail-modal.component.html',
  styles: `
    ion-content {
      --padding-start: var(--qno-edge);
      --padding-end: var(--qno-edge);
      --padding-bottom: 24px;
    }
  `,
})
export class AccountDetailModalComponent {
  private readonly modals = inject(ModalController);

  readonly accountDetail = input.required<ProductDetail>();

  protected readonly types = PRODUCT_TYPE;

  protected onClose(): void {
    void this.modals.dismiss();
  }
}
