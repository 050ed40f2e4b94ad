import { FormControl, FormGroup, type ValidatorFn, Validators } from '@angular/forms';
import type { CustomerProfile } from '@bank/customer/customer-profile';
import { FormHelper } from '@shared/helpers/form.helper';
import { REGEX } from '@shared/tables/regex.constants';
import { NewPasswordForm } from '../../new-password/new-password.form';

const { required, requiredTrue, minLength, maxLength, pattern } = Validators;

const text = (value = '', ...validators: ValidatorFn[]) => new FormControl(value, { nonNullable: true, validators });

/** The user's data for signing in with a document. Administrators can't change them here. */
export class MigrationDataForm extends FormGroup<{
  name: FormControl<string>;
  phone: FormControl<string>;
  email: FormControl<string>;
  newPassword: NewPasswordForm;
  token: FormControl<string>;
  termsAndPolicies: FormControl<boolean>;
  authorizedData: FormControl<boolean>;
}> {
  constructor(private readonly customer: CustomerProfile | null) {
    super({
      name: text(customer?.fullName, required, maxLength(50), pattern(REGEX.text.regular)),
      phone: text(customer?.phone, required, minLength(9), maxLength(15), pattern(REGEX.numeric.regular)),
      email: text(customer?.email, required, FormHelper.emailValidator()),
      newPassword: new NewPasswordForm(),
      token: text(),
      termsAndPolicies: new FormControl(false, { nonNullable: true }),
      authorizedData: new FormControl(false, { nonNullable: true }),
    });
    const { name, phone, email } = this.controls;
    for (const control of [name, phone, email]) {
      if (customer?.admin) control.disable();
      // The bank's own data may break the rules. The user reads at once what is wrong.
      else if (control.value && control.invalid) control.markAsTouched();
    }
  }

  /** Whether the user can continue. Without a telephone or an address in the profile, the bank has to add it first. */
  get isComplete(): boolean {
    const { customer, controls } = this;
    const { name, phone, email } = controls;
    if (customer?.phone === undefined || customer.email === undefined) return false;
    const isFirst = customer.firstInMigrationStockUser === true;
    const needed = isFirst ? [name, phone, email] : [phone, email];
    return needed.every(({ value, invalid }) => value && !invalid) && (this.valid || !isFirst);
  }

  /** The user has to accept the terms, and to type a token code if this phone doesn't make it. */
  requireConsent(typesToken: boolean): void {
    const { termsAndPolicies, token } = this.controls;
    termsAndPolicies.setValidators(requiredTrue);
    if (typesToken) token.setValidators(FormHelper.codeValidators(6));
    token.updateValueAndValidity();
    termsAndPolicies.updateValueAndValidity();
  }
}
