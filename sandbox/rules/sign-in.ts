import { randomUUID } from 'node:crypto';
import type { Ledger } from './ledger.ts';
import type { Person, SignIn } from './records.ts';
import { refuse } from './refusal.ts';
import { keptInWorld, type World } from './world.ts';

/** The code in every e-mail and on every physical token. */
export const TYPED_CODE = '123456';
/** The app sends this instead of a code when the bank knows the phone. */
const KNOWN_DEVICE_CODE = '407215';

const DAY_MS = 86_400_000;
const MINUTE_MS = 60_000;
const MAX_TRIES = 3;

export interface SignInRecord {
  readonly principal: string;
  readonly credentials: {
    readonly userId: string;
    readonly userType: number;
    readonly password: string | readonly string[];
    readonly recaptcha: string | null;
    readonly otp: string;
    readonly twoFactorAuth?: { readonly token: string; readonly imageQuality: string; readonly selfie: string };
    readonly keyboard?: string;
    /** "1" card, "2" document. */
    readonly typeLogin: string;
  };
}

interface Keypad {
  readonly faces: Readonly<Record<string, string>>;
  used: boolean;
}

interface Awaited {
  readonly people: readonly Person[];
  readonly until: number;
}

/** Unfinished sign-ins, with the identity check that is still missing. */
const halfWay = keptInWorld(() => ({
  keypads: new Map<string, Keypad>(),
  companyChoices: new Map<string, Awaited>(),
  selfies: new Map<string, Awaited>(),
  codes: new Map<Person, { readonly code: string; readonly until: number; tries: number }>(),
}));

/** Demo numbers that are always refused: DNI 4999 and the last four digits of the error code. */
function refuseByNumber(number: string): void {
  const digits = /^4999(\d{4})$/.exec(number)?.[1];
  if (digits) throw refuse(digits === '0000' ? 'error.captcha.login' : `intranet.validateuser.${digits}`);
}

/** The users of a document or card, unless they have to sign in with the other one. */
export function askedPeople(ledger: Ledger, type: number, number: string): Person[] {
  refuseByNumber(number);
  const people = ledger.signingIn({ type: type as SignIn['type'], number });
  const [first] = people;
  if (first?.migratesTo) {
    if (type === 0 && first.migrated) throw refuse('intranet.validateuser.9008');
    if (type !== 0 && !first.migrated) throw refuse('intranet.validateuser.9010');
  }
  return people;
}

/** A new keypad. Its codes are random and valid for one sign-in. */
export function newKeypad(world: World): { keyboard: string; keyboardData: Keypad['faces'] } {
  // Sorting by the random codes shuffles the keys.
  const keys = [...'0123456789'].map((face) => [`k${randomUUID().slice(0, 8)}`, face] as const).sort();
  const faces = Object.fromEntries(keys);
  const keyboard = randomUUID();
  halfWay(world).keypads.set(keyboard, { faces, used: false });
  return { keyboard, keyboardData: faces };
}

/** Answers a sign-in with the person, or with the next step. */
export function takeSignIn(world: World, { principal, credentials }: SignInRecord): Person | object {
  const isCard = credentials.typeLogin === '1';
  const isRepeat = Boolean(credentials.otp || credentials.twoFactorAuth);
  if (!credentials.recaptcha) throw refuse('error.captcha.login');
  const people = askedPeople(world.ledger, isCard ? 0 : credentials.userType, principal);
  checkPassword(world, people, typedPassword(world, credentials, isRepeat), isCard);
  // Until then the user may try again with the same keypad.
  const keypad = halfWay(world).keypads.get(credentials.keyboard ?? '');
  if (keypad) keypad.used = true;

  if (credentials.twoFactorAuth) return checkSelfie(world, people, credentials);
  if (credentials.otp) return checkCode(world, people, credentials);

  const [person] = people;
  if (!person) throw refuse('intranet.validateuser.9011');
  if (people.length > 1) {
    const until = world.now() + 5 * MINUTE_MS;
    const tokenMultiCompany = randomUUID();
    halfWay(world).companyChoices.set(tokenMultiCompany, { people, until });
    return { multiCompany: true, tokenMultiCompany, userName: person.profile.fullName };
  }
  return person.road === 'selfie' ? askSelfie(world, person) : person;
}

function typedPassword(world: World, { password, keyboard }: SignInRecord['credentials'], isRepeat: boolean): string {
  if (typeof password === 'string') return password;
  const keypad = halfWay(world).keypads.get(keyboard ?? '');
  if (!keypad || (keypad.used && !isRepeat)) return '';
  return password.map((code) => keypad.faces[code] ?? '?').join('');
}

function checkPassword(world: World, [person]: readonly Person[], password: string, isCard: boolean): void {
  const [wrong, locked] = isCard ? ['0014', '0041'] : ['9011', '9016'];
  if (!person) throw refuse(`intranet.validateuser.${wrong}`);
  const { access } = person;
  if (access.passwordLockedUntil > world.now()) throw refuse(`intranet.validateuser.${locked}`);
  if (password === access.password) {
    access.wrongPasswords = 0;
    if (access.passwordExpired) throw refuse('intranet.validateuser.9000');
    return;
  }
  access.wrongPasswords += 1;
  if (access.wrongPasswords < MAX_TRIES) throw refuse(`intranet.validateuser.${wrong}`);
  Object.assign(access, { wrongPasswords: 0, passwordLockedUntil: world.now() + DAY_MS });
  throw refuse(`intranet.validateuser.${locked}`);
}

function askSelfie(world: World, person: Person): object {
  if (person.access.faceLockedUntil > world.now()) throw refuse('intranet.validateuser.0290');
  const token = randomUUID();
  halfWay(world).selfies.set(token, { people: [person], until: world.now() + 10 * MINUTE_MS });
  return { twoFactorAuthInfo: { token }, fullName: person.profile.fullName };
}

/**
 * The token belongs to the person on the selfie, so another user id is refused. It can be used until it expires: the
 * app sends it again when loading the session has failed.
 */
function checkSelfie(world: World, people: readonly Person[], credentials: SignInRecord['credentials']): Person {
  const { token = '', imageQuality, selfie } = credentials.twoFactorAuth ?? {};
  const asked = halfWay(world).selfies.get(token);
  const person = asked?.people[0];
  if (!person || !people.includes(person) || asked.until < world.now()) throw refuse('SecondFactor.unknown');
  if (credentials.userId && credentials.userId !== person.profile.id) throw refuse('SecondFactor.otherCompany');

  const codes = { locked: 'intranet.validateuser.0290', unknown: 'intranet.validateuser.2002', last: '13.01.15' };
  checkFace(world, person, Boolean(imageQuality && selfie), codes);
  return person;
}

interface FaceRefusals {
  readonly locked: string;
  readonly unknown: string;
  /** The third wrong face locks the person out for a day. */
  readonly last: string;
}

/** A switch decides whether a selfie matches. An empty picture never does. */
export function checkFace(world: World, { access }: Person, isTaken: boolean, refusals: FaceRefusals): void {
  if (access.faceLockedUntil > world.now()) throw refuse(refusals.locked);
  if (world.knowsFaces && isTaken) {
    access.wrongSelfies = 0;
    return;
  }
  access.wrongSelfies += 1;
  if (access.wrongSelfies < MAX_TRIES) throw refuse(refusals.unknown);
  Object.assign(access, { wrongSelfies: 0, faceLockedUntil: world.now() + DAY_MS });
  throw refuse(refusals.last);
}

function checkCode(world: World, people: readonly Person[], { userId, otp }: SignInRecord['credentials']): Person {
  const { codes } = halfWay(world);
  const person = people.find(({ profile }) => profile.id === userId);
  const sent = person && codes.get(person);
  if (!sent || sent.until < world.now()) throw refuse('intranet.validateuser.3004');
  if (otp === sent.code) {
    codes.delete(person);
    return person;
  }
  sent.tries += 1;
  if (sent.tries < MAX_TRIES) throw refuse('intranet.validateuser.3002');
  codes.delete(person);
  throw refuse('intranet.validateuser.9016');
}

/** The users to choose from with this token, one for each company. */
export function choosing(world: World, token: string, userNumber: string): readonly Person[] {
  const choice = halfWay(world).companyChoices.get(token);
  const belongs = choice?.people.some(({ signIn }) => signIn.number === userNumber);
  if (!choice || !belongs || choice.until < world.now()) throw refuse('SessionExpired', {}, 401);
  return choice.people;
}

/** What the chosen company requires. */
export function askForCompany(world: World, person: Person): object {
  if (typeof person.road === 'object') throw refuse(person.road.refused);
  if (person.road === 'selfie') return askSelfie(world, person);
  const isKnown = person.road === 'known-device';
  const code = isKnown ? KNOWN_DEVICE_CODE : TYPED_CODE;
  halfWay(world).codes.set(person, { code, until: world.now() + 4 * MINUTE_MS, tries: 0 });
  return isKnown ? { frequentDevice: true } : { email: person.profile.email };
}
