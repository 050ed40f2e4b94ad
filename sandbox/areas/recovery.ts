import type { Area } from '../rules/call.ts';
import { refuse } from '../rules/refusal.ts';
import { MAILED_PASSWORD } from '../rules/seed/people.ts';
import { askedPeople } from '../rules/sign-in.ts';

interface Recovery {
  readonly userId?: string | null;
  /** The document type as text. */
  readonly userType: string;
  readonly userNumber: string;
  readonly recaptcha: string | null;
}

/** The last four characters of each user id. They mean "may recover" and are a decimal number in Base64. */
const MAY_RECOVER = btoa('1');

const people = (ledger: Parameters<typeof askedPeople>[0], { userType, userNumber, recaptcha }: Recovery) => {
  if (!recaptcha) throw refuse('error.captcha.login');
  return askedPeople(ledger, Number(userType), userNumber);
};

/** For a forgotten web password: shows the user's e-mail addresses, then sends a temporary password. */
export const recovery: Area = {
  'POST /user/api/excluded/reset-pre-auth': ({ ledger, body }) =>
    people(ledger, body()).map(({ profile }) => ({
      userId: profile.id + MAY_RECOVER,
      email: profile.email,
      condition: 'ACTIVE',
    })),

  'POST /user/api/excluded/reset-password': ({ ledger, body }) => {
    const request = body<Recovery>();
    const person = people(ledger, request).find(({ profile }) => profile.id === request.userId);
    if (!person) throw refuse('intranet.validateuser.9017');
    Object.assign(person.access, { password: MAILED_PASSWORD, passwordExpired: false, passwordLockedUntil: 0 });
    person.profile.passwordActive = false;
    return null;
  },
};
