export interface CurrencyRecord {
  readonly value: string;
  readonly description: string;
  readonly code: string;
  readonly src: string;
}

/** Currencies of the bank's products: `value` is for requests, `code` is shown before an amount, `src` is the flag. */
export const CURRENCY = {
  usd: { value: 'USD', description: 'Dólares', code: '$', src: './assets/icon/usa.svg' },
  pen: { value: 'PEN', description: 'Soles', code: 'S/', src: './assets/icon/pen.svg' },
  eur: { value: 'EUR', description: 'Euros', code: '€', src: '' },
} as const satisfies Record<string, CurrencyRecord>;

export type CurrencyCode = (typeof CURRENCY)[keyof typeof CURRENCY]['value'];

export interface CurrencyOption {
  readonly label: string;
  readonly value: { readonly alias: string };
  readonly object: { readonly icon: string; readonly alias: string; readonly code: string };
}

/** Currencies that the user can choose in a money exchange. */
export const CURRENCYOPTIONS = [
  { label: 'Dólares', value: { alias: 'USD' }, object: { icon: './assets/icon/usa.svg', alias: 'Dólares', code: '$' } },
  { label: 'Soles', value: { alias: 'PEN' }, object: { icon: './assets/icon/pen.svg', alias: 'Soles', code: 'S/' } },
] as const satisfies readonly CurrencyOption[];
