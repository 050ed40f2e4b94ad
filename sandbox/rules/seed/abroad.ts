/** Banks of the countries marked `aba` also have an ABA number. */
export const COUNTRIES: readonly { readonly code: string; readonly name: string; readonly aba: boolean }[] = [
  { code: 'DE', name: 'Alemania', aba: false },
  { code: 'AR', name: 'Argentina', aba: false },
  { code: 'BO', name: 'Bolivia', aba: false },
  { code: 'BR', name: 'Brasil', aba: false },
  { code: 'CL', name: 'Chile', aba: false },
  { code: 'CN', name: 'China', aba: false },
  { code: 'CO', name: 'Colombia', aba: false },
  { code: 'KR', name: 'Corea del Sur', aba: false },
  { code: 'EC', name: 'Ecuador', aba: false },
  { code: 'ES', name: 'España', aba: false },
  { code: 'US', name: 'Estados Unidos', aba: true },
  { code: 'FR', name: 'Francia', aba: false },
  { code: 'IT', name: 'Italia', aba: false },
  { code: 'JP', name: 'Japón', aba: false },
  { code: 'MX', name: 'México', aba: false },
  { code: 'PA', name: 'Panamá', aba: false },
  { code: 'GB', name: 'Reino Unido', aba: false },
];

export const countryName = (code: string): string => COUNTRIES.find((country) => country.code === code)?.name ?? code;

/** With "OTR" the user must type a text. */
export const REASONS = [
  { code: 'IMP', name: 'Importación de bienes' },
  { code: 'SER', name: 'Pago de servicios' },
  { code: 'PRE', name: 'Devolución de préstamo' },
  { code: 'REG', name: 'Regalías y licencias' },
  { code: 'OTR', name: 'Otros' },
] as const;

/** Fees in dollars, by amount: up to a limit, a part of the amount plus a fixed price. */
export const TARIFFS = [
  { upTo: 500, part: 0, price: 25 },
  { upTo: 2_000, part: 0, price: 28 },
  { upTo: 3_000, part: 0, price: 30 },
  { upTo: 5_000, part: 0, price: 35 },
  { upTo: 10_000, part: 0, price: 42 },
  { upTo: 25_000, part: 0.0025, price: 15 },
  { upTo: Infinity, part: 0.0013, price: 15 },
] as const;
