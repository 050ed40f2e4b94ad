import { inject, Injectable } from '@angular/core';
import type { ErrorRecord } from '@shared/services/alert.types';
import { ConfirmSheetService, transferSize } from '../confirm-sheet/confirm-sheet.service';
import type { TransferResult, TransferToConfirm } from '../confirm-sheet/transfer-sheet';
import { OperationConfirmModalComponent } from './operation-confirm-modal.component';

@Injectable({ providedIn: 'root' })
export class OperationConfirmService {
  private readonly sheets = inject(ConfirmSheetService);

  presentModal(data: TransferToConfirm) {
    return this.sheets.open<TransferResult<ErrorRecord>>(
      OperationConfirmModalComponent,
      { data },
      transferSize(data.transferTypeSaved),
    );
  }
}
