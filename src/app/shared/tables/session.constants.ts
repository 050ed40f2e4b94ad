/** Milliseconds without a touch after which a signed-in user is asked whether to stay. */
export const SESSION_EXPIRED_DOWNTIME = 240000;
/** Seconds to answer that question, and seconds before the access token ends at which it is renewed. */
export const SESSION_EXPIRED_ALERT = 30;
/** Milliseconds in the background after which the session is called inactive. */
export const DOWNTIME_BACKGROUND = 60000;
/** Seconds without a touch after which the user counts as inactive, so that the token is not renewed silently. */
export const USER_INACTIVE = 30;
/** Seconds that an e-mailed code stays valid. */
export const SESSION_EXPIRED_CODE = 240;
/** Seconds before another code may be asked for. */
export const OTP_GENERATOR_BLOCKED = 30;
/** Minutes that the bank holds a reserved exchange rate. */
export const EXCHANGE_RATE_VALIDITY_MINUTES = 5;
/** Seconds to answer the offer of a new rate. */
export const TIME_WITHOUT_RENEWING_RESERVE = 30;
/** Digits that an amount field keeps of a paste. */
export const AMOUNT_INPUT_MAX_NUMBERS = 15;
