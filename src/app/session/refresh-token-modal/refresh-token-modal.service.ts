import { inject, Injectable } from '@angular/core';
import { ModalController } from '@ionic/angular/modal-controller';

const loadComponent = () => import('./refresh-token-modal.component');

/** Asks an inactive user whether to stay signed in. Only one such dialog can be open. */
@Injectable({ providedIn: 'root' })
export class RefreshTokenModalService {
  private readonly modals = inject(ModalController);
  private modal?: HTMLIonModalElement;
  private opening = false;

  /** Loads the code of the dialog, so that it also opens offline. */
  static async preload(): Promise<void> {
    await loadComponent();
  }

  /** `timer`: seconds to answer. Ends when the dialog is closed, or at once when one is already open. */
  async presentModal(timer: number): Promise<void> {
    if (this.opening || this.modal?.isConnected) return;
    this.opening = true;
    try {
      const { RefreshTokenModalComponent } = await loadComponent();
      this.modal = await this.modals.create({
        component: RefreshTokenModalComponent,
        componentProps: { timer },
        cssClass: ['modal', 'refresh-token-modal', 'modal-priority'],
        id: 'refresh',
        backdropDismiss: false,
        htmlAttributes: { 'aria-label': '¿Sigues ahí?' },
      });
      await this.modal.present();
    } finally {
      this.opening = false;
    }
    await this.modal.onDidDismiss();
    this.modal = undefined;
  }
}
