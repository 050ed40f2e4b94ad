import { inject, Injectable } from '@angular/core';
import type { SavePaymentServiceRequest } from '@bank/evidence/digital-evidence';
import type { Amount } from '@bank/operation';
import { BottomSheetService } from '@operations/bottom-sheet/bottom-sheet.service';
import type { SheetResult } from '@operations/confirm-sheet/confirm-sheet';
import { ConfirmSheetService } from '@operations/confirm-sheet/confirm-sheet.service';
import { PayConfirmModalComponent } from './pay-confirm-modal.component';

/** Opens the sheet that confirms a payment of bills. Each visit of the confirmation page has its own instance. */
@Injectable()
export class PayConfirmModalService {
  private readonly sheets = inject(ConfirmSheetService);
  private readonly height = inject(BottomSheetService).windowHeight;

  /** The sheet shows the `totals`, because the bills in the request have no currency. */
  presentModal(request: SavePaymentServiceRequest, totals: readonly Amount[] = []) {
    return this.sheets.openWithCode<SheetResult>(PayConfirmModalComponent, { request, totals }, this.height);
  }
}
