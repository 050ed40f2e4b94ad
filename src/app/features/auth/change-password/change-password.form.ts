/*
 * Holds the new password, the two consents and a token code. The code starts without validators
 * and is checked only once requireToken is called, since not every user has to type one.
 */
import { FormControl, FormGroup, Validators } from '@angular/forms';
import { FormHelper } from '@shared/helpers/form.helper';
import { NewPasswordForm } from '../new-password/new-password.form';

export class ChangePasswordForm extends FormGroup<{
  newPassword: NewPasswordForm;
  termsAndPolicies: FormControl<boolean>;
  authorizedData: FormControl<boolean>;
  token: FormControl<string>;
}> {
  /** `isChange`: the user has accepted the terms with an earlier password. */
  constructor(isChange: boolean) {
    super({
      newPassword: new NewPasswordForm(),
      termsAndPolicies: new FormControl(isChange, { nonNullable: true, validators: Validators.requiredTrue }),
      authorizedData: new FormControl(false, { nonNullable: true }),
      token: new FormControl('', { nonNullable: true }),
    });
  }

  requireToken(): void {
    const { token } = this.controls;
    token.setValidators(FormHelper.codeValidators(6));
    // setValidators alone doesn't check the value again, so the form would keep its old validity.
    token.updateValueAndValidity();
  }
}
