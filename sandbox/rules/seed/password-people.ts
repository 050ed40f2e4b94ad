/*
 * Supplies companies, accounts and users for setting, changing and recovering a web password. The
 * users refer to the companies by id, and the variants differ in profile flags, token states,
 * second proof, email and recovery status.
 */
import type { Company, Person, Product } from '../records.ts';
import { company, product, USUAL_RATE } from './companies.ts';
import { access, person, WEB_PASSWORD } from './people.ts';

/** People who need a new web password, or have forgotten theirs. */

export const seedPasswordCompanies = (): Company[] => [
  company('C221', 'Librería Hoja Clara E.I.R.L.', '20992200011', USUAL_RATE),
  company('C222', 'Viveros Lomasuave S.A.C.', '20992200022', USUAL_RATE),
  company('C223', 'Cerámicas Barrofino del Norte S.R.L.', '20992200033', USUAL_RATE),
  company('C224', 'Hostal Puerta del Arenal S.A.C.', '20992200044', USUAL_RATE),
];

/**
 * One account in soles for each company, so the users here have something to see after signing in.
 */
export const seedPasswordProducts = (): Product[] => [
  product('C221', 'IMPACS', 'PEN', '200-3002210011', 1_284_050),
  product('C222', 'IMPACS', 'PEN', '200-3002220010', 845_300),
  product('C223', 'SAVINGS', 'PEN', '200-3002230019', 2_310_000),
  product('C224', 'IMPACS', 'PEN', '200-3002240018', 96_540),
];

/**
 * Both constants switch the password off; this one also has the terms still unchecked.
 */
const FIRST = { passwordActive: false, checkTerms: false } as const;
const CHANGE = { passwordActive: false } as const;

/** One user for each company, with the same document and password. */
function forgetful(emails: readonly string[]): Person[] {
  // Called once, so that all these users get the same access.
  const shared = access(WEB_PASSWORD);
  // Id and company count up together: the first email gives 2211 in C221, the fourth 2214 in C224.
  // A fifth would name C225, which isn't among the companies above.
  return emails.map((email, index) =>
    person(`${2211 + index}`, 1, '42000002', 'Nélida Aguirre Ponte', [`C${221 + index}`], {
      access: shared,
      road: 'known-device',
      profile: { email },
    }),
  );
}

/**
 * The four emails for one document cover a repeated address, a different one and an empty one. The
 * ids of the people written out must stay clear of 2211 to 2214.
 */
export const seedPasswordPeople = (): Person[] => [
  person('2201', 1, '41000001', 'Amparo Del Castillo Rivera', ['C221'], { profile: FIRST }),
  person('2202', 1, '41000002', 'Bruno Távara Luján', ['C222'], { secondProof: 'OTP_EMAIL', profile: FIRST }),
  person('2203', 1, '41000003', 'Cecilia Ormeño Zapata', ['C223'], { secondProof: 'BIOMETRIC', profile: FIRST }),
  person('2204', 1, '41000004', 'Dante Espinar Cueva', ['C224'], { profile: CHANGE }),
  person('2205', 1, '41000005', 'Elsa Maribel Pacora Ruiz', ['C221'], {
    hardTokenStatus: ' ',
    digitalTokenStatus: 'ACTIVE',
    profile: CHANGE,
  }),
  person('2206', 1, '41000006', 'Fausto Melgar Ibarra', ['C222'], { hardTokenStatus: ' ', profile: CHANGE }),
  ...forgetful(['nelida@empresa.pe', 'nelida@empresa.pe', 'gerencia@barrofino.pe', '']),
  person('2221', 1, '42000003', 'Hugo Ballón Tirado', ['C223'], { profile: { email: '' } }),
  person('2222', 1, '42000004', 'Irma Cotrina Vega', ['C224'], { recoveryStatus: 0 }),
  person('2223', 1, '42000005', 'Jorge Luis Manco Silva', ['C221'], { recoveryStatus: 5 }),
];
