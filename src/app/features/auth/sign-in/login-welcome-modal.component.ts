import { Component, inject } from '@angular/core';
import { IonIcon } from '@ionic/angular/ion-icon';
import { ModalController } from '@ionic/angular/modal-controller';
import { ButtonComponent } from '@ui/button/button.component';

@Component({
  selector: 'qno-login-welcome-modal',
  imports: [ButtonComponent, IonIcon],
  templateUrl: './login-welcome-modal.component.html',
  styleUrl: './login-welcome-modal.component.css',
})
export class LoginWelcomeModalComponent {
  private readonly modals = inject(ModalController);

  protected close(role?: 'recover'): void {
    void this.modals.dismiss(undefined, role);
  }
}
