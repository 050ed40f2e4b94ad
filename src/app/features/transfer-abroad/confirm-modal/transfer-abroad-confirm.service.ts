import { inject, Injectable } from '@angular/core';
import type { SheetResult } from '@operations/confirm-sheet/confirm-sheet';
import { ConfirmSheetService, WITH_CODE } from '@operations/confirm-sheet/confirm-sheet.service';
import {
  TransferAbroadConfirmModalComponent,
  type TransferAbroadToConfirm,
} from './transfer-abroad-confirm-modal.component';

@Injectable({ providedIn: 'root' })
export class TransferAbroadConfirmService {
  private readonly sheets = inject(ConfirmSheetService);

  presentModal(request: TransferAbroadToConfirm) {
    return this.sheets.open<SheetResult>(TransferAbroadConfirmModalComponent, { request }, WITH_CODE);
  }
}
