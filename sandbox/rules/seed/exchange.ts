/** The normal rates, in soles for a dollar. */
export const GENERAL_RATE = { purchase: '3.690', sale: '3.775' } as const;

/** Dollars for one unit, when money goes abroad in another currency. */
export const ARBITRATION: Readonly<Record<string, string>> = { EUR: '1.085', GBP: '1.270' };

/** Tickets for a preferential rate. Each can be used once. */
export const TICKETS: readonly string[] = ['1000001', '1000002', '1000003', '1000009'];
export const USED_TICKETS: readonly string[] = ['1000009'];

/** A company with an exchange in progress, and one that has reached the limit of the day. */
export const EXCHANGE_AT_WORK = 'C8';
export const EXCHANGES_USED_UP = 'C10';
