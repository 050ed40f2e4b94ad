import { Component, inject, signal } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { NavController } from '@ionic/angular/nav-controller';
import type { MovementDetail } from '@bank/product/product-movement-response';
import { productRoutesConst } from '@shared/routes/product-routes.constants';
import { FittedAmountComponent } from '@ui/fitted-amount/fitted-amount.component';
import { HeaderComponent } from '@ui/header/header.component';
import { pageVisit } from '@ui/page/page-visit';
import { DayPipe } from '@ui/pipes/day.pipe';
import { MoneyPipe } from '@ui/pipes/money.pipe';
import { TitleCasePipe } from '@ui/pipes/title-case.pipe';
import { ProductData } from '../product-data';
import { smallWordTitle } from './small-word-title';

/** All data of one movement. The previous page stored it. */
@Component({
  selector: 'qno-movement-detail',
  imports: [DayPipe, FittedAmountComponent, HeaderComponent, IonContent, MoneyPipe, TitleCasePipe],
  templateUrl: './movement-detail.page.html',
  styleUrl: './movement-detail.page.css',
})
export class MovementDetailPage {
  private readonly data = inject(ProductData);
  private readonly nav = inject(NavController);

  protected readonly movementDetail = signal<MovementDetail | undefined>(undefined);
  protected readonly titleOf = smallWordTitle;

  constructor() {
    pageVisit({ enter: () => this.getMovementDetail() });
  }

  private async getMovementDetail(): Promise<void> {
    this.movementDetail.set((await this.data.read('movement')).movement);
    if (!this.movementDetail()) await this.redirectBack();
  }

  protected async redirectBack(): Promise<void> {
    const { movementOrigin = productRoutesConst.productList.fullPath } = await this.data.read('movementOrigin');
    await this.nav.navigateBack(movementOrigin);
  }
}
