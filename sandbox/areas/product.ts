/*
 * Answers the requests about a user's accounts, deposits and funds: the list, balances, details,
 * movements, statements and the alias. Requests for a single product first look it up among the
 * products of the signed-in person, and go on only if it is there. Amounts are kept in cents and
 * are converted only for the answer.
 */
import { cciOf, digits } from '../rules/accounts.ts';
import { bankDay, noonOf } from '../rules/bank-time.ts';
import type { Area, Call } from '../rules/call.ts';
import { fromCents } from '../rules/money.ts';
import { movementsOf } from '../rules/movements.ts';
import type { Product } from '../rules/records.ts';
import { refuse } from '../rules/refusal.ts';
import { SITUATIONS, STATEMENTS } from '../rules/seed/movements.ts';

/**
 * The value of one quota. A fund of 1,042,871 cents, or 10,428.71, has 100 quotas.
 */
const QUOTA_VALUE = 104.2871;

/**
 * Takes out the company's id and the cents, and passes on all other fields. A field added to the
 * product record therefore also appears in the answers.
 */
const shown = ({ ledger }: Call, { companyId, cents, ...product }: Product) => ({
  ...product,
  company: ledger.companies.filter(({ id }) => id === companyId).map(({ id, name }) => ({ id, name }))[0],
});

const balances = ({ cents }: Product) => {
  // A product without an amount shows 0 here, while the request for several balances leaves it
  // out.
  const amount = fromCents(cents ?? 0);
  return { available: amount, accountable: amount, status: '00' };
};

function asked({ ledger, person }: Call, id: string): Product {
  const product = ledger.productsOf(person).find((known) => known.id === id);
  // An id that does not exist and one of another person get the same 404.
  if (!product) throw refuse('Product.unknown', {}, 404);
  return product;
}

/** A tenth of each deposit is a cheque, and is not available until that is paid. */
const retained = ({ type, cents }: Product): number => (type === 'TERM_DEPOSIT' ? Math.round((cents ?? 0) / 10) : 0);

/** Further data of each kind of product. */
function extraInfo({ world }: Call, product: Product) {
  const cents = product.cents ?? 0;
  // For 1,234,567 cents, the tenth is rounded to 123,457. The detail then shows 11,111.10 as the
  // amount for cancellations.
  if (product.type === 'TERM_DEPOSIT') {
    return {
      checkDeposit: fromCents(retained(product)),
      totalRetentions: fromCents(retained(product)),
      interestRate: 4.25,
      // In percent, for the half year of the deposit.
      projectedInterest: 2.13,
      depositPeriodDays: 180,
      nextExpireDate: bankDay(world.now(), -47),
      nroRenovations: 2,
    };
  }
  if (product.type === 'MUTUAL_FUNDS') {
    // The number of quotas is rounded to four decimals: 10,000.00 divided by 104.2871 gives
    // 95.8891.
    return { quotaValue: QUOTA_VALUE, quotaNumber: Number((fromCents(cents) / QUOTA_VALUE).toFixed(4)) };
  }
  // Every other type is treated as an account with an interbank number.
  return { cci: digits(cciOf(product)), interestRate: 0.15, checkDeposit: 0, totalRetentions: 0 };
}

/** Accounts, deposits and funds with their movements. */
export const product: Area = {
  'POST /product/api/product': (call) => call.ledger.productsOf(call.person).map((known) => shown(call, known)),

  'POST /product/api/product/balances': ({ ledger, person, body }) => {
    // Ids that are not the person's own are left out silently, unlike in the requests for one
    // product, which refuse them.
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
      balances: { ...balances(known), cancellations: fromCents((known.cents ?? 0) - retained(known)) },
      situation: { code: SITUATIONS[known.identifier] ?? 'NORMAL' },
      extraInfo: extraInfo(call, known),
    };
  },

  'POST /product/api/product/{accountId}/movement': (call) => {
    const known = asked(call, call.param('accountId'));
    return { movements: movementsOf(call.world, known, call.body()), pagination: null };
  },

  'POST /product/api/product/{accountId}/account-statement/list': (call) => {
    const { identifier } = asked(call, call.param('accountId'));
    // An account has 12 statements unless the table has its own count, and a count of 0 there
    // gives an empty list. The index starts at 0, so the first step passed on is 1.
    return Array.from({ length: STATEMENTS[identifier] ?? 12 }, (_, index) => ({
      period: bankDay(noonOf(call.world.now(), index + 1, 1)),
    }));
  },
  'POST /product/api/product/{accountId}/account-statement/email': (call) => {
    asked(call, call.param('accountId'));
    return null;
  },
  'POST /product/api/product/movement/report': (call) => {
    // Every account is checked before the answer, so a single foreign id refuses the whole report.
    for (const id of call.body<{ accountIds: readonly string[] }>().accountIds) asked(call, id);
    return { sent: true };
  },

  'POST /product/api/product/save/alias': (call) => {
    const { productId, alias } = call.body<{ productId: string; alias: string }>();
    // Writes to the object that the ledger returned, so the alias lasts only as long as that is
    // the ledger's own record and not a copy.
    asked(call, productId).alias = alias;
    return null;
  },
};
