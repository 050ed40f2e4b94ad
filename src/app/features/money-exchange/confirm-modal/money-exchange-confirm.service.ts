import { inject, Injectable } from '@angular/core';
import type { MoneyExchange } from '@bank/evidence/digital-evidence';
import { ConfirmSheetService, PASSWORD_ONLY } from '@operations/confirm-sheet/confirm-sheet.service';
import { MoneyExchangeConfirmModalComponent, type MoneyExchangeResult } from './money-exchange-confirm-modal.component';

@Injectable({ providedIn: 'root' })
export class MoneyExchangeConfirmService {
  private readonly sheets = inject(ConfirmSheetService);

  presentModal(request: MoneyExchange) {
    return this.sheets.open<MoneyExchangeResult>(MoneyExchangeConfirmModalComponent, { request }, PASSWORD_ONLY);
  }
}
