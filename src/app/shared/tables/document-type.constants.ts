/*
 * Holds the rules and Spanish texts for the number and password fields of each identity document.
 * A record spreads the shared login values and one pair of character patterns, then adds its own
 * code, lengths and messages; `vkt` takes only the patterns and writes its login values itself.
 * The patterns come from `REGEX` and accept an empty text, so presence and length need their own
 * checks. The array at the end repeats code, label and request word for four of the documents, so
 * a change to one of these belongs in both places.
 */
import { REGEX } from './regex.constants';

/** A kind of identity document, with the rules and messages of its number and password fields. */
export interface DocumentTypeRecord {
  /** The bank's code. */
  readonly value: number;
  readonly label: string;
  /** The word for it in transfer requests. */
  readonly documentType: string;
  readonly placeholder: string;
  /**
   * Empty for `vkt`, which is also absent from `DOCUMENT_TYPES_ARRAY`.
   */
  readonly placeholderTransfer: string;
  /**
   * Follows the patterns: `tel` for the documents with digits only, `text` for those that also
   * take letters.
   */
  readonly type: 'tel' | 'text';
  /**
   * Equal to `maxLength` where the length is fixed, such as 8 for `dni`. The messages spell out
   * the same numbers, so they must change together.
   */
  readonly minLength: number;
  readonly maxLength: number;
  readonly valueInitial: string;
  /**
   * Empty where the number is not grouped. The mask of `vkt` is 19 characters long for 16 digits,
   * and `pattern` refuses blanks, so lengths and pattern apply to the number without its spaces.
   */
  readonly mask: string;
  readonly pattern: RegExp;
  /**
   * Matches only a disallowed ending: `123a` becomes `123`, but `12a3` stays as it is and is left
   * for `pattern` to refuse.
   */
  readonly patternReverse: RegExp;
  readonly msgMinlength: string;
  readonly msgMaxlength: string;
  readonly msgPattern: string;
  readonly msgRequired: string;
  readonly pwdMinLength: number;
  readonly pwdMaxLength: number;
  readonly pwdMsgMinlength: string;
  readonly pwdMsgMaxlength: string;
}

/**
 * The expressions are shared objects. They have no `g` flag, so `test` keeps no position between
 * calls and sharing them has no side effects.
 */
const NUMERIC = { pattern: REGEX.numeric.regular, patternReverse: REGEX.numeric.reverse };
const ALPHANUMERIC = { pattern: REGEX.alphanumericStrict.regular, patternReverse: REGEX.alphanumericStrict.reverse };
/**
 * Spread first in a record, so that a field written there would win. The password limits 8 and 25
 * match `PASSWORD_PATTERN`.
 */
const DOCUMENT_LOGIN = {
  valueInitial: '',
  mask: '',
  msgRequired: 'Debes ingresar un número de documento',
  pwdMinLength: 8,
  pwdMaxLength: 25,
  pwdMsgMinlength: 'La contraseña debe tener mínimo 8 caracteres',
  pwdMsgMaxlength: 'La contraseña debe tener máximo 25 caracteres',
};

export const DOCUMENT_TYPE = {
  dni: {
    ...DOCUMENT_LOGIN,
    ...NUMERIC,
    value: 1,
    label: 'DNI',
    documentType: 'DNI',
    placeholder: 'Ingresa tu DNI',
    placeholderTransfer: 'Ingresar DNI',
    type: 'tel',
    minLength: 8,
    maxLength: 8,
    msgMinlength: 'El DNI debe tener 8 dígitos',
    msgMaxlength: 'El DNI debe tener 8 dígitos',
    msgPattern: 'El DNI debe ser numérico',
  },
  ruc: {
    ...DOCUMENT_LOGIN,
    ...NUMERIC,
    value: 2,
    label: 'RUC',
    documentType: 'RUC',
    placeholder: 'Ingresa tu RUC',
    placeholderTransfer: 'Ingresar RUC',
    type: 'tel',
    minLength: 11,
    maxLength: 11,
    msgMinlength: 'El RUC debe tener 11 dígitos',
    msgMaxlength: 'El RUC debe tener 11 dígitos',
    msgPattern: 'El RUC debe ser numérico',
  },
  cex: {
    ...DOCUMENT_LOGIN,
    ...ALPHANUMERIC,
    value: 3,
    label: 'CE',
    documentType: 'CE',
    placeholder: 'Ingresa tu CE',
    placeholderTransfer: 'Ingresar CE',
    type: 'text',
    minLength: 4,
    maxLength: 11,
    msgMinlength: 'El CE debe tener entre 4 y 11 dígitos',
    msgMaxlength: 'El CE debe tener entre 4 y 11 dígitos',
    msgPattern: 'El CE debe ser alfanumérico',
  },
  pex: {
    ...DOCUMENT_LOGIN,
    ...ALPHANUMERIC,
    value: 5,
    label: 'Pasaporte',
    documentType: 'PASSPORT',
    placeholder: 'Ingresa tu Pasaporte',
    placeholderTransfer: 'Ingresar Pasaporte',
    type: 'text',
    minLength: 7,
    maxLength: 12,
    msgMinlength: 'El pasaporte debe tener entre 7 y 12 dígitos',
    msgMaxlength: 'El pasaporte debe tener entre 7 y 12 dígitos',
    msgPattern: 'El pasaporte debe ser alfanumérico',
  },
  /** The business card, with its own 4-character password. */
  vkt: {
    ...NUMERIC,
    value: 99,
    label: 'Tarjeta Vektal Empresarial',
    documentType: 'Tarjeta Vektal Empresarial',
    placeholder: 'Ingresa tu VKT',
    placeholderTransfer: '',
    type: 'tel',
    minLength: 16,
    maxLength: 16,
    valueInitial: '8000',
    mask: '0000 0000 0000 0000',
    msgMinlength: 'La VKT debe tener 16 dígitos',
    msgMaxlength: 'La VKT debe tener 16 dígitos',
    msgPattern: 'La VKT debe ser numérico',
    msgRequired: 'Debes ingresar un número VKT',
    pwdMinLength: 4,
    pwdMaxLength: 4,
    pwdMsgMinlength: 'La contraseña debe tener 4 caracteres',
    pwdMsgMaxlength: 'La contraseña debe tener 4 caracteres',
  },
} as const satisfies Record<string, DocumentTypeRecord>;

/** Finds a document's word for transfer requests by its code, and its code by its label. */
export const DOCUMENT_TYPES_ARRAY = [
  { value: 2, label: 'RUC', documentType: 'RUC' },
  { value: 1, label: 'DNI', documentType: 'DNI' },
  { value: 3, label: 'CE', documentType: 'CE' },
  { value: 5, label: 'Pasaporte', documentType: 'PASSPORT' },
] as const satisfies readonly Pick<DocumentTypeRecord, 'value' | 'label' | 'documentType'>[];
