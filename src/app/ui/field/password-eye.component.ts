import { Component, model } from '@angular/core';
import { IonIcon } from '@ionic/angular/ion-icon';

/** Button to show and hide a password. The text box keeps the focus, so the phone's keyboard stays open. */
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
