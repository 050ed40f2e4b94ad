import type { Call } from './call.ts';
import type { Access, Person } from './records.ts';
import { refuse } from './refusal.ts';
import { TYPED_CODE } from './sign-in.ts';
import { keptInWorld } from './world.ts';

const TRIES = 3;
const LOCKED_FOR = 1_800_000;

const triesOf = keptInWorld(() => new Map<Access, { wrong: number; lockedUntil: number }>());

/** A code that a phone has made, marked "D", comes from the digital token; a typed one may come from either. */
const hasToken = ({ hardTokenStatus, digitalTokenStatus }: Person, tokenType?: string): boolean =>
  digitalTokenStatus === 'ACTIVE' || (hardTokenStatus === 'ACTIVE' && tokenType !== 'D');

/** Money for others needs a code of the person's token. Three wrong ones lock it for half an hour. */
export function checkToken({ world, person, body }: Call, code: unknown): void {
  if (!hasToken(person, body<{ tokenType?: string }>().tokenType))
    throw refuse('tokenmanager.verifyotp.STAT_USER_UNKNOWN');
  const tries = triesOf(world).get(person.access) ?? { wrong: 0, lockedUntil: 0 };
  triesOf(world).set(person.access, tries);
  if (tries.lockedUntil > world.now()) throw refuse('tokenmanager.verifyotp.STAT_LOCKED');
  if (code === TYPED_CODE) {
    tries.wrong = 0;
    return;
  }
  tries.wrong += 1;
  if (tries.wrong < TRIES) throw refuse('tokenmanager.verifyotp.STAT_OTP_INCORRECT');
  Object.assign(tries, { wrong: 0, lockedUntil: world.now() + LOCKED_FOR });
  throw refuse('tokenmanager.verifyotp.STAT_LOCKED');
}

/** The person behind the session proves once more who it is, before anything else of a request counts. */
export function approve(call: Call, proof: 'password' | 'password and token'): void {
  const { credentials } = call.body<{ credentials: { password: string; token?: string } }>();
  if (credentials.password !== call.person.access.password) throw refuse('InvalidPassword.core');
  if (proof === 'password and token') checkToken(call, credentials.token);
}
