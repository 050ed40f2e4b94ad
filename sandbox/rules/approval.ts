import type { Call } from './call.ts';
import type { Access, PersonTokens } from './records.ts';
import { refuse } from './refusal.ts';
import { TYPED_CODE } from './sign-in.ts';
import { keptInWorld } from './world.ts';

const MAX_TRIES = 3;
const LOCK_MS = 1_800_000;

const triesOf = keptInWorld(() => new Map<Access, { wrong: number; lockedUntil: number }>());

/** "D" marks a code that the phone has made. A typed code may come from the digital or from a physical token. */
export const hasToken = ({ hardTokenStatus, digitalTokenStatus }: PersonTokens, tokenType?: string): boolean =>
  digitalTokenStatus === 'ACTIVE' || (hardTokenStatus === 'ACTIVE' && tokenType !== 'D');

/** Sending money to others needs a token code. Three wrong codes lock the token for half an hour. */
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
  if (tries.wrong < MAX_TRIES) throw refuse('tokenmanager.verifyotp.STAT_OTP_INCORRECT');
  Object.assign(tries, { wrong: 0, lockedUntil: world.now() + LOCK_MS });
  throw refuse('tokenmanager.verifyotp.STAT_LOCKED');
}

/** Checks the password and the token code of a request, before anything else. */
export function approve(call: Call, proof: 'password' | 'password and token'): void {
  const { credentials } = call.body<{ credentials: { password: string; token?: string } }>();
  if (credentials.password !== call.person.access.password) throw refuse('InvalidPassword.core');
  if (proof === 'password and token') checkToken(call, credentials.token);
}
