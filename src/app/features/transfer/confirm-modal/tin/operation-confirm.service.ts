import { inject, Injectable } from '@angular/core';
import type { ApiRefusal } from '@bank/api-answer';
import { ConfirmSheetService, transferSize } from '@operations/confirm-sheet/confirm-sheet.service';
import type { TransferResult, TransferToConfirm } from '../transfer-sheet';
import { OperationConfirmModalComponent } from './operation-confirm-modal.component';

@Injectable({ providedIn: 'root' })
export class OperationConfirmService {
  private readonly sheets = inject(ConfirmSheetService);

  presentModal(data: TransferToConfirm) {
    return this.sheets.open<TransferResult<ApiRefusal>>(
      OperationConfirmModalComponent,
      { data },
      transferSize(data.transferTypeSaved),
    );
  }
}
