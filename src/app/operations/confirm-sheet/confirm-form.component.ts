import { Component, computed, input, type Signal, type WritableSignal } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { IonContent } from '@ionic/angular/ion-content';
import { ButtonComponent } from '@ui/button/button.component';
import { FittedAmountComponent } from '@ui/fitted-amount/fitted-amount.component';
import { SecretFieldsComponent, secretsForm, type TypedSecrets } from './secret-fields.component';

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
  imports: [ButtonComponent, FittedAmountComponent, IonContent, SecretFieldsComponent],
  templateUrl: './confirm-form.component.html',
  styleUrl: './confirm-form.component.css',
})
export class ConfirmFormComponent {
  readonly sheet = input.required<ConfirmFormSheet>();

  /** Soles and dollars have a line each. */
  protected readonly amounts = computed(() => this.sheet().shownAmount().split('\n'));
  protected readonly form = secretsForm();
  private readonly status = toSignal(this.form.statusChanges, { initialValue: this.form.status });
  protected readonly ready = computed(() => this.status() === 'VALID' && !this.sheet().busy());

  protected async onConfirm(): Promise<void> {
    if (this.ready()) await this.sheet().onConfirm(this.form.getRawValue());
  }
}
