import { inject, Injectable } from '@angular/core';
import type { ModalOptions } from '@ionic/core/components';
import { SheetOpenerService } from '@ui/dialogs/sheet-opener.service';

/** Explains the first sign-in to new users. */
@Injectable({ providedIn: 'root' })
export class LoginWelcomeModalService {
  private readonly sheets = inject(SheetOpenerService);

  /** Answers whether the user wants to get the password again. */
  async asksForPassword(): Promise<boolean> {
    const opened = await this.sheets.open(this.sheet());
    return (await opened?.closing)?.role === 'recover';
  }

  private async sheet(): Promise<ModalOptions> {
    const { LoginWelcomeModalComponent } = await import('./login-welcome-modal.component');
    return {
      component: LoginWelcomeModalComponent,
      cssClass: ['modal', 'login-welcome-modal'],
      backdropDismiss: false,
    };
  }
}
