import { Component, input } from '@angular/core';
import type { ProductDetail } from '@bank/product/product-detail';
import { PRODUCT_TYPE } from '@shared/tables/product-type.constants';
import { DetailRowComponent } from '@ui/detail-row/detail-row.component';
import { FullSheetComponent } from '@ui/dialogs/full-sheet.component';
import { DayPipe } from '@ui/pipes/day.pipe';
import { MoneyPipe } from '@ui/pipes/money.pipe';
import { UnitPipe } from '@ui/pipes/unit.pipe';

/** More data about a deposit or a fund. */
@Component({
  selector: 'qno-account-detail-modal',
  imports: [DayPipe, DetailRowComponent, FullSheetComponent, MoneyPipe, UnitPipe],
  templateUrl: './account-detail-modal.component.html',
})
export class AccountDetailModalComponent {
  readonly accountDetail = input.required<ProductDetail>();

  protected readonly types = PRODUCT_TYPE;
}
