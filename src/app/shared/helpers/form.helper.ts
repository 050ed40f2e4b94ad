import { AbstractControl, FormControl, FormGroup, ValidationErrors, ValidatorFn, Validators } from '@angular/forms';
import { REGEX } from '@shared/tables/regex.constants';

const LOCAL_PART = /^[a-zA-Z0-9`.!#$%&'*+/=?^_{|}~-]+$/;
const DOMAIN_PIECE = /^[a-zA-Z0-9]{2,}$/;

export class FormHelper {
  /** Shows the errors of required fields left empty, at any depth. Other errors wait until the user leaves the field. */
  static validateAllFormFields<Group extends FormGroup>(form: Group): Group {
    for (const control of Object.values<AbstractControl>(form.controls)) {
      if (control instanceof FormGroup) {
        FormHelper.validateAllFormFields(control);
      } else if (control instanceof FormControl && control.errors?.['required']) {
        control.markAsDirty({ onlySelf: true });
        control.markAsTouched({ onlySelf: true });
        control.updateValueAndValidity();
      }
    }
    return form;
  }

  /** Rules of a field for a code with this number of digits. */
  static codeValidators(digits: number): ValidatorFn[] {
    const { required, minLength, maxLength, pattern } = Validators;
    return [required, minLength(digits), maxLength(digits), pattern(REGEX.numeric.regular)];
  }

  /** An empty address passes: only the required rule reports it. */
  static emailValidator(): ValidatorFn {
    return ({ value }: AbstractControl<string | null>): ValidationErrors | null => {
      if (!value) return null;
      const [localPart = '', domain = '', ...more] = value.split('@');
      const valid = !more.length && LOCAL_PART.test(localPart) && domain.split('.').every((p) => DOMAIN_PIECE.test(p));
      return valid ? null : { emailCustom: true };
    };
  }
}
