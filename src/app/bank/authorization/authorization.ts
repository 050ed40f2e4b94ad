import type { ApiAnswer } from '@bank/api-answer';
import type { Outline } from '@bank/outline';
import { ValidateHelper } from '@shared/helpers/validate.helper';

interface Amount {
  readonly amount?: number;
  readonly currency?: { readonly symbol?: string };
}

/** An operation or administrative change that waits for signatures. The members depend on its kind. */
export interface AuthorizationItem {
  /** Without it, a request can be read, but not signed or locked. */
  readonly requestNumber?: string;
  readonly requestType?: string;
  readonly requestTypeName?: string;
  readonly creatorUserName?: string;
  readonly expirationDate?: string;
  readonly amounts?: readonly Amount[];
  readonly solesAmount?: Amount | null;
  readonly dollarsAmount?: Amount | null;
  readonly companyID?: string;
  readonly chargeProduct?: { readonly idProduct?: string };

  /** Administrative changes. */
  readonly numberOfConfigurations?: number;
  readonly userName?: string;

  /** Transfers within the country. */
  readonly destinationPAccount?: string;
  readonly beneficiaryPName?: string;
  readonly beneficiaryPDocumentNumber?: string;

  /** Transfers abroad. */
  readonly beneficiaryName?: string;
  readonly beneficiaryAddress?: string;
  readonly beneficiaryCityName?: string;
  readonly beneficiaryCountryCode?: string;
  readonly bankName?: string;
  readonly bankCountryCode?: string;
  readonly bankCityName?: string;
  readonly iban?: string;

  /** A currency exchange is authorized alone, because its rate is reserved for only a few minutes. */
  readonly processOnlyOne?: boolean;
  /** The user's signature is the last one that is needed. */
  readonly isLastSigner?: boolean;
}

/** Prepares a request for the list. */
export const Authorization = {
  createFromObject: (item: AuthorizationItem) => ({ ...item, selected: false, disabled: false }),
  createFormObjects: (items: readonly AuthorizationItem[] | null | undefined) =>
    ValidateHelper.toArray(items).map(Authorization.createFromObject),
};
export type Authorization = AuthorizationItem & { readonly selected: boolean; readonly disabled: boolean };

interface AuthorizationPage {
  readonly authorizations?: readonly AuthorizationItem[] | null;
  readonly nextPage?: number;
  readonly total?: number;
}

export const AUTHORIZATION_PAGE: Outline<AuthorizationPage> = {
  authorizations: [{ amounts: [{}] }],
};

export const AuthorizationByListData = {
  createFromObject: (data?: AuthorizationPage | null) => ({
    authorizations: Authorization.createFormObjects(data?.authorizations),
    nextPage: data?.nextPage,
    total: data?.total,
  }),
};

/** An answer without data gives an empty list. */
export const AuthorizationByListResponse = {
  createFromObject: (answer?: Partial<ApiAnswer<AuthorizationPage | null>> | null) => ({
    trackingId: answer?.trackingId,
    data: AuthorizationByListData.createFromObject(answer?.data),
  }),
};
export type AuthorizationByListResponse = ReturnType<typeof AuthorizationByListResponse.createFromObject>;
