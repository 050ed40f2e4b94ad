import { FormControl, FormGroup, Validators } from '@angular/forms';
import type { LoginForm } from '@bank/auth/login-request';
import { DOCUMENT_TYPE, type DocumentTypeRecord } from '@shared/tables/document-type.constants';
import { documentValidators } from './document-types';

/** The form of the sign-in page. Its rules depend on the kind of document. */
export class SignInForm extends FormGroup<{
  documentNumber: FormControl<string>;
  password: FormControl<LoginForm['password']>;
  documentRemember: FormControl<boolean>;
}> {
  constructor() {
    super({
      documentNumber: new FormControl('', { nonNullable: true }),
      password: new FormControl<LoginForm['password']>('', { nonNullable: true }),
      documentRemember: new FormControl(false, { nonNullable: true }),
    });
  }

  /** Empties both fields, without showing errors. */
  follow(type: DocumentTypeRecord): void {
    const { documentNumber, password } = this.controls;
    const { required, minLength, maxLength } = Validators;
    documentNumber.setValidators(documentValidators(type));
    password.setValidators([required, minLength(type.pwdMinLength), maxLength(type.pwdMaxLength)]);
    documentNumber.reset(type.valueInitial);
    password.reset(type.value === DOCUMENT_TYPE.vkt.value ? [] : '');
  }

  forgetPassword(): void {
    const { password } = this.controls;
    password.reset(typeof password.value === 'string' ? '' : []);
  }
}
