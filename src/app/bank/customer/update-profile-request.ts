import { DOCUMENT_TYPES_ARRAY } from '@shared/tables/document-type.constants';
import { OPERATION_TYPES } from '@shared/tables/platform.constants';

/** The form for changing from the card to a document. */
export interface MigrationForm {
  readonly isAndroid: boolean;
  readonly name: string;
  readonly email: string;
  readonly phone: string;
  /** The new web password. */
  readonly psw: string;
  /** Null for a user without a token. */
  readonly token: string | null;
  readonly termsAndPolicies: boolean;
}

/** Document of the customer: `type` is its label, `value` its number. */
export interface CustomerDocument {
  readonly id: string;
  readonly type?: string;
  readonly value: string;
}

const LOCATION = 'Lima, Perú';

function request(form: MigrationForm, document: CustomerDocument) {
  const device = form.isAndroid ? 'Android' : 'Ios';
  return {
    password: form.psw,
    acceptTermsAndConditions: form.termsAndPolicies,
    // One check box on the page accepts both.
    acceptPrivacyPolicy: form.termsAndPolicies,
    operativeSystem: device,
    browser: '',
    location: LOCATION,
    credentials: { pinBlock: '', token: form.token },
    reporting: {
      transversal: {
        channel: 'app',
        device,
        location: LOCATION,
        operationType: OPERATION_TYPES.updateProfileStock,
      },
      documentType: DOCUMENT_TYPES_ARRAY.find(({ label }) => label === document.type)?.value,
      documentNumber: document.value,
    },
    userInfoRequestDto: { id: document.id, fullName: form.name, email: form.email, phone: form.phone },
  };
}
export type UpdateProfileRequest = ReturnType<typeof request>;

/** The last two arguments change nothing: the address of the request tells whether the user has a token. */
function createFormObject(
  form: MigrationForm,
  document: CustomerDocument,
  isDeviceAffiliated?: boolean,
  hasToken?: boolean,
): UpdateProfileRequest;
function createFormObject(
  form: MigrationForm | null | undefined,
  document: CustomerDocument,
  isDeviceAffiliated?: boolean,
  hasToken?: boolean,
): UpdateProfileRequest | null;
function createFormObject(form: MigrationForm | null | undefined, document: CustomerDocument) {
  return form ? request(form, document) : null;
}

/** Completes the change from the card to a document. Without a form there is no request. */
export const UpdateProfileRequest = { createFormObject };
