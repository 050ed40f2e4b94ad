import { type AbstractControl, FormControl, FormGroup, type ValidationErrors, Validators } from '@angular/forms';
import type { Recipient } from '../abroad-records';
import { TRANSFER_ABROAD_CITY, TRANSFER_ABROAD_CODETYPES } from '../transfer-abroad.constants';
import { REGEX } from '@shared/tables/regex.constants';

export type CodeType = Recipient['codeType'];

const { required, minLength, maxLength, pattern } = Validators;

/** The rule for the bank's code. Without a type there is none. */
export const codeRule = (type: CodeType | undefined) =>
  Object.values(TRANSFER_ABROAD_CODETYPES).find(({ value }) => value === type?.value);

function codeValidator(code: AbstractControl<string>): ValidationErrors | null {
  const rule = codeRule(code.parent?.get('codeType')?.value as CodeType);
  return rule
    ? (minLength(rule.minLength)(code) ?? maxLength(rule.maxLength)(code) ?? pattern(rule.pattern)(code))
    : null;
}

/** Fields of one bank. The type is before the code, which is checked with it. */
export const createBankGroup = () =>
  new FormGroup({
    name: new FormControl('', {
      nonNullable: true,
      validators: [required, maxLength(100), pattern(REGEX.alphanumericSpecialStrict.regular)],
    }),
    country: new FormControl<Recipient['country']>(null, required),
    city: new FormControl('', {
      nonNullable: true,
      validators: [required, maxLength(TRANSFER_ABROAD_CITY.maxLength), pattern(TRANSFER_ABROAD_CITY.pattern)],
    }),
    codeType: new FormControl<CodeType>(null, required),
    code: new FormControl('', { nonNullable: true, validators: [required, codeValidator] }),
  });
export type BankGroup = ReturnType<typeof createBankGroup>;
