import { AbstractControl, FormControl, FormGroup, ValidationErrors, ValidatorFn } from '@angular/forms';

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
