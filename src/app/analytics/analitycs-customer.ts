import type { CustomerProfile } from '@bank/customer/customer-profile';

/** One detail of an event. */
export interface AnalitycPair {
  readonly key: string;
  readonly value: unknown;
}

/** Members of the profile that are reported unchanged, in this order. */
const COPIED = [
  'administrator',
  'allowDigitalToken',
  'banner',
  'bannerDateExpiration',
  'blockedCount',
  'changePasswordUpf',
  'checkTerms',
  'createdDate',
  'descriptionDocument',
  'economicGroup',
  'firstInMigrationStockUser',
  'firstValidatedToken',
  'id',
  'levelService',
  'migrate',
  'multiCompany',
  'naturalPersonBusiness',
  'onboardingCN',
  'passwordActive',
  'showCountdownDays',
  'type',
  'view',
  'digitalId',
  'businessId',
] as const satisfies readonly (keyof CustomerProfile)[];

/** The subscriber code belongs to the group or to the company, never to both. */
export function subscriberCodes({ economicGroup, subscriberCode }: CustomerProfile): {
  readonly codEmpresa?: string;
  readonly codGrupo?: string;
} {
  return economicGroup ? { codEmpresa: '', codGrupo: subscriberCode } : { codEmpresa: subscriberCode, codGrupo: '' };
}

/** Data about the signed-in user for analytics. */
export const AnalitycsCustomer = {
  createFormObject(customer: CustomerProfile) {
    return {
      userId: customer.id,
      admin: customer.admin,
      ...subscriberCodes(customer),
      ...(Object.fromEntries(COPIED.map((member) => [member, customer[member]])) as Pick<
        CustomerProfile,
        (typeof COPIED)[number]
      >),
    };
  },

  buildArrayCustomer(customer: CustomerProfile): readonly AnalitycPair[] {
    return Object.entries(AnalitycsCustomer.createFormObject(customer)).map(([key, value]) => ({ key, value }));
  },
};
export type AnalitycsCustomer = ReturnType<typeof AnalitycsCustomer.createFormObject>;
