import { inject, Injectable } from '@angular/core';
import type { OperationTracker } from '@bank/operation';
import type { TransferDetail } from '@bank/transfer/transfer-detail';
import { FullSheetService } from '@ui/dialogs/full-sheet.service';
import type { ConstancyInputs } from './constancy-detail/constancy-detail';
import { TransferDetailData } from './transfer-detail-data';

export interface SentTransfer extends ConstancyInputs {
  /** The charge account. */
  readonly idProduct: string;
  /** Whether a history opens the sheet. It then has a button to share the receipt. */
  readonly history?: boolean;
}

/** Opens the details of a sent transfer, which it loads on the tap. */
@Injectable({ providedIn: 'root' })
export class TransferDetailService {
  private readonly data = inject(TransferDetailData);
  private readonly sheets = inject(FullSheetService);

  /** The sheet reads the bank's answers from the phone's storage. */
  async open(
    { hasReservedRate, ...transfer }: SentTransfer,
    transferDetailData: TransferDetail,
    trackerDetailData: OperationTracker | null,
  ): Promise<void> {
    if (!(await this.data.keep({ transferDetailData, trackerDetailData }))) return;
    const component = hasReservedRate
      ? import('./constancy-detail/constancy-detail-tin-modal.component').then(
          (code) => code.ConstancyDetailTinModalComponent,
        )
      : import('./constancy-detail/constancy-detail-cam-modal.component').then(
          (code) => code.ConstancyDetailCamModalComponent,
        );
    // Receipts pass their whole record. Angular fails for members that are no inputs of the sheet.
    const { transactionType, reqNumber, idProduct, sendtype, deliverySchedule, description, transfer_tc } = transfer;
    const { history, exchangeRateFlow } = transfer;
    await this.sheets.open(component, 'Detalle de transferencia', {
      transactionType,
      reqNumber,
      idProduct,
      sendtype,
      deliverySchedule,
      description,
      transfer_tc,
      history,
      exchangeRateFlow,
    });
  }
}
