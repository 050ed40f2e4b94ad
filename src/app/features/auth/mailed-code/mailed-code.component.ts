import { Component, input, output } from '@angular/core';
import { FormControl, ReactiveFormsModule } from '@angular/forms';
import { REGEX } from '@shared/tables/regex.constants';
import { CardMessageComponent } from '@ui/card-message/card-message.component';
import { InputComponent } from '@ui/input/input.component';
import type { CodeClocks } from './code-clocks';

/** The field for a code from an e-mail, with the links for another code and for signing out. */
@Component({
  selector: 'qno-mailed-code',
  imports: [CardMessageComponent, InputComponent, ReactiveFormsModule],
  template: `
    <div data-secret>
      <qno-input
        type="tel"
        label="Ingresa tu código de verificación"
        maxlength="6"
        msgRequired="Debes ingresar un código de verificación"
        msgMinlength="El código de verificación debe tener 6 dígitos"
        msgMaxlength="El código de verificación debe tener 6 dígitos"
        [keyboardPattern]="numeric"
        [formControl]="control()"
      />
      <button
        type="button"
        class="text-link"
        [attr.aria-disabled]="clocks().otpGeneratorBloqued() > 0"
        (click)="resend.emit()"
      >
        Reenviar código
      </button>
    </div>
    <qno-card-message>
      Tu sesión expira en <span class="amount">{{ clocks().sessionExpired() }}</span> segundos. Si deseas puedes elegir
      <button type="button" class="text-link" (click)="logout.emit()">Cerrar sesión</button>.
    </qno-card-message>
  `,
  styles: `
    :host {
      display: grid;
      gap: 24px;
    }
  `,
})
export class MailedCodeComponent {
  readonly control = input.required<FormControl<string>>();
  readonly clocks = input.required<CodeClocks>();
  /** Also emits while it is too early for another code. */
  readonly resend = output();
  readonly logout = output();

  protected readonly numeric = REGEX.numeric.reverse;
}
