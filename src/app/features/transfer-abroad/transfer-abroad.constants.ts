import { transferAbroadRoutesConst } from '@shared/routes/transfer-abroad-routes.constants';
import { REGEX } from '@shared/tables/regex.constants';

/** The rules and error texts of a field. `patternReverse` finds the characters that it removes while the user types. */
export interface FieldRule {
  readonly minLength?: number;
  readonly maxLength: number;
  readonly msgMinlength?: string;
  readonly msgRequired: string;
  readonly msgPatern?: string;
  readonly msgMinValue?: string;
  readonly pattern: RegExp;
  readonly patternReverse?: RegExp;
}

/** Codes for a bank abroad. */
export const TRANSFER_ABROAD_CODETYPES = {
  swift: {
    value: 'SWI',
    label: 'SWIFT',
    minLength: 8,
    maxLength: 11,
    msgMinlength: 'El código SWIFT debe tener entre 8 y 11 caracteres',
    msgRequired: 'Debes ingresar un código',
    pattern: REGEX.alphanumericStrict.regular,
    patternReverse: REGEX.alphanumericStrict.reverse,
  },
  aba: {
    value: 'ABA',
    label: 'ABA',
    minLength: 9,
    maxLength: 9,
    msgMinlength: 'El código ABA debe tener 9 caracteres',
    msgRequired: 'Debes ingresar un código',
    pattern: REGEX.numeric.regular,
    patternReverse: REGEX.numeric.reverse,
  },
} as const satisfies Record<string, FieldRule & { readonly value: string; readonly label: string }>;

export const TRANSFER_ABROAD_CITY: FieldRule = {
  maxLength: 35,
  msgRequired: 'Debes ingresar una ciudad',
  pattern: REGEX.alphanumericSpecialStrict.regular,
  patternReverse: REGEX.alphanumericSpecialStrict.reverse,
};

export const TRANSFER_AMOUNT_CITY = {
  maxLength: 17,
  msgRequired: 'Debes ingresar un monto a transferir',
  msgPatern: 'El formato de valor es inválido',
  msgMinValue: 'Debes ingresar un monto a transferir',
  pattern: REGEX.numericTA.regular,
} as const satisfies FieldRule;

/** Steps of the form. `sublabel` is shown while a step is empty. */
export const TRANSFER_ABROAD_FORM = [
  {
    code: 'COMPANY',
    label: 'Datos de tu empresa',
    sublabel: 'Ingresa una empresa',
    path: transferAbroadRoutesConst.transferAbroadFormCompany.fullPath,
  },
  {
    code: 'BENEFICIARY',
    label: 'Datos del beneficiario',
    sublabel: 'Ingresa un beneficiario',
    path: transferAbroadRoutesConst.transferAbroadFormBeneficiary.fullPath,
  },
  {
    code: 'RECIPIENT',
    label: 'Datos del banco destinatario',
    sublabel: 'Ingresa un banco',
    path: transferAbroadRoutesConst.transferAbroadFormRecipient.fullPath,
  },
] as const;

/** Who pays the charges of other banks, with SWIFT's codes. */
export const RESPONSABLE_COMMISSIONS = {
  business: { value: 'OUR', description: 'Tu empresa', acronym: '(OUR)' },
  beneficiary: { value: 'SHA', description: 'El beneficiario', acronym: '(SHA)' },
} as const;

/** The price list, in dollars. M is the sent amount. The bank calculates the actual charge. */
export const TARIFFS = [
  { interval: '0-500', comision: '$25.00' },
  { interval: '501-2,000', comision: '$28.00' },
  { interval: '2,001-3,000', comision: '$30.00' },
  { interval: '3,001-5,000', comision: '$35.00' },
  { interval: '5,001-10,000', comision: '$42.00' },
  { interval: '10,001-25,000*', comision: '0.25%*M+$15.00' },
  { interval: 'De 25,001 a más**', comision: '0.13%*M+$15.00' },
] as const;
