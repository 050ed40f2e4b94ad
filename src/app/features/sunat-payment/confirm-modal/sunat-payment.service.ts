import { inject, Injectable } from '@angular/core';
import type { SunatPaymentToSave } from '@bank/sunat/save-request';
import type { SheetResult } from '@operations/confirm-sheet/confirm-sheet';
import { ConfirmSheetService, WITH_CODE } from '@operations/confirm-sheet/confirm-sheet.service';
import { SunatPaymentConfirmModalComponent } from './sunat-payment-confirm-modal.component';

@Injectable({ providedIn: 'root' })
export class SunatPaymentService {
  private readonly sheets = inject(ConfirmSheetService);

  presentModal(request: SunatPaymentToSave) {
    return this.sheets.open<SheetResult>(SunatPaymentConfirmModalComponent, { request }, WITH_CODE);
  }
}
