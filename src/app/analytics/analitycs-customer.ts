import type { CustomerProfile } from '@bank/customer/customer-profile';

/** One detail of an event. */
export interface AnalitycPair {
  readonly key: string;
  readonly value: unknown;
}

/** Members that analytics takes from the profile as they are, between the codes and the end, in its order. */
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

/** The subscriber code counts as the group's or as the company's, never as both. */
export function subscriberCodes({ economicGroup, subscriberCode }: CustomerProfile): {
  readonly codEmpresa?: string;
  readonly codGrupo?: string;
} {
  return economicGroup ? { codEmpresa: '', codGrupo: subscriberCode } : { codEmpresa: subscriberCode, codGrupo: '' };
}

/** The signed-in user as analytics sees him. */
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
