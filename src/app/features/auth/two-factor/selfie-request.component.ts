import { Component, input } from '@angular/core';
import { TruncateStringPipe } from '@ui/pipes/truncate-string.pipe';

/** Explains the selfie to a user whose phone is new to the bank. */
@Component({
  selector: 'qno-selfie-request',
  imports: [TruncateStringPipe],
  template: `
    <div class="intro">
      <img src="assets/images/selfie.svg" width="88" height="88" alt="" />
      <h1>Hola, {{ fullName() | truncateString }}</h1>
      <p>
        Estás ingresando desde un nuevo dispositivo.<br />
        Por tu seguridad, al continuar te pediremos tomarte un selfie para <b>validar tu identidad</b>.
      </p>
    </div>
  `,
  styleUrl: '../sign-in-step.css',
  styles: `
    :host {
      display: block;
      margin-block: auto;
    }
  `,
})
export class SelfieRequestComponent {
  readonly fullName = input<string>();
}
