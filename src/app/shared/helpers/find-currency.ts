import { CURRENCY, type CurrencyRecord } from '@shared/tables/currency.constants';

/** Undefined for a code that is missing or unknown, which must not look like soles or dollars. */
export const findCurrency = (code: string | undefined): CurrencyRecord | undefined =>
  Object.values(CURRENCY).find(({ value }) => value === code);
