import { inject, Injectable } from '@angular/core';
import { ModalController } from '@ionic/angular/modal-controller';

/** Explains the first sign-in to new users. */
@Injectable({ providedIn: 'root' })
export class LoginWelcomeModalService {
  private readonly modals = inject(ModalController);

  /** Answers whether the user wants to get the password again. */
  async asksForPassword(): Promise<boolean> {
    const { LoginWelcomeModalComponent } = await import('./login-welcome-modal.component');
    const modal = await this.modals.create({
      component: LoginWelcomeModalComponent,
      cssClass: ['modal', 'login-welcome-modal'],
      backdropDismiss: false,
    });
    await modal.present();
    return (await modal.onWillDismiss()).role === 'recover';
  }
}
