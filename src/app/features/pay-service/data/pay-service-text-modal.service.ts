import { inject, Injectable } from '@angular/core';
import { BottomSheetService } from '@operations/bottom-sheet/bottom-sheet.service';
import { PayServiceTextModalComponent } from './pay-service-text-modal.component';

const CONTENT = 250;

@Injectable({ providedIn: 'root' })
export class PayServiceTextModalService {
  private readonly sheets = inject(BottomSheetService);

  presentModal() {
    const look = { label: 'Código de pago', content: CONTENT };
    return this.sheets.open<{ readonly success: true }>(PayServiceTextModalComponent, {}, look);
  }
}
