import { inject, Injectable } from '@angular/core';
import type { SaveMoneyExchangeRequest } from '@bank/evidence/digital-evidence';
import type { Amount } from '@bank/operation';
import { BottomSheetService } from '@operations/bottom-sheet/bottom-sheet.service';
import { ConfirmSheetService, SHEET_CONTENT } from '@operations/confirm-sheet/confirm-sheet.service';
import { MoneyExchangeConfirmModalComponent, type MoneyExchangeResult } from './money-exchange-confirm-modal.component';

/** Opens the sheet that confirms a money exchange. The password is enough for it. */
@Injectable({ providedIn: 'root' })
export class MoneyExchangeConfirmService {
  private readonly sheets = inject(ConfirmSheetService);
  private readonly height = inject(BottomSheetService).windowHeight;

  /** `calculated` is the amount that the user did not type. */
  presentModal(request: SaveMoneyExchangeRequest, calculated?: Amount) {
    const size = { content: SHEET_CONTENT.password, window: this.height };
    return this.sheets.open<MoneyExchangeResult>(MoneyExchangeConfirmModalComponent, { request, calculated }, size);
  }
}
