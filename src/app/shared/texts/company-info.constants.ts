import { COMPANY_CONTACT } from './company-contact.constants';
import { TRANSFER_SCHEDULES } from './transfer-schedules.constants';

/** How to reach the bank and when it transfers money. What the sign-in page shows uses `COMPANY_CONTACT`: it loads first. */
export const COMPANY_INFO = { ...COMPANY_CONTACT, transferSchedules: TRANSFER_SCHEDULES } as const;
