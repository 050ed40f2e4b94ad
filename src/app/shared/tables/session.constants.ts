/**
 * Milliseconds without a touch before a signed-in user is asked whether to stay signed in. An idle user is also asked
 * shortly before the token ends, which may be earlier.
 */
export const SESSION_EXPIRED_DOWNTIME = 240000;
/** Seconds to answer that question. The access token is also renewed this many seconds before it ends. */
export const SESSION_EXPIRED_ALERT = 30;
/** Milliseconds in the background before the session counts as inactive. */
export const DOWNTIME_BACKGROUND = 60000;
/** Seconds without a touch before the user counts as inactive: the token is then not renewed without asking. */
export const USER_INACTIVE = 30;
/** Seconds that an e-mailed code is valid. */
export const SESSION_EXPIRED_CODE = 240;
/** Seconds before the user may ask for another code. */
export const OTP_GENERATOR_BLOCKED = 30;
