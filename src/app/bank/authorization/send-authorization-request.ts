/** Fixed data about the phone, part of every decision. */
const DECISION_CLIENT = { browser: 'Chrome', location: 'Cusco, Perú', operativeSystem: 'MacOS' } as const;

type RequestNumbers = readonly (string | number)[];

const decision = (authorizations: RequestNumbers, password: string, token: string) => ({
  authorizations,
  credentials: { keyboard: null, password, token },
  clientData: DECISION_CLIENT,
});

/** Locks administrative requests. The user has typed the `reasonLocked`. */
const createFormObjectReasonLock = (
  authorizations: RequestNumbers,
  password: string,
  token: string,
  reasonLocked: string,
) => ({ ...decision(authorizations, password, token), reasonLocked });

/** Authorizes, locks or cancels requests. */
export const SendAuthorizationRequest = {
  /** Id of the reserved rate, for the last signer of a currency exchange; else "". */
  createFormObject: (authorizations: RequestNumbers, reserveId: string, password: string, token: string) => ({
    ...decision(authorizations, password, token),
    reserveId: reserveId || undefined,
  }),
  createFormObjectReasonLock,
};

/** The same for users without currency exchange. */
export const SendAuthorizationCamRequest = { createFormObject: decision, createFormObjectReasonLock };

export type SendAuthorizationRequest = ReturnType<typeof decision> & {
  readonly reserveId?: string;
  readonly reasonLocked?: string;
};
export type SendAuthorizationCamRequest = Omit<SendAuthorizationRequest, 'reserveId'>;
