import { inject, Injectable } from '@angular/core';
import type { Amount } from '@bank/operation';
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

  /** `calculated` is the amount of an exchange that the user did not type. */
  presentModal(data: TransferToConfirm, hasDigitalToken: boolean, calculated?: Amount) {
    const props = { data, hasDigitalToken, calculated };
    const size = { content: sheetContent(data, hasDigitalToken), window: this.height };
    return this.sheets.open<TransferResult<ErrorRecord>>(OperationConfirmModalComponent, props, size);
  }
}
