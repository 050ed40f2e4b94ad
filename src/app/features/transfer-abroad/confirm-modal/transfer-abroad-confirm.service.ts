/*
 * Hands the transfer to the confirm component as its input and opens it in a sheet that asks for a
 * code. The caller gets the sheet's result, from which it learns whether the transfer was sent.
 */
import { inject, Injectable } from '@angular/core';
import { BottomSheetService } from '@operations/bottom-sheet/bottom-sheet.service';
import type { SheetResult } from '@operations/confirm-sheet/confirm-sheet';
import { ConfirmSheetService } from '@operations/confirm-sheet/confirm-sheet.service';
import {
  TransferAbroadConfirmModalComponent,
  type TransferAbroadToConfirm,
} from './transfer-abroad-confirm-modal.component';

/** Opens the sheet that confirms a transfer abroad. */
@Injectable({ providedIn: 'root' })
export class TransferAbroadConfirmService {
  private readonly sheets = inject(ConfirmSheetService);
  private readonly height = inject(BottomSheetService).windowHeight;

  presentModal(payload: TransferAbroadToConfirm) {
    // The key must be the name of the component's required input.
    const props = { request: payload };
    return this.sheets.openWithCode<SheetResult>(TransferAbroadConfirmModalComponent, props, this.height);
  }
}
