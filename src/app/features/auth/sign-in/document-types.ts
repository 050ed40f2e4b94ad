import { type ValidatorFn, Validators } from '@angular/forms';
import { DOCUMENT_TYPE, type DocumentTypeRecord } from '@shared/tables/document-type.constants';
import type { SelectOption } from '@shared/tables/select-option';

const { dni, cex, pex, vkt } = DOCUMENT_TYPE;
const OFFERED: readonly DocumentTypeRecord[] = [dni, cex, pex, vkt];

/** Documents for signing in. */
export const DOCUMENT_TYPES: readonly SelectOption<number>[] = OFFERED.map(({ label, value }) => ({ label, value }));

export const documentTypeOf = (value: number): DocumentTypeRecord | undefined =>
  OFFERED.find((type) => type.value === value);

/** Form rules for the number of such a document. */
export function documentValidators(type: DocumentTypeRecord): ValidatorFn[] {
  const { required, minLength, maxLength, pattern } = Validators;
  return [required, minLength(type.minLength), maxLength(type.maxLength), pattern(type.pattern)];
}
