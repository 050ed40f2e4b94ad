import { inject, Injectable } from '@angular/core';
import { ConfirmSheetService, transferSize } from '@operations/confirm-sheet/confirm-sheet.service';
import type { ErrorRecord } from '@shared/texts/alert.types';
import type { TransferResult, TransferToConfirm } from '../transfer-sheet';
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
