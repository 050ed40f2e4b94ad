import type { Person } from './records.ts';
import { FREQUENT_PAYMENTS, USUAL_PAYMENTS } from './seed/frequent-payments.ts';
import { companyCoded } from './seed/services.ts';
import { keptInWorld, type World } from './world.ts';
import type { Debtor } from './bills.ts';

export interface FrequentPayment extends Debtor {
  readonly frequentPaymentName: string;
}

/** By person: the list doesn't depend on a company. */
const keptOf = keptInWorld(
  ({ ledger }) =>
    new Map(
      ledger.people.map(({ profile: { id } }) => [
        id,
        (FREQUENT_PAYMENTS[id] ?? USUAL_PAYMENTS).map(
          ([companyServiceCode, sectorCode, debtorCode, frequentPaymentName], index) => ({
            frequentId: `${id}${index}`,
            companyServiceCode,
            sectorCode,
            serviceCode: '001',
            debtorCode,
            frequentPaymentName,
          }),
        ),
      ]),
    ),
);

const paymentsOf = (world: World, { profile }: Person) => keptOf(world).get(profile.id) ?? [];

export const frequentPaymentsOf = (world: World, person: Person) =>
  paymentsOf(world, person).map((frequent) => {
    const company = companyCoded(frequent.companyServiceCode, frequent.sectorCode);
    const service = company?.services.find(({ serviceCode }) => serviceCode === frequent.serviceCode);
    return { ...frequent, companyServiceName: company?.companyServiceName, serviceName: service?.serviceName };
  });

export function keepPayment(world: World, person: Person, payment: FrequentPayment): void {
  paymentsOf(world, person).push({ ...payment, frequentId: `${person.profile.id}${world.now()}` });
}

export function dropPayment(world: World, person: Person, id: string): void {
  const list = paymentsOf(world, person);
  const index = list.findIndex(({ frequentId }) => frequentId === id);
  if (index >= 0) list.splice(index, 1);
}
