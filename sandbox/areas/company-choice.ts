import type { Area } from '../rules/call.ts';
import { refuse } from '../rules/refusal.ts';
import { askForCompany, choosing } from '../rules/sign-in.ts';

interface Choice {
  readonly userNumber: string;
  /** The token for choosing a company. It is part of the body, not a bearer token. */
  readonly token: string;
  readonly userId?: string;
}

/** For a user with several companies: the steps between the sign-in and the session. */
export const companyChoice: Area = {
  'POST /user/api/excluded/pre-auth': ({ world, ledger, body }) => {
    const { token, userNumber } = body<Choice>();
    return choosing(world, token, userNumber).map((person) => ({
      companyName: ledger.companiesOf(person)[0]?.name,
      userId: person.profile.id,
    }));
  },

  'POST /user/api/excluded/otp-generator': ({ world, body }) => {
    const { token, userNumber, userId } = body<Choice>();
    const person = choosing(world, token, userNumber).find(({ profile }) => profile.id === userId);
    if (!person) throw refuse('intranet.validateuser.9017');
    return askForCompany(world, person);
  },
};
