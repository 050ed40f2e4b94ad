import { FormControl, FormGroup, Validators } from '@angular/forms';
import { PASSWORD_PATTERN, sequenceValidator } from '@shared/tables/password.constants';

/** A new web password, typed twice. It is valid when both texts are the same and follow the bank's rules. */
export class NewPasswordForm extends FormGroup<{
  password: FormControl<string>;
  passwordConfirm: FormControl<string>;
}> {
  constructor() {
    super({ password: newPassword(), passwordConfirm: newPassword() }, ({ value }) =>
      value.password === value.passwordConfirm ? null : { samePassword: true },
    );
  }
}

function newPassword(): FormControl<string> {
  const { required, minLength, maxLength, pattern } = Validators;
  const validators = [
    required,
    minLength(8),
    maxLength(25),
    sequenceValidator({ sequence: true }),
    pattern(PASSWORD_PATTERN),
  ];
  return new FormControl('', { nonNullable: true, validators });
}
