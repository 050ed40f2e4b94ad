import type { ValidationErrors, ValidatorFn } from '@angular/forms';

/** What the bank accepts as a web password. */
export const PASSWORD_PATTERN =
  /^(?=.*[a-z])(?=.*[A-Z])(?=.*[0-9])(?=.*[@!#$%&/()=?+*,_.-])[a-zA-Z0-9@!#$%&/()=?+*,_.-]{8,25}$/;

export interface PasswordRole {
  readonly label: string;
  readonly pattern?: RegExp;
  /** Checked by the function `sequence` instead of a pattern. */
  readonly sequence?: true;
  readonly validate: boolean;
}

/** The checklist under a new password. `PASSWORD_PATTERN` is stricter: it also refuses blanks and accented letters. */
export const PASSWORD_ROLES: readonly PasswordRole[] = [
  { label: 'Entre 8 y 25 caracteres', pattern: /^.{8,25}$/, validate: false },
  { label: 'Al menos 1 letra minúscula', pattern: /[a-z]/, validate: false },
  { label: 'Al menos 1 letra MAYÚSCULA', pattern: /[A-Z]/, validate: false },
  { label: 'Al menos 1 número', pattern: /[0-9]/, validate: false },
  { label: 'No más de 2 números consecutivos', sequence: true, validate: false },
  { label: 'Al menos 1 símbolo @ ! # $ % & / ( ) = ? + * - , _ .', pattern: /[@!#$%&/()=?+*,_.-]/, validate: false },
];

/** The checklist, with what the typed password already fulfils. */
export function passwordRoles(value: string | null | undefined): readonly PasswordRole[] {
  const typed = value ?? '';
  return PASSWORD_ROLES.map((role) => ({
    ...role,
    validate: role.sequence ? sequence(typed) : (role.pattern?.test(typed) ?? false),
  }));
}

/** True for a value with digits, none of them in a row such as 123. Rows such as 321 and 111 are allowed. */
export function sequence(value: string | null | undefined): boolean {
  return !!value && /[0-9]/.test(value) && !/012|123|234|345|456|567|678|789/.test(value);
}

/** The same as a form rule. An empty field passes: only the required rule reports it. */
export function sequenceValidator(error: ValidationErrors): ValidatorFn {
  return ({ value }) => (!value || sequence(value) ? null : error);
}
