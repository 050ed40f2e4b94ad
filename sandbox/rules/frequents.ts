import { accountNumbered } from './accounts.ts';
import type { Ledger } from './ledger.ts';
import type { Person, Product } from './records.ts';
import { countryName } from './seed/abroad.ts';
import { seedFrequents, type Kept } from './seed/frequents.ts';
import { holderOf } from './seed/recipients.ts';
import { keptInWorld, type World } from './world.ts';

type Frequent = Kept & { readonly id: string };

const stateOf = keptInWorld((world) => {
  const kept = seedFrequents(world.ledger).map((frequent, index): Frequent => ({ ...frequent, id: String(index + 1) }));
  return { kept, next: kept.length + 1 };
});

const chargeAccount = ({ id, companyId, currency }: Product) => ({
  idChargeProduct: id,
  idChargeCompany: companyId,
  currencySymbol: currency.symbol,
});

function thirdDestination(ledger: Ledger, account: string, companyId: string) {
  const here = accountNumbered(ledger, account);
  const { name, documentType, document } = here ?? holderOf(account);
  return {
    ...(here
      ? { accountNumber: here.number, productCode: here.productCode, currencyCode: here.currency }
      : { cci: account }),
    owner: ledger.companies.some(({ id, documentNumber }) => id === companyId && documentNumber === document),
    beneficiaryName: name,
    documentType,
    documentNumber: document,
  };
}

function shown(ledger: Ledger, frequent: Frequent) {
  const { id, name, charge } = frequent;
  const head = { idFrequent: id, nameFrequent: name };
  if (frequent.kind === 'third') {
    const destination = thirdDestination(ledger, frequent.account, charge.companyId);
    return { ...head, chargeAccount: chargeAccount(charge), destinationAccountThird: destination };
  }
  if (frequent.kind === 'own') {
    const { id: idDestinationProduct, companyId: idDestinationCompany, identifier, currency } = frequent.target;
    return {
      ...head,
      chargeAccount: chargeAccount(charge),
      destinationAccount: {
        idDestinationProduct,
        idDestinationCompany,
        accountNumber: identifier,
        currencySymbol: currency.symbol,
      },
    };
  }
  const { beneficiary } = frequent.save.details;
  const companyName = ledger.companies.find((company) => company.id === charge.companyId)?.name;
  return {
    ...head,
    chargeProduct: { chargeProductID: charge.id, number: charge.identifier, companyName },
    foreignBeneficiary: {
      name: beneficiary.name,
      nameBank: frequent.save.destination.bank.name,
      countryCode: beneficiary.countryCode,
      countryName: countryName(beneficiary.countryCode),
    },
  };
}

const visible = (world: World, person: Person): Frequent[] =>
  stateOf(world).kept.filter(({ charge }) => person.companyIds.includes(charge.companyId));

/** Frequent transfers of the person's companies. */
export const frequentsOf = (world: World, person: Person, kind: Kept['kind']) =>
  visible(world, person)
    .filter((frequent) => frequent.kind === kind)
    .map((frequent) => shown(world.ledger, frequent));

export const frequentOf = (world: World, person: Person, id: string): Frequent | undefined =>
  visible(world, person).find((frequent) => frequent.id === id);

export function keepFrequent(world: World, frequent: Kept): void {
  const state = stateOf(world);
  state.kept.push({ ...frequent, id: String(state.next++) });
}

export function dropFrequent(world: World, person: Person, id: string): void {
  const { kept } = stateOf(world);
  const frequent = frequentOf(world, person, id);
  if (frequent) kept.splice(kept.indexOf(frequent), 1);
}
