import type { CustomerProfile } from '@bank/customer/customer-profile';

/** True for a user who replaces a password, false for the first one: only the first needs consents. */
export const isPasswordChange = (customer: CustomerProfile | null): boolean =>
  customer?.checkTerms === true && customer.passwordActive !== true;
