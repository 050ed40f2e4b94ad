import type { DeviceEvidence } from '@bank/save-operation';
import type { CustomerProfile } from './customer-profile';

interface Credential {
  readonly pinBlock: string;
  readonly token: string;
}

export const ChangePasswordCredential = {
  createFormObject: (credential?: Credential | null): Credential | null =>
    credential ? { pinBlock: credential.pinBlock, token: credential.token } : null,
};

/** The form's value, and what the page adds. */
export interface ChangePasswordForm {
  readonly password: string;
  readonly termsAndPolicies: boolean;
  readonly authorizedData: boolean;
  /** Code of the phone's system. */
  readonly platform: string;
  readonly browser: string;
  /** Missing when the location is unknown. */
  readonly location?: string;
  readonly operationType: string;
  /** Only for a user who already has a password. */
  readonly credentials?: Credential | null;
}

/** Sets or changes the web password. */
export const ChangePasswordRequest = {
  createFormObject: (
    form: ChangePasswordForm,
    customer: Pick<CustomerProfile, 'userType' | 'userNumber'>,
    monitor: unknown,
    device: DeviceEvidence,
  ) => ({
    password: form.password,
    acceptTermsAndConditions: form.termsAndPolicies,
    acceptPrivacyPolicy: form.authorizedData,
    operativeSystem: form.platform,
    browser: form.browser,
    location: form.location,
    credentials: ChangePasswordCredential.createFormObject(form.credentials),
    reporting: {
      transversal: {
        channel: form.browser,
        device: form.platform,
        location: form.location,
        operationType: form.operationType,
      },
      documentType: customer.userType?.toString(),
      documentNumber: customer.userNumber,
    },
    monitor,
    evidenceData: { ...device },
  }),
};
export type ChangePasswordRequest = ReturnType<typeof ChangePasswordRequest.createFormObject>;
