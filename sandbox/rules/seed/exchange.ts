/** What everybody gets: soles for a dollar. */
export const GENERAL_RATE = { purchase: '3.690', sale: '3.775' } as const;

/** Dollars for one unit, when money goes abroad in another currency. */
export const ARBITRATION: Readonly<Record<string, string>> = { EUR: '1.085', GBP: '1.270' };

/** Tickets of a preferential rate; each works once. */
export const TICKETS: readonly string[] = ['1000001', '1000002', '1000003', '1000009'];
export const USED_TICKETS: readonly string[] = ['1000009'];

/** A company whose other user is always in the middle of an exchange, and one that had its hundred of the day. */
export const EXCHANGE_AT_WORK = 'C8';
export const EXCHANGES_USED_UP = 'C10';
