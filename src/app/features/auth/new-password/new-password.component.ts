import { Component, computed, input, signal } from '@angular/core';
import { toObservable, toSignal } from '@angular/core/rxjs-interop';
import { ReactiveFormsModule } from '@angular/forms';
import { IonIcon } from '@ionic/angular/ion-icon';
import { map, startWith, switchMap } from 'rxjs';
import { passwordRoles } from '@shared/tables/password.constants';
import { InputComponent } from '@ui/input/input.component';
import type { NewPasswordForm } from './new-password.form';

/** The two fields for a new password, and the list of rules with a tick for each one that is met. */
@Component({
  selector: 'qno-new-password',
  imports: [InputComponent, IonIcon, ReactiveFormsModule],
  templateUrl: './new-password.component.html',
  styleUrl: './new-password.component.css',
})
export class NewPasswordComponent {
  readonly form = input.required<NewPasswordForm>();

  private readonly typed = toSignal(
    toObservable(this.form).pipe(
      switchMap((form) =>
        form.valueChanges.pipe(
          startWith(undefined),
          map(() => form.getRawValue()),
        ),
      ),
    ),
    { initialValue: { password: '', passwordConfirm: '' } },
  );
  protected readonly passwordRoles = computed(() => passwordRoles(this.typed().password));
  private readonly samePassword = computed(() => this.typed().password === this.typed().passwordConfirm);
  /** The user has left the second field. */
  protected readonly focusPasswordConfirm = signal(false);
  protected readonly difference = computed(() =>
    this.focusPasswordConfirm() && !this.samePassword() ? 'Esta contraseña no coincide con la anterior' : '',
  );
}
