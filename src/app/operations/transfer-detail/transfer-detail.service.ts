import { inject, Injectable } from '@angular/core';
import type { OperationTracker } from '@bank/operation';
import type { TransferDetail } from '@bank/transfer/transfer-detail';
import { FullSheetService } from '@ui/dialogs/full-sheet.service';
import type { SentTransfer } from './constancy-detail/constancy-detail-modal.component';

/** Opens the details of a sent transfer, which it loads on the tap. */
@Injectable({ providedIn: 'root' })
export class TransferDetailService {
  private readonly sheets = inject(FullSheetService);

  async open(transfer: SentTransfer, detail: TransferDetail, tracker: OperationTracker | null): Promise<void> {
    const { ConstancyDetailModalComponent } = await import('./constancy-detail/constancy-detail-modal.component');
    await this.sheets.open(ConstancyDetailModalComponent, 'Detalle de transferencia', { transfer, detail, tracker });
  }
}
