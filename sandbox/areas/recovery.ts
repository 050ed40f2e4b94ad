/*
 * Resets a forgotten web password in two requests. The first lists the users of a document with
 * their masked addresses, and the second gives the chosen user a temporary password. Both find
 * people in the same way and need a filled captcha field.
 */
import type { Area } from '../rules/call.ts';
import { maskedAddress } from '../rules/e-mail.ts';
import { refuse } from '../rules/refusal.ts';
import { MAILED_PASSWORD } from '../rules/seed/people.ts';
import { askedPeople } from '../rules/sign-in.ts';

interface Recovery {
  /**
   * Needed only by the second request, to choose one of the listed users.
   */
  readonly userId?: string | null;
  /** The document type as text. */
  readonly userType: string;
  readonly userNumber: string;
  readonly recaptcha: string | null;
}

const people = (ledger: Parameters<typeof askedPeople>[0], { userType, userNumber, recaptcha }: Recovery) => {
  if (!recaptcha) throw refuse('error.captcha.login');
  return askedPeople(ledger, Number(userType), userNumber);
};

/** For a forgotten web password: shows the user's e-mail addresses, then sends a temporary password. */
export const recovery: Area = {
  'POST /user/api/excluded/reset-pre-auth': ({ ledger, body }) =>
    people(ledger, body()).map(({ profile, recoveryStatus = 1 }) => ({
      // The last four characters are the status, a decimal number in Base64.
      userId: profile.id + btoa(String(recoveryStatus)),
      ...(profile.email && { email: maskedAddress(profile.email) }),
      condition: 'ACTIVE',
    })),

  'POST /user/api/excluded/reset-password': ({ ledger, body }) => {
    const request = body<Recovery>();
    // Compares with the plain profile id. The first answer appended four characters, such as MQ==
    // for status 1, and an id that still has them finds nobody.
    const person = people(ledger, request).find(({ profile }) => profile.id === request.userId);
    // No match, no address and a status other than 1 all end in the same refusal. The default of 1
    // must agree with the one in the first request.
    if (!person?.profile.email || (person.recoveryStatus ?? 1) !== 1) {
      throw refuse('Recovery.impossible', {
        shortMessage: 'No pudimos enviar tu contraseña',
        message: 'Este usuario no tiene un correo registrado. Solicita a tu usuario administrador que lo actualice.',
      });
    }
    Object.assign(person.access, { password: MAILED_PASSWORD, passwordExpired: false, passwordLockedUntil: 0 });
    // The access data is changed once, but each person who shares it has a separate profile, so
    // the flag has to be cleared on every one.
    for (const { profile } of ledger.sharingAccess(person)) profile.passwordActive = false;
    return null;
  },
};
