/*
 * Creates the demo users with their sign-in data, companies, token states and profiles. `person`
 * fills a complete record from a few arguments, and the list in `seedPeople` states only what
 * differs from those defaults. `chooser` adds several records for one human being, which share a
 * single access object. Other seeds and the tests refer to these users by id, document number or
 * password, so changing such a value here affects them as well.
 */
import type { Access, Person, Profile, SignIn } from '../records.ts';

/**
 * Default for users who sign in with a document, that is, with any type except 0.
 */
export const WEB_PASSWORD = 'Empresa1*';
/**
 * Default for sign-in type 0. It consists of digits because these users enter it as key codes of a
 * keypad that shows digits.
 */
export const CARD_PASSWORD = '1234';
/** Temporary password in the e-mail for a forgotten password. */
export const MAILED_PASSWORD = 'Temporal1*';

/**
 * Types 0 and 1 share a name. No type yields RUC, so the user with a RUC sets
 * `descriptionDocument` in the profile.
 */
const DOCUMENT_NAMES: Record<SignIn['type'], string> = { 0: 'DNI', 1: 'DNI', 3: 'CE', 5: 'Pasaporte' };

/**
 * Returns a new object on each call, so counters and locks belong to one person unless a caller
 * shares the object on purpose.
 */
export const access = (password: string, special: Partial<Access> = {}): Access => ({
  password,
  passwordExpired: false,
  wrongPasswords: 0,
  wrongSelfies: 0,
  passwordLockedUntil: 0,
  faceLockedUntil: 0,
  ...special,
});

/**
 * What a seed may change. The sign-in and the companies are left out because `person` takes them
 * as arguments of their own, and the profile is partial because it is merged field by field.
 */
type Special = Partial<Omit<Person, 'profile' | 'signIn' | 'companyIds'>> & { readonly profile?: Partial<Profile> };

export function person(
  id: string,
  type: SignIn['type'],
  number: string,
  fullName: string,
  companyIds: readonly string[],
  { profile, ...special }: Special = {},
): Person {
  // The order of the spreads matters. `special` replaces the defaults above it, and `profile` was
  // taken out of it beforehand, so a partial profile can't wipe out the complete one. Its fields
  // come last and win, even an explicit undefined, as with the phone of user 2233. Id 1001 gives
  // the phone 900001001. Type 0 becomes user type 99, and `numberDocument` starts as the card
  // number, which is why card users set their document number themselves.
  return {
    signIn: { type, number },
    companyIds,
    road: 'direct',
    trays: [],
    hardTokenStatus: 'ACTIVE',
    digitalTokenStatus: ' ',
    access: access(type === 0 ? CARD_PASSWORD : WEB_PASSWORD),
    migrated: false,
    tutorialDone: true,
    ...special,
    profile: {
      id,
      userID: `qno-${id}`,
      fullName,
      email: `${id}@example.com`,
      phone: `9000${id.padStart(5, '0')}`,
      userPosition: 'Gerente general',
      userType: type || 99,
      userNumber: number,
      numberDocument: number,
      descriptionDocument: DOCUMENT_NAMES[type],
      subscriberCode: `E${id}`,
      economicGroup: false,
      admin: true,
      representativeLegal: true,
      allowDigitalToken: true,
      servicePointName: 'Quenora Empresas Lima',
      acousticDevice: '',
      creatorChannel: 'web',
      onboardingCN: true,
      passwordActive: true,
      checkTerms: true,
      migrate: false,
      firstInMigrationStockUser: false,
      ...profile,
    },
  };
}

/** The bank knows the document of these card users. */
const DNI_BEHIND_CARD = { userType: 1 } as const;
/**
 * Shared by three card users. Each of them adds a `numberDocument` and the matching `migratesTo`.
 * User 1012 doesn't use it because that one remains an admin.
 */
const FIRST_MIGRATION = {
  ...DNI_BEHIND_CARD,
  admin: false,
  passwordActive: false,
  migrate: true,
  firstInMigrationStockUser: true,
} as const;
/**
 * Replaces the defaults 'web' and true. Its users also have trays that show how far their requests
 * have come.
 */
const NEW_COMPANY = { creatorChannel: 'web-assi', onboardingCN: false } as const;

/** One user for each company. They have the same document and password, but each company requires something else. */
function chooser(companies: readonly [companyId: string, special: Special][]): Person[] {
  // One object for all companies of this person: a wrong password or a lock recorded for one
  // company counts for the others too. It is passed after `special`, so no entry can replace it
  // with an object of its own.
  const shared = access(WEB_PASSWORD);
  // Ids follow the position: C9 gets 1031 and C16 gets 1036. New entries belong at the end, since
  // inserting one shifts the ids after it, and no other user may take an id from this range.
  return companies.map(([companyId, special], index) =>
    person(`${1031 + index}`, 1, '40000003', 'Carmen Lucía Huertas Villalobos', [companyId], {
      ...special,
      access: shared,
    }),
  );
}

/**
 * A function rather than a constant, so that each call starts from new records without the changes
 * made to earlier ones. Users 1001, 1002, 1006 and 1601 must remain: signatures.ts looks them up
 * by id and creates no requests at all if one is absent. The document number is not unique,
 * because the records from `chooser` share theirs.
 */
export const seedPeople = (): Person[] => [
  person('1001', 1, '40000001', 'Rosa Elvira Montalvo Quispe', ['C1', 'C2', 'C3', 'C4'], {
    tutorialDone: false,
    hardTokenObservation: 'La batería de tu token está por agotarse. Solicita el cambio en cualquier tienda Quenora.',
    trays: [{ trayName: 'PODERES', trayStatus: 'PENDIENTE', daysAgo: 1 }],
    profile: { ...NEW_COMPANY, economicGroup: true, subscriberCode: 'G1001' },
  }),
  person('1002', 1, '40000002', 'Julio César Paredes Rojas', ['C5'], {
    hardTokenStatus: ' ',
    digitalTokenStatus: 'ACTIVE',
  }),
  ...chooser([
    ['C9', { road: 'code' }],
    ['C11', { road: 'known-device' }],
    ['C12', { road: 'selfie' }],
    ['C13', { road: 'selfie', secondProof: 'BIOMETRIC', profile: { passwordActive: false } }],
    ['C15', { road: { refused: 'intranet.validateuser.9010' } }],
    ['C16', { road: { refused: 'intranet.validateuser.0043' } }],
  ]),
  person('1004', 1, '40000004', 'Miguel Ángel Chávez Ludeña', ['C6'], { road: 'selfie' }),
  person('1005', 1, '40000005', 'Patricia Salas Benavente', ['C14'], {
    access: access(WEB_PASSWORD, { passwordExpired: true }),
    secondProof: 'OTP_EMAIL',
  }),
  person('1006', 1, '40000006', 'Víctor Manuel Quiñones Arce', ['C1', 'C3'], {
    profile: { economicGroup: true, subscriberCode: 'G1001', userPosition: 'Jefe de finanzas' },
  }),
  person('1007', 1, '40000007', 'Hernán Ugarte Dávila', ['C7'], {
    tutorialDone: false,
    profile: {
      userType: 2,
      userNumber: '20990000077',
      numberDocument: '20990000077',
      descriptionDocument: 'RUC',
      userPosition: 'Analista contable',
      allowDigitalToken: false,
      admin: false,
      representativeLegal: false,
    },
  }),
  person('1008', 3, 'CN000001', 'Giulia Ferrante Moretti', ['C8'], {
    digitalTokenStatus: 'ACTIVE',
    trays: [
      { trayName: 'PODERES', trayStatus: 'COMPLETADO', daysAgo: 3 },
      { trayName: 'SERVICIO', trayStatus: 'EN_CURSO', daysAgo: 1 },
    ],
    profile: { ...NEW_COMPANY, phone: '' },
  }),
  person('1009', 5, 'PA000001', 'Daniel Okoro Whitfield', ['C10'], {
    access: access(WEB_PASSWORD, { faceLockedUntil: Infinity }),
    hardTokenStatus: ' ',
    trays: [{ trayName: 'SERVICIO', trayStatus: 'COMPLETADO', daysAgo: 2 }],
    profile: { ...NEW_COMPANY, representativeLegal: false },
  }),
  person('1301', 1, '40000021', 'Gloria Inés Sandoval Ccopa', ['C131'], { permissions: ['THIRD_TRANSFER'] }),
  person('1201', 1, '40000020', 'Milagros Tapia Soria', ['C121', 'C122'], {
    profile: { economicGroup: true, subscriberCode: 'G1201' },
  }),
  person('1701', 1, '40000010', 'Lourdes Inga Camacho', ['C171'], {
    profile: { economicGroup: true, subscriberCode: 'G1701' },
  }),
  person('1901', 1, '40000008', 'Renzo Alarcón Villafuerte', ['C191', 'C192'], {
    profile: { economicGroup: true, subscriberCode: 'G1901' },
  }),
  person('1902', 1, '40000009', 'Nadia Córdova Melgar', ['C191'], { permissions: ['THIRD_TRANSFER', 'BILL_PAY'] }),
  person('1601', 1, '44000001', 'Gladys Ccori Mamani', ['C1', 'C2', 'C5'], {
    profile: { economicGroup: true, subscriberCode: 'G1601', admin: false, representativeLegal: false },
  }),
  person('1011', 0, '8000000000000001', 'Teresa Ayala Cornejo', ['C4'], {
    tutorialDone: false,
    hardTokenStatus: ' ',
    profile: { numberDocument: '40000011', admin: false },
  }),
  person('1012', 0, '8000000000000002', 'Óscar Valdivia Sotomayor', ['C6'], {
    migratesTo: { type: 1, number: '40000012' },
    profile: {
      ...DNI_BEHIND_CARD,
      numberDocument: '40000012',
      passwordActive: false,
      migrate: true,
      firstInMigrationStockUser: true,
    },
  }),
  person('1013', 0, '8000000000000003', 'Beatriz Llerena Pinto', ['C9'], {
    profile: { ...DNI_BEHIND_CARD, numberDocument: '40000013', passwordActive: false },
  }),
  person('1014', 0, '8000000000000004', 'Iván Saldarriaga Peña', ['C10'], {
    migratesTo: { type: 1, number: '40000014' },
    profile: { ...DNI_BEHIND_CARD, numberDocument: '40000014', passwordActive: false, migrate: true },
  }),
  person('2231', 0, '8000000000000005', 'Sofía Landa Pumacahua', ['C9'], {
    migratesTo: { type: 1, number: '40000015' },
    hardTokenStatus: ' ',
    profile: { ...FIRST_MIGRATION, numberDocument: '40000015' },
  }),
  person('2232', 0, '8000000000000006', 'Ramiro Noriega Lazo', ['C6'], {
    migratesTo: { type: 1, number: '40000016' },
    hardTokenStatus: ' ',
    digitalTokenStatus: 'ACTIVE',
    profile: { ...FIRST_MIGRATION, numberDocument: '40000016' },
  }),
  person('2233', 0, '8000000000000007', 'Aurora Tejada Vivanco', ['C10'], {
    migratesTo: { type: 1, number: '40000017' },
    profile: { ...FIRST_MIGRATION, numberDocument: '40000017', phone: undefined },
  }),
  person('2234', 1, '43000001', 'Marisol Calle Obregón', ['C8'], {
    trays: [{ trayName: 'PODERES', trayStatus: 'RECHAZADO', daysAgo: 4, powerObservationCode: 'ASSI-FIRCONJ' }],
    profile: NEW_COMPANY,
  }),
  person('2235', 1, '43000002', 'Esteban Rivas Coronel', ['C11'], {
    trays: [{ trayName: 'PODERES', trayStatus: 'OBSERVADO', daysAgo: 2, powerObservationCode: 'ASSI-EMPREST' }],
    profile: NEW_COMPANY,
  }),
  person('2236', 1, '43000003', 'Pilar Huamán Solís', ['C12'], {
    hardTokenStatus: ' ',
    digitalTokenStatus: 'ACTIVE',
    trays: [{ trayName: 'PODERES', trayStatus: 'COMPLETADO', daysAgo: 5 }],
    profile: NEW_COMPANY,
  }),
];
