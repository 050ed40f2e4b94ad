import { inject, Injectable } from '@angular/core';
import { BottomSheetService } from '@operations/bottom-sheet/bottom-sheet.service';
import { PayServiceTextModalComponent } from './pay-service-text-modal.component';

const CONTENT_HEIGHT = 250;

@Injectable({ providedIn: 'root' })
export class PayServiceTextModalService {
  private readonly sheets = inject(BottomSheetService);

  presentModal() {
    const look = { label: 'Código de pago', content: CONTENT_HEIGHT };
    return this.sheets.open<{ readonly success: true }>(PayServiceTextModalComponent, {}, look);
  }
}
