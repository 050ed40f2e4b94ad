import { Component, model } from '@angular/core';
import { IonIcon } from '@ionic/angular/ion-icon';

/** Shows and hides a password. The text box beside it keeps the focus, and with it the phone's keyboard. */
@Component({
  selector: 'qno-password-eye',
  imports: [IonIcon],
  template: `
    <button
      type="button"
      [attr.aria-label]="revealed() ? 'Ocultar contraseña' : 'Mostrar contraseña'"
      (mousedown)="$event.preventDefault()"
      (click)="revealed.set(!revealed())"
    >
      <ion-icon [src]="'assets/icon/' + (revealed() ? 'eye-lash' : 'eye') + '.svg'" aria-hidden="true" />
    </button>
  `,
  styles: `
    button {
      display: flex;
      align-items: center;
      justify-content: center;
      width: 100%;
      min-height: inherit;
      color: var(--qno-ink-2);
      font-size: 24px;
    }
  `,
})
export class PasswordEyeComponent {
  readonly revealed = model(false);
}
