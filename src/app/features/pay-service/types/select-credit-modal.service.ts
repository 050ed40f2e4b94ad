import { inject, Injectable } from '@angular/core';
import { BottomSheetService } from '@operations/bottom-sheet/bottom-sheet.service';
import { type CreditChoice, SelectCreditModalComponent } from './select-credit-modal.component';

const CONTENT_HEIGHT = 230;

@Injectable({ providedIn: 'root' })
export class SelectCreditModalService {
  private readonly sheets = inject(BottomSheetService);

  /** Answers when the sheet starts to close. There is no `data` when the user pulled it down. */
  presentModal() {
    return this.sheets.open<CreditChoice>(
      SelectCreditModalComponent,
      {},
      { label: '¿Qué deseas hacer?', content: CONTENT_HEIGHT },
    );
  }
}
