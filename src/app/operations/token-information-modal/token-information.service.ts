import { inject, Injectable } from '@angular/core';
import type { OverlayEventDetail } from '@ionic/core/components';
import { SheetOpenerService } from '@ui/dialogs/sheet-opener.service';
import { TokenInformationModalComponent } from './token-information-modal.component';

/** Opens the explanation of where to find a token code. */
@Injectable({ providedIn: 'root' })
export class TokenInformationService {
  private readonly sheets = inject(SheetOpenerService);

  /** Answers when the modal starts to close. */
  async presentModal(): Promise<OverlayEventDetail> {
    const opened = await this.sheets.open({
      component: TokenInformationModalComponent,
      htmlAttributes: { 'aria-label': '¿Cómo generar mi clave?' },
    });
    return opened?.closing ?? {};
  }
}
