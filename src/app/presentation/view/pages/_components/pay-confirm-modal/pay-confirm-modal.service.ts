import { inject, Injectable } from '@angular/core';
import type { ServicePayment } from '@domain/entities/digital-evidence';
import type { Amount } from '@domain/entities/operation';
import type { SheetResult } from '../confirm-sheet/confirm-sheet';
import { ConfirmSheetService, WITH_CODE } from '../confirm-sheet/confirm-sheet.service';
import { PayConfirmModalComponent } from './pay-confirm-modal.component';

@Injectable({ providedIn: 'root' })
export class PayConfirmModalService {
  private readonly sheets = inject(ConfirmSheetService);

  presentModal(request: ServicePayment, total: Amount) {
    return this.sheets.open<SheetResult>(PayConfirmModalComponent, { request, total }, WITH_CODE);
  }
}
