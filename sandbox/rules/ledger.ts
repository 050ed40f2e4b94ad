import type { Company, Movement, Person, Product, SignIn } from './records.ts';
import { seedCompanies, seedProducts } from './seed/companies.ts';
import { seedExchangeCompanies, seedExchangeProducts } from './seed/exchange-accounts.ts';
import { seedManyProducts, seedManyProductsCompanies } from './seed/many-products.ts';
import { seedPasswordCompanies, seedPasswordPeople, seedPasswordProducts } from './seed/password-people.ts';
import { seedPeople } from './seed/people.ts';

/** The data of the bank: people, companies and money. All areas share it. */
export class Ledger {
  readonly people: readonly Person[] = [...seedPeople(), ...seedPasswordPeople()];
  readonly companies: readonly Company[] = [
    ...seedCompanies(),
    ...seedManyProductsCompanies(),
    ...seedPasswordCompanies(),
    ...seedExchangeCompanies(),
  ];
  readonly products: readonly Product[] = [
    ...seedProducts(),
    ...seedManyProducts(),
    ...seedPasswordProducts(),
    ...seedExchangeProducts(),
  ];
  /** Since the start of the bank. */
  readonly movements: Movement[] = [];

  /** All users of this document or card. There are several when a company has to be chosen. */
  signingIn({ type, number }: SignIn): Person[] {
    return this.people.filter(({ signIn, migratesTo }) =>
      [signIn, migratesTo].some((known) => known?.type === type && known.number === number),
    );
  }

  person(id: string): Person | undefined {
    return this.people.find(({ profile }) => profile.id === id);
  }

  /** All users with the same password: one for each company behind a document or card. */
  sharingAccess({ access }: Person): Person[] {
    return this.people.filter((known) => known.access === access);
  }

  companiesOf(person: Person): Company[] {
    return this.companies.filter(({ id }) => person.companyIds.includes(id));
  }

  productsOf(person: Person): Product[] {
    return this.products.filter(({ companyId }) => person.companyIds.includes(companyId));
  }

  /** Changes a balance. Nothing else may do that. */
  post(movement: Movement): void {
    movement.product.cents = (movement.product.cents ?? 0) + movement.cents;
    this.movements.push(movement);
  }
}
