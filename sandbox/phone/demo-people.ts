/*
 * Lists the people whom a visitor can sign in as, and the line that tells how. The phone page
 * draws a button for each person: the document and number become data attributes, which its script
 * hands to the automatic sign-in, and the special text stands beside them. Where tokenOf is set, a
 * tap first makes the phone that user's digital token. Passwords and the typed code come from the
 * bank's own rules, so the page shows the values that those modules define.
 */
import { CARD_PASSWORD, WEB_PASSWORD } from '../rules/seed/people.ts';
import { TYPED_CODE } from '../rules/sign-in.ts';

/**
 * The document also steers the sign-in: DNI skips the choice of a document, and Tarjeta taps the
 * card keys instead of typing the web password.
 */
export interface DemoPerson {
  /** As the sign-in page shows it. */
  readonly document: 'DNI' | 'CE' | 'Pasaporte' | 'Tarjeta';
  /**
   * Text, since it may hold letters, as in CN000001, and is typed letter by letter. The page shows
   * a card's 16 digits in groups of four.
   */
  readonly number: string;
  /**
   * An ending such as …0002 stands for a neighbour of the same length: next to 41000001 it means
   * 41000002.
   */
  readonly special: string;
  /** The phone must be this user's digital token. */
  readonly tokenOf?: string;
}

/** People at the top of the phone page. Together they have most features of the app. */
export const FIRST_PEOPLE: readonly (DemoPerson & { readonly name: string })[] = [
  {
    name: 'Rosa',
    document: 'DNI',
    number: '40000001',
    special: 'Owns four companies: accounts, dollars, payments to sign',
  },
  {
    name: 'Julio',
    document: 'DNI',
    number: '40000002',
    special: 'Runs one company. This phone makes the codes for payments',
    tokenOf: 'qno-1002',
  },
  { name: 'Víctor', document: 'DNI', number: '40000006', special: 'Signs Rosa’s large payments before they leave' },
];

/** People to sign in as, each with something special. For the phone page. */
export const DEMO_PEOPLE: readonly DemoPerson[] = [
  { document: 'DNI', number: '40000003', special: 'Six companies, each with another way in' },
  { document: 'DNI', number: '40000004', special: 'A selfie at sign-in' },
  { document: 'DNI', number: '40000005', special: 'Password expired; the recovery sends Temporal1*' },
  { document: 'DNI', number: '40000007', special: 'May only look: a term deposit and a fund' },
  { document: 'DNI', number: '40000008', special: 'Exchanges: some accounts can’t take part, $ 1,400 needs 40000009' },
  { document: 'DNI', number: '40000009', special: 'May not transfer between own accounts' },
  { document: 'DNI', number: '40000020', special: 'Two companies, with ten and with eleven products' },
  { document: 'DNI', number: '40000021', special: 'One account, and only transfers to third parties' },
  { document: 'DNI', number: '40000010', special: 'A group with a single company and three accounts' },
  { document: 'DNI', number: '41000001', special: 'Creates a first password; …0002 with a code, …0003 with a selfie' },
  {
    document: 'DNI',
    number: '41000005',
    special: 'Changes the password with this phone’s token; …0004 types a code, …0006 has none',
    tokenOf: 'qno-2205',
  },
  { document: 'DNI', number: '42000002', special: 'Forgot the password; four companies, three with an address' },
  { document: 'DNI', number: '42000003', special: 'Can’t recover a password: no address; …0004 and …0005 neither' },
  { document: 'DNI', number: '44000001', special: 'Only looks, and can block her own requests' },
  { document: 'CE', number: 'CN000001', special: 'A new company that is still being opened' },
  { document: 'Pasaporte', number: 'PA000001', special: 'Locked out of face checks' },
  { document: 'Tarjeta', number: '8000000000000001', special: 'A card without products yet' },
  {
    document: 'Tarjeta',
    number: '8000000000000002',
    special: 'Has to move to a document; …0003 may not, …0004 has one',
  },
  {
    document: 'Tarjeta',
    number: '8000000000000006',
    special: 'Moves to a document with this phone’s token; …0005 has none, …0007 no telephone',
    tokenOf: 'qno-2232',
  },
  { document: 'DNI', number: '43000001', special: 'A new company whose powers were refused; …0002 needs an adviser' },
  { document: 'DNI', number: '43000003', special: 'A new account that is ready to use', tokenOf: 'qno-2236' },
  { document: 'DNI', number: '49999016', special: 'Refused with the code of the last four digits' },
];

/**
 * The card password is spread into single characters because its keys are tapped one at a time:
 * 123 would read 1 2 3. The page adds the full stop.
 */
export const HOW_TO_SIGN_IN = `Password ${WEB_PASSWORD}, card keys ${[...CARD_PASSWORD].join(' ')}, every code ${TYPED_CODE}`;
