import { environment } from '@env';
import { DOCUMENT_TYPE } from '@shared/tables/document-type.constants';
import { TYPE_LOGIN } from '@shared/tables/platform.constants';

/** The typed password, or for a card the codes of the pressed keys. */
export type LoginPassword = string | readonly string[];

/** The sign-in form. A card's password is the list of pressed keys. */
export interface LoginForm {
  readonly documentType: number;
  readonly documentNumber: string;
  readonly password: string | readonly { readonly key: string }[];
  readonly documentRemember?: boolean | null;
  /** The keypad's layout, for a card's password. */
  readonly keyboard?: string;
}

/** Proof of the face check on a new phone. */
export interface SelfieProof {
  readonly deviceId: string | null | undefined;
  readonly token: string;
  readonly imageQuality: string;
  readonly selfie: string;
}

interface Credentials {
  /** The user's id in the chosen company; empty before the choice. */
  readonly userId: string;
  readonly userType: number;
  readonly password: LoginPassword;
  readonly rememberUserNumber: boolean;
  readonly forceLogin: boolean;
  readonly recaptcha: string | null;
  readonly alternativeAuth: boolean;
  readonly otp: string;
  readonly monitor: { readonly event: string; readonly data?: unknown };
  readonly twoFactorAuth?: SelfieProof;
  readonly csid: string | null;
  readonly cardNumber?: string;
  readonly keyboard?: string;
  readonly userNumber?: string;
  /** "1" card, "2" document. */
  readonly typeLogin: string;
}

/** A sign-in. Later pages send it again with a code or a face check. */
export interface LoginRequest {
  readonly principal: string;
  readonly credentials: Credentials;
}

/** What each further attempt replaces or adds. */
type Proofs = Pick<Credentials, 'recaptcha'> & Partial<Credentials>;

export const LoginRequest = {
  createFormObject(
    form: LoginForm,
    recaptcha: string | null,
    csid: string | null,
    monitorData?: unknown,
  ): LoginRequest {
    const { documentType, documentNumber, password, keyboard } = form;
    const isCard = documentType === DOCUMENT_TYPE.vkt.value;
    return {
      principal: documentNumber,
      credentials: {
        userId: '',
        userType: isCard ? 0 : documentType,
        password: typeof password === 'string' ? (isCard ? [] : password) : password.map(({ key }) => key),
        rememberUserNumber: form.documentRemember ?? false,
        forceLogin: false,
        recaptcha,
        alternativeAuth: false,
        otp: '',
        monitor: { event: environment.digitalBanking.event, data: monitorData },
        csid,
        ...(isCard
          ? { cardNumber: documentNumber, keyboard, typeLogin: TYPE_LOGIN.vkt }
          : { userNumber: documentNumber, typeLogin: TYPE_LOGIN.document }),
      },
    };
  },

  /** The user signs in with the business card, not with a document. */
  isCard: ({ credentials }: LoginRequest): boolean => credentials.typeLogin === TYPE_LOGIN.vkt,

  /** The same sign-in again, with a new reCAPTCHA token, new device-risk data and what the page has asked for. */
  again({ principal, credentials }: LoginRequest, monitorData: unknown, proofs: Proofs): LoginRequest {
    const monitor = { ...credentials.monitor, data: monitorData };
    return { principal, credentials: { ...credentials, ...proofs, monitor } };
  },
};
