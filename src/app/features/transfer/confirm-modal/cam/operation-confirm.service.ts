import { inject, Injectable } from '@angular/core';
import { BottomSheetService } from '@operations/bottom-sheet/bottom-sheet.service';
import { ConfirmSheetService } from '@operations/confirm-sheet/confirm-sheet.service';
import type { ErrorRecord } from '@shared/texts/alert.types';
import { sheetContent, type TransferResult, type TransferToConfirm } from '../transfer-sheet';
import { OperationConfirmModalComponent } from './operation-confirm-modal.component';

/** Opens the sheet that confirms a transfer between own accounts without a reserved rate. */
@Injectable({ providedIn: 'root' })
export class OperationConfirmService {
  private readonly sheets = inject(ConfirmSheetService);
  private readonly height = inject(BottomSheetService).windowHeight;

  presentModal(data: TransferToConfirm, hasDigitalToken: boolean) {
    const size = { content: sheetContent(data, hasDigitalToken), window: this.height };
    return this.sheets.open<TransferResult<ErrorRecord>>(
      OperationConfirmModalComponent,
      { data, hasDigitalToken },
      size,
    );
  }
}
