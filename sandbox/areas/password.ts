import { checkToken, hasToken } from '../rules/approval.ts';
import type { Area, Call } from '../rules/call.ts';
import { maskedAddress } from '../rules/e-mail.ts';
import type { Access, Person } from '../rules/records.ts';
import { refuse } from '../rules/refusal.ts';
import { WEB_PASSWORD } from '../rules/seed/people.ts';
import { checkFace, TYPED_CODE } from '../rules/sign-in.ts';
import { keptInWorld } from '../rules/world.ts';

const DAY_MS = 86_400_000;
const CODE_VALID_MS = 240_000;
const MAX_TRIES = 3;
const MAX_E_MAILS = 5;

interface MailedCode {
  readonly until: number;
  tries: number;
  readonly mails: number;
}

interface FaceRecord {
  readonly face: { readonly imageQuality: string; readonly templateSelfie: string };
}

interface NewPassword {
  readonly password: string;
  readonly credentials: { readonly token: string | null } | null;
}

interface Migration extends NewPassword {
  readonly userInfoRequestDto: { readonly fullName: string; readonly email: string; readonly phone: string };
}

const stateOf = keptInWorld(() => ({
  codes: new Map<Person, MailedCode>(),
  /** A new password. It becomes valid after an identity check. */
  waiting: new Map<Person, string>(),
  used: new Map<Access, Set<string>>(),
}));

/** The bank's rules for a web password. It doesn't rely on the app for them. */
function checkRules(password: string): void {
  const characters = [...password];
  const kinds = ['abcdefghijklmnopqrstuvwxyz', 'ABCDEFGHIJKLMNOPQRSTUVWXYZ', '0123456789', '@!#$%&/()=?+*-,_.'];
  const isLong = characters.length >= 8 && characters.length <= 25;
  const isKnown = characters.every((character) => kinds.some((kind) => kind.includes(character)));
  const isMixed = kinds.every((kind) => characters.some((character) => kind.includes(character)));
  const counts = characters.some((_, at) => isRow(password, at));
  if (!isLong || !isKnown || !isMixed || counts) throw refuse('Password.weak');
}

/** Three digits that count up, such as 123. */
const isRow = (text: string, at: number): boolean =>
  Number(text[at]) + 1 === Number(text[at + 1]) && Number(text[at]) + 2 === Number(text[at + 2]);

function adopt({ world, ledger, person }: Call, password: string): void {
  const { used, waiting } = stateOf(world);
  used.set(person.access, new Set([...(used.get(person.access) ?? []), password]));
  waiting.delete(person);
  person.access.password = password;
  person.profile.checkTerms = true;
  for (const { profile } of ledger.sharingAccess(person)) profile.passwordActive = true;
}

/** The signed-in person has passed the identity check: a waiting new password becomes valid. */
function proved(call: Call): void {
  const password = stateOf(call.world).waiting.get(call.person);
  if (password) adopt(call, password);
}

function changePassword(call: Call) {
  const { world, person, body } = call;
  const { password } = body<NewPassword>();
  checkRules(password);
  const used = stateOf(world).used.get(person.access);
  if (password === WEB_PASSWORD || password === person.access.password || used?.has(password)) {
    throw refuse('intranet.validateuser.9022');
  }
  if (person.secondProof) stateOf(world).waiting.set(person, password);
  else adopt(call, password);
  return { doubleFactorUserStatus: person.secondProof ?? 'DEFAULT' };
}

function checkMailedCode({ world, person, body }: Call) {
  const { codes } = stateOf(world);
  const sent = codes.get(person);
  if (!sent || sent.until < world.now()) throw refuse('intranet.validateuser.3004');
  if (body<{ otpValue: string }>().otpValue === TYPED_CODE) {
    codes.delete(person);
    return;
  }
  sent.tries += 1;
  if (sent.tries < MAX_TRIES) throw refuse(`intranet.validateuser.${sent.tries === 1 ? '3003' : '3006'}`);
  codes.delete(person);
  person.access.passwordLockedUntil = world.now() + DAY_MS;
  throw refuse('intranet.validateuser.3005');
}

/** Change from the card to a document: the card's password stops working, and the new password is for the document. */
function migrate(call: Call, password: string): void {
  const { person } = call;
  if (!person.migratesTo) throw refuse('ServerErrorMigration');
  const { type, number } = person.migratesTo;
  adopt(call, password);
  person.migrated = true;
  Object.assign(person.profile, { userType: type, userNumber: number, migrate: false });
}

function firstMigration(call: Call) {
  const { password, userInfoRequestDto } = call.body<Migration>();
  const { email, phone } = userInfoRequestDto;
  checkRules(password);
  migrate(call, password);
  Object.assign(call.person.profile, { email, phone });
  return null;
}

const withToken = (call: Call): void => checkToken(call, call.body<NewPassword>().credentials?.token);
/** Also on the paths for users without a token: who has one must use it. */
const withTokenIfAny = (call: Call): void => {
  if (hasToken(call.person)) withToken(call);
};

/** Identity checks after the sign-in, and changes of passwords that need them. */
export const password: Area = {
  'POST /user/api/customer/otp-generation-2fa': ({ world, person }) => {
    const { codes } = stateOf(world);
    const mails = (codes.get(person)?.mails ?? 0) + 1;
    if (mails > MAX_E_MAILS) throw refuse('intranet.validateuser.3001');
    codes.set(person, { until: world.now() + CODE_VALID_MS, tries: 0, mails });
    return { email: maskedAddress(person.profile.email), expirationTimeInSeconds: CODE_VALID_MS / 1000 };
  },
  'POST /user/api/customer/validate-otp-2fa': (call) => {
    checkMailedCode(call);
    proved(call);
    return { ok: true };
  },
  'POST /user/api/biometrics/biometric-validation-2fa': (call) => {
    const { imageQuality, templateSelfie } = call.body<FaceRecord>().face;
    checkFace(call.world, call.person, Boolean(imageQuality && templateSelfie), {
      locked: 'biometrics.error.01',
      unknown: 'biometrics.api.13.01.01',
      last: 'biometrics.error.01',
    });
    call.session.hasShownFace = true;
    proved(call);
    return null;
  },

  'POST /user/api/customer/update-profile-new': (call) => {
    // A first password needs no token code.
    if (call.person.profile.checkTerms) withTokenIfAny(call);
    return changePassword(call);
  },
  'POST /user/api/customer/update-profile-new-with-token': (call) => {
    withToken(call);
    return changePassword(call);
  },

  'POST /user/api/customer/update-profile-stock': (call) => {
    withToken(call);
    return firstMigration(call);
  },
  'POST /user/api/customer/update-profile-stock-without-token': (call) => {
    withTokenIfAny(call);
    return firstMigration(call);
  },
  // After a change with another card, the document already has a password.
  'POST /user/api/customer/logincheck': (call) => migrate(call, WEB_PASSWORD),
};
