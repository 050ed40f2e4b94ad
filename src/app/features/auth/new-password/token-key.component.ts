import { Component, inject, input, output } from '@angular/core';
import { FormControl, ReactiveFormsModule } from '@angular/forms';
import { TokenInformationService } from '@operations/token-information-modal/token-information.service';
import { REGEX } from '@shared/tables/regex.constants';
import { CardMessageComponent } from '@ui/card-message/card-message.component';
import { InputComponent } from '@ui/input/input.component';

/** Asks for a token code, unless this phone is the user's digital token and makes the code itself. */
@Component({
  selector: 'qno-token-key',
  imports: [CardMessageComponent, InputComponent, ReactiveFormsModule],
  template: `
    @if (hasDigitalToken()) {
      <qno-card-message type="success" src="assets/icon/token.svg">
        Esta operación está siendo validada de forma automática con tu <b>Token digital</b>.
      </qno-card-message>
    } @else {
      <qno-input
        type="tel"
        label="Ingresa tu clave Token"
        maxlength="6"
        msgRequired="Debes ingresar tu clave Token"
        msgMinlength="La clave Token debe tener 6 dígitos"
        msgMaxlength="La clave Token debe tener 6 dígitos"
        msgPattern="Clave Token inválida"
        [keyboardPattern]="numeric"
        [formControl]="control()"
      />
      <button type="button" class="text-link" (click)="showTokenInformationModal()">
        Más información sobre el Token
      </button>
    }
  `,
  styles: `
    :host {
      display: block;
    }

    button {
      font-size: var(--qno-paragraph-2);
    }
  `,
})
export class TokenKeyComponent {
  private readonly tokenInformation = inject(TokenInformationService);

  readonly control = input.required<FormControl<string | null>>();
  readonly hasDigitalToken = input(false);
  /** The user wants to know where to find the code. */
  readonly explained = output();

  protected readonly numeric = REGEX.numeric.reverse;

  protected showTokenInformationModal(): void {
    this.explained.emit();
    void this.tokenInformation.presentModal();
  }
}
