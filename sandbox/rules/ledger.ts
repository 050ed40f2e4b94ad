import type { Company, Movement, Person, Product, SignIn } from './records.ts';
import { seedCompanies, seedProducts } from './seed/companies.ts';
import { seedManyProducts, seedManyProductsCompanies } from './seed/many-products.ts';
import { seedPeople } from './seed/people.ts';

/** What the bank knows about people, companies and money; every area reads and writes this one. */
export class Ledger {
  readonly people: readonly Person[] = seedPeople();
  readonly companies: readonly Company[] = [...seedCompanies(), ...seedManyProductsCompanies()];
  readonly products: readonly Product[] = [...seedProducts(), ...seedManyProducts()];
  /** Since the bank opened. */
  readonly movements: Movement[] = [];

  /** Everybody behind this document or card: several entries when a company has to be chosen. */
  signingIn({ type, number }: SignIn): Person[] {
    return this.people.filter(({ signIn, migratesTo }) =>
      [signIn, migratesTo].some((known) => known?.type === type && known.number === number),
    );
  }

  person(id: string): Person | undefined {
    return this.people.find(({ profile }) => profile.id === id);
  }

  companiesOf(person: Person): Company[] {
    return this.companies.filter(({ id }) => person.companyIds.includes(id));
  }

  productsOf(person: Person): Product[] {
    return this.products.filter(({ companyId }) => person.companyIds.includes(companyId));
  }

  /** The only way in which money moves. */
  post(movement: Movement): void {
    movement.product.cents = (movement.product.cents ?? 0) + movement.cents;
    this.movements.push(movement);
  }
}
