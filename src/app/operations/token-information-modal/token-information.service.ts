import { inject, Injectable } from '@angular/core';
import { ModalController } from '@ionic/angular/modal-controller';
import type { OverlayEventDetail } from '@ionic/core/components';
import { TokenInformationModalComponent } from './token-information-modal.component';

/** Opens the explanation of where to find a token code. */
@Injectable({ providedIn: 'root' })
export class TokenInformationService {
  private readonly modals = inject(ModalController);

  /** Answers when the modal starts to close. */
  async presentModal(): Promise<OverlayEventDetail> {
    const modal = await this.modals.create({
      component: TokenInformationModalComponent,
      htmlAttributes: { 'aria-label': '¿Cómo generar mi clave?' },
    });
    const closing = modal.onWillDismiss();
    await modal.present();
    return closing;
  }
}
