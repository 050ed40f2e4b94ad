import { AbstractControl, ValidationErrors, ValidatorFn, Validators } from '@angular/forms';
import { REGEX } from '@shared/tables/regex.constants';

const LOCAL_PART = /^[a-zA-Z0-9`.!#$%&'*+/=?^_{|}~-]+$/;
const DOMAIN_PIECE = /^[a-zA-Z0-9]{2,}$/;

export class FormHelper {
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
