/** The normal rates, in soles for a dollar. */
export const GENERAL_RATE = { purchase: '3.690', sale: '3.775' } as const;

/** Dollars for one unit, when money goes abroad in another currency. */
export const ARBITRATION: Readonly<Record<string, string>> = { EUR: '1.085', GBP: '1.270' };

/** A better rate that the bank has promised to a company. */
export interface Ticket {
  readonly companyId: string;
  /** Whether the bank sells or buys dollars. */
  readonly side: 'sale' | 'purchase';
  readonly daysOld?: number;
  /** Dollars for a euro, when the ticket also has a better rate for that. */
  readonly arbitration?: string;
  /** Somebody else uses it: before the first check, or right after it. */
  readonly taken?: 'before' | 'after the check';
}

/** By their numbers. */
export const TICKETS: Readonly<Record<string, Ticket>> = {
  '1000001': { companyId: 'C1', side: 'sale' },
  '1000002': { companyId: 'C1', side: 'purchase' },
  '1000003': { companyId: 'C5', side: 'sale' },
  '1000004': { companyId: 'C1', side: 'sale', taken: 'after the check' },
  '1000005': { companyId: 'C1', side: 'sale', arbitration: '1.070' },
  '1000008': { companyId: 'C1', side: 'sale', daysOld: 1 },
  '1000009': { companyId: 'C1', side: 'sale', taken: 'before' },
};
/** Dollars for one unit of a currency. 0 for dollars. */
export const arbitrationOf = (currency: string, ticket = ''): number =>
  Number(ARBITRATION[currency] ? (TICKETS[ticket]?.arbitration ?? ARBITRATION[currency]) : 0);

/** A company that gets no tickets. */
export const WITHOUT_TICKETS = 'C192';

/** A company with an exchange in progress, and one that has reached the limit of the day. */
export const EXCHANGE_AT_WORK = 'C8';
export const EXCHANGES_USED_UP = 'C10';
