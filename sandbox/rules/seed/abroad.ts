/** Codes of all countries. */
const CODES =
  'AD AE AF AG AI AL AM AO AQ AR AS AT AU AW AX AZ BA BB BD BE BF BG BH BI BJ BL BM BN BO BQ BR BS BT ' +
  'BV BW BY BZ CA CC CD CF CG CH CI CK CL CM CN CO CR CU CV CW CX CY CZ DE DJ DK DM DO DZ EC EE EG EH ' +
  'ER ES ET FI FJ FK FM FO FR GA GB GD GE GF GG GH GI GL GM GN GP GQ GR GS GT GU GW GY HK HM HN HR HT ' +
  'HU ID IE IL IM IN IO IQ IR IS IT JE JM JO JP KE KG KH KI KM KN KP KR KW KY KZ LA LB LC LI LK LR LS ' +
  'LT LU LV LY MA MC MD ME MF MG MH MK ML MM MN MO MP MQ MR MS MT MU MV MW MX MY MZ NA NC NE NF NG NI ' +
  'NL NO NP NR NU NZ OM PA PE PF PG PH PK PL PM PN PR PS PT PW PY QA RE RO RS RU RW SA SB SC SD SE SG ' +
  'SH SI SJ SK SL SM SN SO SR SS ST SV SX SY SZ TC TD TF TG TH TJ TK TL TM TN TO TR TT TV TW TZ UA UG ' +
  'UM US UY UZ VA VC VE VG VI VN VU WF WS YE YT ZA ZM ZW';
/** Banks there also have an ABA number. */
const WITH_ABA = ['US', 'PR', 'VI', 'GU', 'AS', 'MP'];
/**
 * Gives the names in Spanish, the language of the other texts here. One instance serves the whole
 * list.
 */
const names = new Intl.DisplayNames('es', { type: 'region' });

/**
 * Sorted by the Spanish name, not by code: DE ("Alemania") comes before AR ("Argentina"). The
 * Spanish collation keeps accented letters beside their plain forms, where a comparison by
 * character code would put them after Z. The list is built once, when the module loads, and `aba`
 * is true just for the codes in `WITH_ABA`.
 */
export const COUNTRIES: readonly { readonly code: string; readonly name: string; readonly aba: boolean }[] =
  CODES.split(' ')
    .map((code) => ({ code, name: names.of(code) ?? code, aba: WITH_ABA.includes(code) }))
    .sort((a, b) => a.name.localeCompare(b.name, 'es'));

/**
 * Codes must match exactly, in capitals: "DE" gives "Alemania", while "de" or an unlisted code
 * comes back unchanged, so there is text to show in either case.
 */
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
