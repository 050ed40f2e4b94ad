import type { Area } from '../rules/call.ts';
import { validationKey } from '../rules/digital-evidence.ts';
import { refuse } from '../rules/refusal.ts';
import { openSeal, sealPublicKey, type Seal } from '../rules/seal.ts';
import { newKeypad, takeSignIn, type SignInRecord } from '../rules/sign-in.ts';

/** The first sign-in with a document is encrypted. A sign-in with a card, and every repeated sign-in, are not. */
function readSignIn(body: unknown, isSealed: boolean): SignInRecord {
  if (isSealed) {
    try {
      return openSeal(body as Seal) as SignInRecord;
    } catch {
      throw refuse('Seal.broken');
    }
  }
  const record = body as SignInRecord;
  const { typeLogin, otp, twoFactorAuth } = record.credentials;
  if (typeLogin !== '1' && !otp && !twoFactorAuth) throw refuse('Seal.missing');
  return record;
}

export const authentication: Area = {
  'GET /authentication/api/excluded/maintenanceservice': () => null,
  'GET /authentication/api/excluded/keys': ({ world }) => newKeypad(world),
  'POST /authentication/api/excluded/ecies/key/public': () => ({ publicKey: sealPublicKey() }),

  'POST /authentication/api/auth/login': ({ world, header, body }) => {
    const outcome = takeSignIn(world, readSignIn(body(), header('x-cipher-with') === 'ecies'));
    return 'profile' in outcome ? world.sessions.open(outcome) : outcome;
  },

  'POST /authentication/api/excluded/refresh/token': ({ world, bearer }) => world.sessions.renew(bearer),

  'POST /authentication/api/auth/logout': async ({ world, bearer, header }) => {
    await world.sessions.close(header('access-token') || bearer);
    return null;
  },

  'GET /authentication/api/validation-key/get': ({ world, person }) => validationKey(world, person),
};
