import { inject, Injectable } from '@angular/core';
import type { OperationTracker } from '@bank/operation';
import type { TransferDetail } from '@bank/transfer/transfer-detail';
import { FullSheetService } from '@ui/dialogs/full-sheet.service';
import { TransferStepsService } from '../transfer-steps/transfer-steps.service';
import type { ConstancyInputs } from './constancy-detail/constancy-detail';

export interface SentTransfer extends ConstancyInputs {
  /** Charge account. */
  readonly idProduct: string;
  /** Opened from a history, the sheet also shares the receipt. */
  readonly history?: boolean;
}

/** Opens the detail of a transfer that was sent. Keep the bank's answers first and wait for it: the sheet reads them. */
@Injectable({ providedIn: 'root' })
export class TransferDetailService {
  private readonly steps = inject(TransferStepsService);
  private readonly sheets = inject(FullSheetService);

  async keep(transferDetailData: TransferDetail, trackerDetailData: OperationTracker | null): Promise<void> {
    await this.steps.keep({ transferDetailData, trackerDetailData });
  }

  async open({ hasReservedRate, ...transfer }: SentTransfer): Promise<void> {
    const component = hasReservedRate
      ? (await import('./constancy-detail/constancy-detail-tin-modal.component')).ConstancyDetailTinModalComponent
      : (await import('./constancy-detail/constancy-detail-cam-modal.component')).ConstancyDetailCamModalComponent;
    // Receipts hand over their whole record, and a sheet refuses what it doesn't know.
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
