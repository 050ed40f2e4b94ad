import type { CustomerProfile } from '@bank/customer/customer-profile';

/** What a user is to the company, as the profile page says it. */
export function userRole(customer: CustomerProfile | null | undefined): string {
  const { admin, representativeLegal } = customer ?? {};
  return ['Usuario', admin && 'administrador', representativeLegal && 'RL'].filter(Boolean).join(' ');
}
