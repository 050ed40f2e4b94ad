import { randomInt } from 'node:crypto';
import { hasToken } from '../rules/approval.ts';
import type { Area, Call } from '../rules/call.ts';
import type { Person } from '../rules/records.ts';
import { refuse } from '../rules/refusal.ts';
import { checkFace, TYPED_CODE } from '../rules/sign-in.ts';
import { keptInWorld } from '../rules/world.ts';

interface Enrolment {
  readonly face: { readonly imageQuality: string; readonly templateSelfie: string };
}

/** How many digital tokens a person has had. */
const assignmentsOf = keptInWorld(() => new Map<Person, number>());

const hardSerial = ({ profile }: Person): string => `FT${profile.id.padStart(8, '0')}`;
const digitalSerial = ({ world, person }: Call): string =>
  `DT${person.profile.id.padStart(8, '0')}${assignmentsOf(world).get(person) ?? 0}`;

/** 21 digits. They start like all other codes here, so nobody has to read an e-mail. */
const newActivationCode = (): string => TYPED_CODE + Array.from({ length: 15 }, () => randomInt(10)).join('');

function checkOwner({ person, param }: Call): void {
  if (param('userID') !== person.profile.id) throw refuse('NotAllowed', {}, 403);
}

/** Gives the person a new digital token. The old one stops working at once, before a phone has the new one. */
function assign(call: Call): { readonly serialNumber: string } {
  const { world, person } = call;
  if (!person.profile.allowDigitalToken) throw refuse('Token.notAllowed', {}, 403);
  assignmentsOf(world).set(person, (assignmentsOf(world).get(person) ?? 0) + 1);
  person.digitalTokenStatus = 'ASSIGNED';
  person.digitalTokenObservation = undefined;
  return { serialNumber: digitalSerial(call) };
}

/** The phone as a person's digital token. */
export const token: Area = {
  'POST /user/api/customer/has-token': ({ person }) => ({ hasTokenActive: hasToken(person) }),
  'POST /user/api/customer/digital-token-status': ({ person }) => ({ status: person.digitalTokenStatus }),

  'POST /user/api/customer/user/{userID}': (call) => {
    checkOwner(call);
    const { person } = call;
    return {
      tokens: [
        {
          type: 'HARD',
          status: person.hardTokenStatus,
          serialNumber: hardSerial(person),
          observation: person.hardTokenObservation ?? '',
        },
        {
          type: 'DIGITAL',
          status: person.digitalTokenStatus,
          serialNumber: digitalSerial(call),
          observation: person.digitalTokenObservation ?? '',
        },
      ],
    };
  },

  // The person gets the activation code by e-mail.
  'POST /user/api/token/digital/assign': assign,

  'POST /user/api/biometrics/enroll-express': (call) => {
    const { imageQuality, templateSelfie } = call.body<Enrolment>().face;
    checkFace(call.world, call.person, Boolean(imageQuality && templateSelfie), {
      locked: '13.01.06',
      unknown: '13.02.04',
      last: '13.01.06',
    });
    return { user: { token: newActivationCode(), ...assign(call) } };
  },

  // A phone makes its codes from the token that it has, and only the newest token is valid. The request may come twice,
  // because the first answer can get lost.
  'POST /user/api/token/digital/affiliate': (call) => {
    const { derivationCode } = call.body<{ derivationCode?: string }>();
    const isNewest = derivationCode?.split('-')[0] === digitalSerial(call);
    if (call.person.digitalTokenStatus === ' ' || !isNewest) throw refuse('Token.notAssigned');
    call.person.digitalTokenStatus = 'ACTIVE';
    return null;
  },

  'POST /user/api/customer/{userID}/unassign-digital-token': (call) => {
    checkOwner(call);
    const { tokenSeries } = call.body<{ reporting: { tokenSeries: string } }>().reporting;
    if (tokenSeries !== digitalSerial(call)) throw refuse('Token.unknown');
    call.person.digitalTokenStatus = ' ';
    return null;
  },
};
