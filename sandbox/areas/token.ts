import { randomInt } from 'node:crypto';
import type { Area, Call } from '../rules/call.ts';
import type { Person } from '../rules/records.ts';
import { refuse } from '../rules/refusal.ts';
import { checkFace } from '../rules/sign-in.ts';

interface Enrolment {
  readonly face: { readonly imageQuality: string; readonly templateSelfie: string };
}

const serialOf = (kind: 'HARD' | 'DIGITAL', { profile }: Person): string =>
  `${kind === 'HARD' ? 'FT' : 'DT'}${profile.id.padStart(8, '0')}`;

function checkOwner({ person, param }: Call): void {
  if (param('userID') !== person.profile.id) throw refuse('NotAllowed', {}, 403);
}

/** The phone as a person's token. */
export const token: Area = {
  'POST /user/api/customer/has-token': ({ person }) => ({ hasTokenActive: person.hardTokenStatus === 'ACTIVE' }),
  'POST /user/api/customer/digital-token-status': ({ person }) => ({ status: person.digitalTokenStatus }),

  'POST /user/api/customer/user/{userID}': (call) => {
    checkOwner(call);
    const { person } = call;
    return {
      tokens: [
        { type: 'HARD', status: person.hardTokenStatus, serialNumber: serialOf('HARD', person), observation: '' },
        {
          type: 'DIGITAL',
          status: person.digitalTokenStatus,
          serialNumber: serialOf('DIGITAL', person),
          observation: '',
        },
      ],
    };
  },

  // The activation code goes out by e-mail: any 21 digits do here.
  'POST /user/api/token/digital/assign': ({ person }) => ({ serialNumber: serialOf('DIGITAL', person) }),

  'POST /user/api/biometrics/enroll-express': ({ world, person, body }) => {
    const { imageQuality, templateSelfie } = body<Enrolment>().face;
    checkFace(world, person, Boolean(imageQuality && templateSelfie), {
      locked: '13.01.06',
      unknown: '13.02.04',
      last: '13.01.06',
    });
    const activationCode = Array.from({ length: 21 }, () => randomInt(10)).join('');
    return { user: { token: activationCode, serialNumber: serialOf('DIGITAL', person) } };
  },

  'POST /user/api/token/digital/affiliate': ({ person, body }) => {
    if (!person.profile.allowDigitalToken || !body<{ derivationCode: string }>().derivationCode) {
      throw refuse('Token.notAllowed', {}, 403);
    }
    person.digitalTokenStatus = 'ACTIVE';
    return null;
  },

  'POST /user/api/customer/{userID}/unassign-digital-token': (call) => {
    checkOwner(call);
    call.person.digitalTokenStatus = ' ';
    return null;
  },
};
