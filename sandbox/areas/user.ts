/*
 * Serves what the app asks about the person who is signed in: profile, companies, menu rights,
 * onboarding steps and e-mail alerts. Most answers are read straight from the person and the
 * ledger in the call. A few requests write to the person object itself, while the alert settings
 * live in a map of their own, one for each world. Both kinds of change are made in place, so later
 * answers that read the same objects show them.
 */
import { bankTime } from '../rules/bank-time.ts';
import type { Area } from '../rules/call.ts';
import type { Person } from '../rules/records.ts';
import { keptInWorld, type World } from '../rules/world.ts';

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
/**
 * The key is a company id, and only the first company of a person is looked up.
 */
const EXECUTIVES: Readonly<Record<string, ReturnType<typeof executive>>> = {
  C1: executive('Lucía Bustamante Olaya', '900011122', 'lucia.bustamante@example.com'),
  C5: executive('Renato Cáceda Villar', '900033344', 'renato.caceda@example.com'),
  C7: executive('', '900055566', ''),
};

/**
 * Only active may change: an update switches alerts on or off but never turns one kind into
 * another.
 */
interface Alert {
  readonly configurationType: string;
  active: boolean;
}

/** Profile id of a person who gets no e-mail alerts. */
const WITHOUT_ALERTS = '1008';

/**
 * The key is the person object, not its id, so a copy of a person would start again with the
 * default alerts.
 */
const alerts = keptInWorld(() => new Map<Person, Alert[]>());

/** Kinds of e-mail alert. */
function alertsOf(world: World, person: Person): Alert[] {
  // This empty list is not stored. An update for such a person finds nothing to match and changes
  // nothing.
  if (person.profile.id === WITHOUT_ALERTS) return [];
  const known = alerts(world).get(person) ?? [
    { configurationType: 'ALERT_SESSION', active: true },
    { configurationType: 'ALERT_ATTEMPT_LOCK', active: false },
  ];
  // Stores the defaults on first use. The update below edits the returned list in place, and
  // without this line its changes would be lost with the list.
  alerts(world).set(person, known);
  return known;
}

/**
 * In the menu permissions a list set on the person wins, even an empty one, because ?? only skips
 * null and undefined. Otherwise an admin or a legal representative gets OPERATE and anyone else
 * LOOK.
 */
export const user: Area = {
  'POST /user/api/customer/me/growth': ({ ledger, person }) => ({
    ...person.profile,
    multiCompanyName: ledger.companiesOf(person)[0]?.name,
  }),

  'POST /user/api/company': ({ ledger, person }) =>
    ledger.companiesOf(person).map(({ id, name, documentType, documentNumber }) => ({
      id,
      name,
      documentType,
      documentNumber,
    })),

  // Most companies have no executive. For this name, the app shows only the bank's general contact.
  'POST /user/api/company/broker': ({ person }) =>
    EXECUTIVES[person.companyIds[0] ?? ''] ?? { name: 'Solución Tervana', phoneNumber: '', email: '' },

  'POST /user/api/form/save': () => null,

  'POST /user/api/menu/permissions': ({ person: { permissions, profile } }) =>
    permissions ?? (profile.admin || profile.representativeLegal ? OPERATE : LOOK),

  'POST /user/api/customer/tutorial-request': ({ person: { tutorialDone } }) => ({ tutorialDone }),
  'POST /user/api/customer/tutorial-done': ({ person }) => ({ tutorialDone: (person.tutorialDone = true) }),

  'POST /user/api/onboarding/tracking/status': ({ world, person }) =>
    person.trays.map(({ trayName, trayStatus, daysAgo, powerObservationCode = null }) => ({
      trayName,
      trayStatus,
      createdDate: bankTime(world.now(), daysAgo),
      powerObservationCode,
    })),

  'POST /user/api/biometrics/validate': ({ world, person }) => ({
    isLocked: person.access.faceLockedUntil > world.now(),
  }),

  'POST /user/api/config-alert': ({ world, person }) => ({ configurationAlert: alertsOf(world, person) }),
  'POST /user/api/config-alert/update': ({ world, person, body }) => {
    // This is the stored list itself, so setting active is enough to save it. Kinds that the
    // request leaves out keep their value, and kinds that are not in the list are ignored rather
    // than added.
    const alerts = alertsOf(world, person);
    for (const { configurationType, active } of body<{ configurationAlert: Alert[] }>().configurationAlert) {
      const alert = alerts.find((known) => known.configurationType === configurationType);
      if (alert) alert.active = active;
    }
    return { message: 'Tus alertas se actualizaron <b>correctamente</b>.' };
  },

  'POST /user/api/customer/update-onboarding': ({ person }) => {
    person.profile.onboardingCN = true;
    return null;
  },
  'POST /user/api/acoustic/push-afiliation': ({ person, body }) => {
    person.profile.acousticDevice = body<{ acousticDevice: string }>().acousticDevice;
    return null;
  },
};
