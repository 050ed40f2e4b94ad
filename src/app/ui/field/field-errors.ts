import type { ValidationErrors } from '@angular/forms';

/** The error text for each rule. A rule without a text shows no error. */
export interface FieldTexts {
  readonly msgRequired?: string;
  readonly msgMinValue?: string;
  readonly msgMaxValue?: string;
  readonly msgMinlength?: string;
  readonly msgMaxlength?: string;
  readonly msgPattern?: string;
}

export const FIELD_TEXTS = {
  msgRequired: 'El campo es obligatorio',
  msgMinlength: 'Ingrese mínimo {requiredLength} caracteres',
  msgMaxlength: 'Ingrese máximo {requiredLength} caracteres',
  msgPattern: 'El formato del valor es inválido',
} as const satisfies FieldTexts;

export const EMAIL_TEXTS = {
  ...FIELD_TEXTS,
  msgRequired: 'Debes ingresar un correo electrónico',
  msgPattern: 'Ingresa un correo electrónico válido',
} as const satisfies FieldTexts;

/** The texts of the broken rules. The text about wrong characters is left out when the length is wrong too. */
export function fieldErrors(errors: ValidationErrors | null, texts: FieldTexts): string[] {
  if (!errors) return [];
  const { required, min, max, minlength, maxlength, pattern, emailCustom } = errors;
  const length = minlength ?? maxlength;
  return [
    required && texts.msgRequired,
    min && texts.msgMinValue,
    max && texts.msgMaxValue,
    length && (minlength ? texts.msgMinlength : texts.msgMaxlength)?.replace('{requiredLength}', length.requiredLength),
    !length && (pattern || emailCustom) && texts.msgPattern,
  ].filter(Boolean);
}
