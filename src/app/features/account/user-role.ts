import type { CustomerProfile } from '@bank/customer/customer-profile';

/** The user's role in the company, for the profile page. */
export function userRole(customer: CustomerProfile | null | undefined): string {
  const { admin, representativeLegal } = customer ?? {};
  return ['Usuario', admin && 'administrador', representativeLegal && 'RL'].filter(Boolean).join(' ');
}
