/* Codes of the bank's refusals, compared letter for letter. */

export const CODE_SERVER_ERROR = 'ServerError';
/** A code of the app, not of the bank: the answer is missing, so the operation may be completed or not. */
export const CODE_OUTCOME_UNKNOWN = 'OutcomeUnknown';
/**
 * The three session codes must stand above `SESSION_CODES`: the array reads them while the module
 * loads, and a `const` cannot be read before its declaration. A further code that ends the session
 * has to be added to the array too.
 */
export const CODE_SESSION_CLOSED = 'SessionClosed';
export const CODE_SESSION_EXPIRED = 'SessionExpired';
/**
 * Unlike its neighbours, this code is a phrase with blanks and capitals. It must stay exactly so,
 * or the comparison no longer matches.
 */
export const CODE_SESSION_EXPIRED_BLOCK = 'JWT Token Not Registered';
/** The bank has ended the session. */
export const SESSION_CODES: readonly string[] = [CODE_SESSION_CLOSED, CODE_SESSION_EXPIRED, CODE_SESSION_EXPIRED_BLOCK];
/**
 * Begins with the whole of `CODE_SERVER_ERROR`, so the two can be told apart only by comparing the
 * full text; a test for the beginning `ServerError` would catch both.
 */
export const CODE_SERVER_ERROR_MIGRATION = 'ServerErrorMigration';
/**
 * Stands outside `CODE_ERROR`, whose exchange codes have the form `MoneyExchange.005`, so looking
 * through that table does not find it.
 */
export const CODE_ACCOUNTS_INSUFFICIENT_EXCHANGE_RATE = 'AccountsInsufficientExchangeRate';
/**
 * The ending `.core` is part of the code; `InvalidPassword` alone does not match.
 */
export const CODE_INVALID_PASSWORD_CORE = 'InvalidPassword.core';
/**
 * This and the next three codes differ only after `tokenmanager.verifyotp.`, so the last part
 * decides. Only the first two are in `NO_TOKEN_CODES`, which reads them at load time and therefore
 * has to follow them.
 */
export const CODE_STAT_USER_UNKNOWN = 'tokenmanager.verifyotp.STAT_USER_UNKNOWN';
export const CODE_STAT_LOCAL_PASSWORD_MISMATCH = 'tokenmanager.verifyotp.STAT_LOCAL_PASSWORD_MISMATCH';
/**
 * Not in `NO_TOKEN_CODES`: a wrong code does not mean that the user lacks a token.
 */
export const CODE_STAT_OTP_INCORRECT = 'tokenmanager.verifyotp.STAT_OTP_INCORRECT';
/**
 * Also kept out of `NO_TOKEN_CODES`, so a check against that list does not cover a locked token.
 */
export const CODE_STAT_LOCKED = 'tokenmanager.verifyotp.STAT_LOCKED';
/**
 * This and the next three share the prefix `intranet.validateuser.` with many entries of
 * `CODE_ERROR` but are not repeated there. Code that handles every answer with this prefix has to
 * consider both places.
 */
export const CODE_VERIFIC_VALID_USER = 'intranet.validateuser.0050';
export const CODE_VERIFIC_VALID_USER_VKT = 'intranet.validateuser.0052';
/**
 * The numbers do not follow the order of the lines: 0051 belongs here and 0052 to the constant
 * above, so copy the values with care.
 */
export const CODE_CHANGE_PASSWORD = 'intranet.validateuser.0051';
export const CODE_CHANGE_PASSWORD_ERROR_VKT = 'intranet.validateuser.0053';
/** The bank knows of no token that could have made the code. */
export const NO_TOKEN_CODES: readonly string[] = [CODE_STAT_USER_UNKNOWN, CODE_STAT_LOCAL_PASSWORD_MISMATCH];

/** Codes after which a flow does more than show the dialog of `MESSAGE_ERROR`. */
export const CODE_ERROR = {
  invalidOperationType: 'InvalidOperationType',
  incorrectPwd: 'intranet.validateuser.0014',
  cardBlock: 'intranet.validateuser.0041',
  invalidIdentity: 'intranet.validateuser.0043',
  loginTwoFactorLocked: 'intranet.validateuser.0044',
  validateIdentity: 'intranet.validateuser.0047',
  incorrectDoc: 'intranet.validateuser.0056',
  twoFactorLocked: 'intranet.validateuser.0290',
  twoFactorUnrecognized: 'intranet.validateuser.2002',
  exceededLimitAttempts: 'intranet.validateuser.3001',
  validateUserOtpInvalid: 'intranet.validateuser.3003',
  validateUserOtpExpired: 'intranet.validateuser.3004',
  validateUserOtpLocked: 'intranet.validateuser.3005',
  validateUserOtpOneTry: 'intranet.validateuser.3006',
  changeLoginVKT: 'intranet.validateuser.9008',
  updateUserVKT: 'intranet.validateuser.9010',
  exceededLimitAttemptsAlternativeCode: 'intranet.validateuser.9016',
  errorRecaptcha: 'error.captcha.login',
  bioUnrecognizedUser: 'biometrics.api.13.01.01',
  biometricLimit: 'biometrics.error.01',
  bioServiceIntermittent: '1',
  bioServiceIntermittentLimit: '3',
  authenticationValidException: '13.01.03',
  clientValidBiometricsException: '13.01.04',
  numberFailedEnrollmentAttemptsException: '13.01.06',
  commonJsonException: '13.01.12',
  numberFailedAuthenticationAttemptsException: '13.01.15',
  unEnrolledUserStatusException: '13.01.22',
  documentTypeEnrollExpressException: '13.01.23',
  reniecValidationException: '13.02.01',
  passiveLivenessValidException: '13.02.02',
  passiveLivenessValidIdentityException: '13.02.04',
  serviceBfaNotAvailableException: '13.02.07',
  authenticateFacialException: '13.02.10',
  reniecDocumentNotFoundException: '13.02.11',
  passiveLivenessInternalException: '13.02.12',
  passiveLivenessTooManyFacesException: '13.02.13',
  passiveLivenessBadQuality: '13.02.14',
  passiveLivenessAngleTooLarge: '13.02.15',
  passiveLivenessFaceNotFound: '13.02.16',
  passiveLivenessFaceCropped: '13.02.17',
  passiveLivenessFacevalidTooClose: '13.02.18',
  passiveLivenessFaceTooClose: '13.02.19',
  passiveLivenessFaceTooCloseToBorder: '13.02.20',
  passiveLivenessFaceTooSmall: '13.02.21',
  passiveLivenessFaceUncertain: '13.02.22',
  identityDocumentException: '13.02.24',
  identityDocumentExceptionCloseEyes: '13.02.25',
  userSaveException: '13.03.02',
  userLogSaveException: '13.03.03',
  userImageApplicationException: '13.03.04',
  beneficiaryErrorBCP: 'AG03',
  intermittencyAuthorization: 'authorization.1008',
  errorExceedsTransactionalLimits: 'intranet.endorsement.emptylist.0001',
  invalidSchedule: 'credit.payment.schedule.invalid',
  companyInactive: 'intranet.validateuser.9019',
  invalidSession: 'intranet.validateuser.9023',
  invalidSessionAlternativeCode: 'intranet.validateuser.9011',
  beneficiaryErrorByAccount: 'Beneficiary.0153',
  beneficiaryErrorByOther: 'Beneficiary.0152',
  targetAccountBlocked: 'AC06',
  destinationAccountClosed: 'AC07',
  invalidAccountType: 'AC14',
  destinationAccountNotExist: 'AC01',
  currencyTypeNotMatch: 'AC11',
  errorCodeOperationsAllowedPerDay: 'MoneyExchange.005',
  errorCurrencyExchangeInProgress: 'MoneyExchange.003',
  errorExchangeRateExpired: 'MoneyExchange.006',
  errorExchangeRateTransferOwnExpired: 'authorization.cvd.reserve.001',
} as const;
