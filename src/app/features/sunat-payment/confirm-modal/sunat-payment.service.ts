import { inject, Injectable } from '@angular/core';
import type { SunatPaymentToSave } from '@bank/sunat/save-request';
import { BottomSheetService } from '@operations/bottom-sheet/bottom-sheet.service';
import type { SheetResult } from '@operations/confirm-sheet/confirm-sheet';
import { ConfirmSheetService } from '@operations/confirm-sheet/confirm-sheet.service';
import { SunatPaymentConfirmModalComponent } from './sunat-payment-confirm-modal.component';

/** Opens the sheet that confirms a tax payment. */
@Injectable({ providedIn: 'root' })
export class SunatPaymentService {
  private readonly sheets = inject(ConfirmSheetService);
  private readonly height = inject(BottomSheetService).windowHeight;

  presentModal(payload: SunatPaymentToSave) {
    const props = { request: payload };
    return this.sheets.openWithCode<SheetResult>(SunatPaymentConfirmModalComponent, props, this.height);
  }
}
