import { Component, computed, inject, input, type OnInit, type Signal, type WritableSignal } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { FormControl, FormGroup, ReactiveFormsModule, Validators } from '@angular/forms';
import { IonContent } from '@ionic/angular/ion-content';
import { FormHelper } from '@shared/helpers/form.helper';
import { REGEX } from '@shared/tables/regex.constants';
import { ButtonComponent } from '@ui/button/button.component';
import { CardMessageComponent } from '@ui/card-message/card-message.component';
import { InputComponent } from '@ui/input/input.component';
import { TokenInformationService } from '../token-information-modal/token-information.service';

/** What the user types to confirm. `token` is empty when no code is needed. */
export interface TypedSecrets {
  readonly password: string;
  readonly token: string;
}

/** The sheet that contains the form. */
export interface ConfirmFormSheet {
  readonly shownAmount: Signal<string>;
  /** This phone is the user's digital token, so it makes the code itself. */
  readonly hasDigitalToken: Signal<boolean>;
  readonly busy: Signal<boolean>;
  /** Shown under the password until the user changes it. */
  readonly msgInvalidPassword: WritableSignal<string>;
  /** Text beside the token's picture. The middle part is bold. */
  readonly tokenNote: readonly [string, string, string];
  /** Whether the operation needs a token code. */
  needsToken(): boolean;
  onConfirm(typed: TypedSecrets): Promise<void>;
}

/** The form of all confirmation sheets: the amount, the password and, if needed, the token code. */
@Component({
  selector: 'qno-confirm-form',
  imports: [ButtonComponent, CardMessageComponent, InputComponent, IonContent, ReactiveFormsModule],
  templateUrl: './confirm-form.component.html',
  styleUrl: './confirm-form.component.css',
})
export class ConfirmFormComponent implements OnInit {
  private readonly tokenInformation = inject(TokenInformationService);

  readonly sheet = input.required<ConfirmFormSheet>();

  protected readonly form = new FormGroup({
    password: new FormControl('', {
      nonNullable: true,
      validators: [Validators.required, Validators.minLength(8), Validators.maxLength(25)],
    }),
    token: new FormControl('', { nonNullable: true }),
  });
  private readonly status = toSignal(this.form.statusChanges, { initialValue: this.form.status });
  protected readonly ready = computed(() => this.status() === 'VALID' && !this.sheet().busy());
  protected readonly numeric = REGEX.numeric.reverse;

  ngOnInit(): void {
    if (!this.sheet().needsToken() || this.sheet().hasDigitalToken()) return;
    const { token } = this.form.controls;
    token.setValidators(FormHelper.codeValidators(6));
    token.updateValueAndValidity();
  }

  protected onPasswordFocus(left: boolean): void {
    if (!left) this.sheet().msgInvalidPassword.set('');
  }

  protected async showTokenInformationModal(): Promise<void> {
    await this.tokenInformation.presentModal();
  }

  protected async onConfirm(): Promise<void> {
    if (this.ready()) await this.sheet().onConfirm(this.form.getRawValue());
  }
}
