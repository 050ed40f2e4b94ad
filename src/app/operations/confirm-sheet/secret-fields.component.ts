import { booleanAttribute, Component, effect, inject, input, type WritableSignal } from '@angular/core';
import { FormControl, FormGroup, ReactiveFormsModule, Validators } from '@angular/forms';
import { FormHelper } from '@shared/helpers/form.helper';
import { REGEX } from '@shared/tables/regex.constants';
import { CardMessageComponent } from '@ui/card-message/card-message.component';
import { InputComponent } from '@ui/input/input.component';
import { TokenInformationService } from '../token-information-modal/token-information.service';

/** What the user types to confirm. `token` is empty when no code is needed. */
export interface TypedSecrets {
  readonly password: string;
  readonly token: string;
}

/** Text beside the token's picture. The middle part is bold. */
export const TOKEN_NOTE = [
  'Esta operación está siendo validada de forma automática con tu ',
  'Token digital',
  '.',
] as const;

export type SecretsForm = ReturnType<typeof secretsForm>;

/** The form for `qno-secret-fields`. */
export const secretsForm = () =>
  new FormGroup({
    password: new FormControl('', {
      nonNullable: true,
      validators: [Validators.required, Validators.minLength(8), Validators.maxLength(25)],
    }),
    token: new FormControl('', { nonNullable: true }),
  });

/** The web password and, if needed, the token code. A phone that is the token makes the code itself. */
@Component({
  selector: 'qno-secret-fields',
  imports: [CardMessageComponent, InputComponent, ReactiveFormsModule],
  templateUrl: './secret-fields.component.html',
  styleUrl: './secret-fields.component.css',
  host: { 'data-secret': '' },
})
export class SecretFieldsComponent {
  private readonly tokenInformation = inject(TokenInformationService);

  readonly form = input.required<SecretsForm>();
  readonly needsToken = input(false, { transform: booleanAttribute });
  readonly hasDigitalToken = input(false, { transform: booleanAttribute });
  /** Shown under the password until the user changes it. */
  readonly msgInvalidPassword = input.required<WritableSignal<string>>();
  readonly tokenNote = input<readonly [string, string, string]>(TOKEN_NOTE);

  protected readonly numeric = REGEX.numeric.reverse;

  constructor() {
    // The bank may end the phone's token while the fields are shown.
    effect(() => {
      const { token } = this.form().controls;
      token.setValidators(this.needsToken() && !this.hasDigitalToken() ? FormHelper.codeValidators(6) : null);
      token.updateValueAndValidity();
    });
  }

  protected onPasswordFocus(left: boolean): void {
    if (!left) this.msgInvalidPassword().set('');
  }

  protected async showTokenInformationModal(): Promise<void> {
    await this.tokenInformation.presentModal();
  }
}
