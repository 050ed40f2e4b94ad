import { bankTime } from '../bank-time.ts';
import type { Area } from '../bank.ts';

const LOOK = ['MOVEMENT', 'CREDITS_BPE'];
const OPERATE = [
  ...LOOK,
  'OWN_TRANSFER',
  'THIRD_TRANSFER',
  'ABROAD_TRANSFER',
  'BILL_PAY',
  'EXTERNAL_PAY',
  'CREDIT_PAYMENT',
];

const executive = (name: string, phoneNumber: string, email: string) => ({ name, phoneNumber, email });
const EXECUTIVES: Readonly<Record<string, ReturnType<typeof executive>>> = {
  C1: executive('Lucía Bustamante Olaya', '900011122', 'lucia.bustamante@example.com'),
  C5: executive('Renato Cáceda Villar', '900033344', 'renato.caceda@example.com'),
};

export const user: Area = {
  'POST /user/api/customer/me/growth': ({ person }) => person.profile,

  'POST /user/api/company': ({ ledger, person }) =>
    ledger.companiesOf(person).map(({ id, name, documentType, documentNumber }) => ({
      id,
      name,
      documentType,
      documentNumber,
    })),

  // Most companies have only the bank's own desk, under whose name the app shows no executive.
  'POST /user/api/company/broker': ({ person }) =>
    EXECUTIVES[person.companyIds[0] ?? ''] ?? { name: 'Solución Tervana', phoneNumber: '', email: '' },

  'POST /user/api/form/save': () => null,

  'POST /user/api/menu/permissions': ({ person: { profile } }) =>
    profile.admin || profile.representativeLegal ? OPERATE : LOOK,

  'POST /user/api/customer/tutorial-request': ({ person: { tutorialDone } }) => ({ tutorialDone }),
  'POST /user/api/customer/tutorial-done': ({ person }) => ({ tutorialDone: (person.tutorialDone = true) }),

  'POST /user/api/onboarding/tracking/status': ({ world, person }) =>
    person.trays.map(({ trayName, trayStatus, daysAgo }) => ({
      trayName,
      trayStatus,
      createdDate: bankTime(world.now(), daysAgo),
      powerObservationCode: null,
    })),

  'POST /user/api/biometrics/validate': ({ world, person }) => ({
    isLocked: person.access.faceLockedUntil > world.now(),
  }),

  'POST /user/api/customer/digital-token-status': ({ person }) => ({ status: person.digitalTokenStatus }),
};
