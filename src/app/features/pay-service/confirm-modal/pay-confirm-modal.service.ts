import { inject, Injectable } from '@angular/core';
import type { ServicePayment } from '@bank/evidence/digital-evidence';
import type { Amount } from '@bank/operation';
import type { SheetResult } from '@operations/confirm-sheet/confirm-sheet';
import { ConfirmSheetService, WITH_CODE } from '@operations/confirm-sheet/confirm-sheet.service';
import { PayConfirmModalComponent } from './pay-confirm-modal.component';

@Injectable({ providedIn: 'root' })
export class PayConfirmModalService {
  private readonly sheets = inject(ConfirmSheetService);

  presentModal(request: ServicePayment, totals: readonly Amount[]) {
    return this.sheets.open<SheetResult>(PayConfirmModalComponent, { request, totals }, WITH_CODE);
  }
}
