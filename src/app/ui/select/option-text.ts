import type { SelectOption } from '@shared/tables/select-option';

/** Further fields of accounts and companies. */
interface Named {
  readonly alias?: string;
  readonly identifier?: string;
}

const named = (record: unknown): Named => (typeof record === 'object' && record !== null ? record : {});

/** Text of the chosen option in the field. */
export const shownName = ({ value, object, label }: SelectOption): string =>
  named(value).alias || named(object).alias || label;

/** First line of an option in the sheet. */
export const rowName = ({ value, object, label }: SelectOption): string =>
  named(object).alias || named(value).alias || label;

export const identifierOf = ({ value, object }: SelectOption): string | undefined =>
  named(object).identifier || named(value).identifier;
