import { Component, computed, inject, input } from '@angular/core';
import { map } from 'rxjs';
import { ProductShareMovementRequest } from '@bank/product/product-share-movement-request';
import { ProductService } from '@bank/product/product.service';
import { ReportSheetComponent, type ReportOrder } from '@operations/history/report-sheet/report-sheet.component';
import { FILE_TYPE } from '@shared/tables/file-type.constants';
import { shownDay } from '@shared/helpers/day';
import { MESSAGE_TOAST } from '@shared/texts/message-toast.constants';
import { dateKind } from '../movement-filter.constants';

/** Lets the user get the listed movements by e-mail. */
@Component({
  selector: 'qno-movement-share-modal-modal',
  imports: [ReportSheetComponent],
  template: `
    <qno-report-sheet
      title="Compartir movimientos"
      [formats]="fileTypes"
      [filters]="filters()"
      [order]="order"
      [success]="toasts.movementShareSuccess"
      [failure]="toasts.movementShareError"
    />
  `,
})
export class MovementShareModalComponent {
  private readonly productService = inject(ProductService);

  /** Id of the list's account. */
  readonly accountIds = input.required<string>();
  readonly startDate = input.required<string>();
  readonly endDate = input.required<string>();
  readonly operationDate = input.required<boolean>();
  /** The product is a deposit or a fund. Its dates are not shown. */
  readonly validatorType = input(false);

  protected readonly fileTypes = [FILE_TYPE.pdf, FILE_TYPE.txt, FILE_TYPE.xls, FILE_TYPE.xlsOld];
  protected readonly toasts = MESSAGE_TOAST;
  protected readonly filters = computed(() => {
    const kind = dateKind(this.operationDate());
    return this.validatorType() ? [kind] : [kind, `Del ${shownDay(this.startDate())} al ${shownDay(this.endDate())}`];
  });

  protected readonly order = ({ email, fileType }: ReportOrder) => {
    const report = {
      accountIds: [{ id: this.accountIds() }],
      startDate: this.startDate(),
      endDate: this.endDate(),
      operationDate: this.operationDate(),
      type: fileType,
      email,
    };
    return this.productService
      .productShareMovements(ProductShareMovementRequest.createFormObject(report))
      .pipe(map(({ data }) => data));
  };
}
