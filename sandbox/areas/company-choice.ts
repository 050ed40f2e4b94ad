import type { Area } from '../rules/call.ts';
import { refuse } from '../rules/refusal.ts';
import { askForCompany, choosing } from '../rules/sign-in.ts';

interface Choice {
  readonly userNumber: string;
  /** The pre-token of the sign-in; it travels in the body, not as a bearer. */
  readonly token: string;
  readonly userId?: string;
}

/** Between the sign-in of a person with several companies and the session in one of them. */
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
