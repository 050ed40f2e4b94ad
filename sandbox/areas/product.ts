import type { Area } from '../bank.ts';

export const product: Area = {
  'POST /product/api/product': ({ ledger, person }) =>
    ledger.productsOf(person).map(({ companyId, cents, ...shown }) => ({
      ...shown,
      company: ledger.companies.filter(({ id }) => id === companyId).map(({ id, name }) => ({ id, name }))[0],
    })),

  'POST /product/api/product/balances': ({ ledger, person, body }) => {
    const asked = body<readonly string[]>();
    return ledger
      .productsOf(person)
      .filter(({ id, cents }) => asked.includes(id) && cents !== null)
      .map(({ id, cents }) => {
        const amount = Number(cents) / 100;
        return { id, balances: { available: amount, accountable: amount, status: '00' } };
      });
  },
};
