import type { ValidationErrors, ValidatorFn } from '@angular/forms';

/** What the back end takes as an internet-banking password. */
export const PASSWORD_PATTERN =
  /^(?=.*[a-z])(?=.*[A-Z])(?=.*[0-9])(?=.*[@!#$%&/()=?+*,_.-])[a-zA-Z0-9@!#$%&/()=?+*,_.-]{8,25}$/;

export interface PasswordRole {
  readonly label: string;
  readonly pattern?: RegExp;
  /** Judged by the function `sequence` instead of a pattern. */
  readonly sequence?: true;
  readonly validate: boolean;
}

/** The checklist under a new password. It guides; `PASSWORD_PATTERN` also refuses blanks and accented letters. */
export const PASSWORD_ROLES: readonly PasswordRole[] = [
  { label: 'Entre 8 y 25 caracteres', pattern: /^.{8,25}$/, validate: false },
  { label: 'Al menos 1 letra minúscula', pattern: /[a-z]/, validate: false },
  { label: 'Al menos 1 letra MAYÚSCULA', pattern: /[A-Z]/, validate: false },
  { label: 'Al menos 1 número', pattern: /[0-9]/, validate: false },
  { label: 'No más de 2 números consecutivos', sequence: true, validate: false },
  { label: 'Al menos 1 símbolo @ ! # $ % & / ( ) = ? + * - , _ .', pattern: /[@!#$%&/()=?+*,_.-]/, validate: false },
];

/** The checklist as a typed password meets it. */
export function passwordRoles(value: string | null | undefined): readonly PasswordRole[] {
  const typed = value ?? '';
  return PASSWORD_ROLES.map((role) => ({
    ...role,
    validate: role.sequence ? sequence(typed) : (role.pattern?.test(typed) ?? false),
  }));
}

/** Whether a value has digits, but no three that count up without a gap. Counting down or repeating is allowed. */
export function sequence(value: string | null | undefined): boolean {
  return !!value && /[0-9]/.test(value) && !/012|123|234|345|456|567|678|789/.test(value);
}

/** The same as a form rule; an empty field is left to the required rule. */
export function sequenceValidator(error: ValidationErrors): ValidatorFn {
  return ({ value }) => (!value || sequence(value) ? null : error);
}
