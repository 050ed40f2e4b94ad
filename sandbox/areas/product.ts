import { cciOf } from '../rules/accounts.ts';
import { bankDay } from '../rules/bank-time.ts';
import type { Area, Call } from '../rules/call.ts';
import { fromCents } from '../rules/money.ts';
import { movementsOf } from '../rules/movements.ts';
import type { Product } from '../rules/records.ts';
import { refuse } from '../rules/refusal.ts';
import { SITUATIONS } from '../rules/seed/movements.ts';

const STATEMENTS = 6;

const shown = ({ ledger }: Call, { companyId, cents, ...product }: Product) => ({
  ...product,
  company: ledger.companies.filter(({ id }) => id === companyId).map(({ id, name }) => ({ id, name }))[0],
});

const balances = ({ cents }: Product) => {
  const amount = fromCents(cents ?? 0);
  return { available: amount, accountable: amount, status: '00' };
};

function asked({ ledger, person }: Call, id: string): Product {
  const product = ledger.productsOf(person).find((known) => known.id === id);
  if (!product) throw refuse('Product.unknown', {}, 404);
  return product;
}

/** What each family of products has beside its balance. */
function extraInfo({ world }: Call, product: Product) {
  if (product.type === 'TERM_DEPOSIT') {
    return {
      interestRate: 4.25,
      projectedInterest: fromCents(Math.round(((product.cents ?? 0) * 0.0425) / 2)),
      depositPeriodDays: 180,
      nextExpireDate: bankDay(world.now(), -47),
      nroRenovations: 2,
    };
  }
  if (product.type === 'MUTUAL_FUNDS') return { quotaValue: 104.2871, quotaNumber: 398.0215 };
  return { cci: cciOf(product), interestRate: 0.15, checkDeposit: 0, totalRetentions: 0 };
}

interface MovementRequest {
  readonly startDate: string;
  readonly endDate: string;
}

/** Accounts, deposits and funds with everything that moved on them. */
export const product: Area = {
  'POST /product/api/product': (call) => call.ledger.productsOf(call.person).map((known) => shown(call, known)),

  'POST /product/api/product/balances': ({ ledger, person, body }) => {
    const ids = body<readonly string[]>();
    return ledger
      .productsOf(person)
      .filter(({ id, cents }) => ids.includes(id) && cents !== null)
      .map((known) => ({ id: known.id, balances: balances(known) }));
  },

  'POST /product/api/product/{accountId}': (call) => {
    const known = asked(call, call.param('accountId'));
    return {
      ...shown(call, known),
      balances: { ...balances(known), cancellations: 0 },
      situation: { code: SITUATIONS[known.identifier] ?? 'NORMAL' },
      extraInfo: extraInfo(call, known),
    };
  },

  'POST /product/api/product/{accountId}/movement': (call) => {
    const known = asked(call, call.param('accountId'));
    const { startDate, endDate } = call.body<MovementRequest>();
    return { movements: movementsOf(call.world, known, startDate, endDate), pagination: null };
  },

  'POST /product/api/product/{accountId}/account-statement/list': (call) => {
    asked(call, call.param('accountId'));
    const [year = 0, month = 1] = bankDay(call.world.now()).split('-').map(Number);
    return Array.from({ length: STATEMENTS }, (_, index) => ({
      period: new Date(Date.UTC(year, month - 2 - index)).toISOString().slice(0, 10),
    }));
  },
  'POST /product/api/product/{accountId}/account-statement/email': () => null,
  'POST /product/api/product/movement/report': () => ({ sent: true }),

  'POST /product/api/product/save/alias': (call) => {
    const { productId, alias } = call.body<{ productId: string; alias: string }>();
    asked(call, productId).alias = alias;
    return null;
  },
};
