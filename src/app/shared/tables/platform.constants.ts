/** `value` is the phone's system, `code` the bank's code for it. */
export const PLATFORM = {
  android: { value: 'android', code: '001' },
  ios: { value: 'ios', code: '002' },
  web: { value: 'web', code: '003' },
} as const satisfies Record<string, { value: string; code: string }>;

/** The name of this app in requests about the user's profile. */
export const CHANNEL_TYPE = { app: 'App' } as const;

/** How the user signed in: with the business card or with a document. */
export const TYPE_LOGIN = { vkt: '1', document: '2' } as const;

/** What a request about the user's profile does. */
export const OPERATION_TYPES = {
  inactiveUser: '01',
  desactiveHardToken: '02',
  unassignDigitalToken: '03',
  updateProfileStock: '04',
  resetPassword: '05',
  changePasswordProfile: '06',
  creationUser: '07',
  signatureConfiguration: '08',
  chargeAccountChange: '09',
  changeAliasByRes: '10',
} as const satisfies Record<string, string>;
