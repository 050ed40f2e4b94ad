/*
 * Finds what a customer still has to pay to a service company and checks payments against it. No
 * bill is ever marked as paid: each call of `billsOf` builds the bills again from their seeds and
 * subtracts what the operations of the world have taken. `serviceOf` reads the customer from the
 * first bill id, runs the same search and accepts only amounts that fit the result. The bill id
 * therefore links everything, and it must come out the same on each call.
 */
import { bankDay } from './bank-time.ts';
import { CURRENCIES, fromCents } from './money.ts';
import { operationsOf, type State } from './operations.ts';
import type { PaidService } from './order.ts';
import { refuse } from './refusal.ts';
import { bill, BILLS_OF_CODE, type BillSeed } from './seed/bills.ts';
import { companyCoded, DEBTOR_REFUSALS, type ServiceCompany } from './seed/services.ts';
import type { World } from './world.ts';

const DEBTORS = ['Textiles Quillavanta', 'Rosa Montalvo', 'Almacén San Borjano', 'Julio Paredes'];

/** After one of these results, the bill is still unpaid. */
const UNPAID: readonly State[] = ['REJECTED', 'LOCKED', 'CANCELED', 'EXPIRED'];

/** A customer of a company's service. */
export interface Debtor {
  readonly companyServiceCode: string;
  readonly sectorCode: string;
  readonly serviceCode: string;
  readonly debtorCode: string;
}

export interface Bill extends BillSeed {
  readonly id: string;
  /**
   * Position among the bills that are still unpaid, from 1. It moves up when older bills are paid,
   * unlike the number at the end of `id`.
   */
  readonly order: number;
  readonly company: ServiceCompany;
  readonly serviceName: string;
  readonly debtorCode: string;
  readonly dueDate: string;
  /** Unpaid amount in cents; 0 when the user chooses the amount, or when there is nothing to pay. */
  readonly owed: number;
}

/** Bills of a customer code without a fixed list: the amounts are calculated from its digits. */
function madeUp({ pays, currency }: ServiceCompany, debtorCode: string): BillSeed[] {
  // The amount 0 means that the user chooses what to pay.
  if (pays === 'free') return [bill(0, -25, { currency, collection: 'NO_DATA' })];
  // The same code gives the same seed on each call, so ids and amounts stay stable. For the code
  // "1" it is (7 * 31 + 49) % 9973 = 266, which makes 2 + 266 % 4 = 4 bills, the first of 4000 +
  // (798 % 240) * 65 = 9070 cents.
  const seed = [...debtorCode].reduce((sum, letter) => (sum * 31 + letter.charCodeAt(0)) % 9973, 7);
  const isLate = debtorCode.endsWith('9');
  return Array.from({ length: 2 + (seed % 4) }, (_, index) =>
    bill(4_000 + ((seed * (index + 3)) % 240) * 65, index * 30 - 25 - (isLate ? 60 : 0), {
      currency,
      inOrder: pays === 'in order',
      takesParts: pays === 'any',
      isLocked: isLate && index === 0,
    }),
  );
}

/** Paid amounts in cents by bill, including payments that still need a signature. */
function takenOf(world: World): Map<string, number> {
  const operations = operationsOf(world);
  const taken = new Map<string, number>();
  for (const operation of operations.all) {
    // A rejected or expired payment no longer counts, so its bills are owed again without any
    // further step.
    if (!operation.service || UNPAID.includes(operations.state(operation))) continue;
    // A bill paid with 0 cents also gets an entry here. `billsOf` needs it to drop a bill that has
    // no amount.
    for (const { id, cents } of operation.service.bills) taken.set(id, (taken.get(id) ?? 0) + cents);
  }
  return taken;
}

/** The unpaid bills of a customer code. */
export function billsOf(world: World, { companyServiceCode, sectorCode, serviceCode, debtorCode }: Debtor): Bill[] {
  const company = companyCoded(companyServiceCode, sectorCode);
  const service = company?.services.find((known) => known.serviceCode === serviceCode);
  if (!company || !service) throw refuse('PaymentBill.0599');
  const refusal = DEBTOR_REFUSALS.find((digits) => debtorCode.endsWith(digits));
  if (refusal) throw refuse(`PaymentBill.${refusal}`);

  const taken = takenOf(world);
  // Leading zeros are ignored only for this lookup. The ids below keep the code as it was given.
  const seeds = BILLS_OF_CODE[debtorCode.replace(/^0+/, '')] ?? madeUp(company, debtorCode);
  const owing = seeds
    .map((seed, index) => {
      // The number comes from the place among all seeds, before paid bills are filtered out. If it
      // were counted afterwards, paying bill 1 would give its id to bill 2.
      const id = [companyServiceCode, sectorCode, serviceCode, debtorCode, index + 1].join('-');
      // A seed of 0 stays 0. With 9070 cents and 5000 taken, 4070 are left; after the rest is
      // paid, the filter below drops the bill.
      const owed = seed.cents && seed.cents - (taken.get(id) ?? 0);
      const dueDate = bankDay(world.now(), -seed.dueIn);
      return { ...seed, id, company, serviceName: service.serviceName, debtorCode, dueDate, owed };
    })
    .filter(({ id, cents, collection, owed }) => owed > 0 || (!cents && (collection !== 'COMPLETE' || !taken.has(id))))
    .map((bill, index) => ({ ...bill, order: index + 1 }));
  // Everything has been paid. A code whose fixed list is empty gets an empty answer instead.
  if (seeds.length && !owing.length) throw refuse('PaymentBill.0742');
  return owing;
}

function debtorOf(billId: string): Debtor {
  // The customer code may contain hyphens itself, so it is all that remains between the first
  // three parts and the bill number: "A-B-C-12-3-1" gives "12-3".
  const [companyServiceCode = '', sectorCode = '', serviceCode = '', ...rest] = billId.split('-');
  return { companyServiceCode, sectorCode, serviceCode, debtorCode: rest.slice(0, -1).join('-') };
}

/** The bills of a payment, all with the same customer code. Refuses what the company doesn't accept. */
export function serviceOf(
  world: World,
  payments: readonly { readonly id: string; readonly cents: number }[],
): PaidService {
  const centsOf = new Map(payments.map(({ id, cents }) => [id, cents]));
  const [first] = payments;
  // An id given twice makes the map smaller than the list. An empty list, or one with only zeros,
  // is refused as well.
  if (!first || centsOf.size < payments.length || !payments.some(({ cents }) => cents > 0))
    throw refuse('Amount.invalid');
  const owing = billsOf(world, debtorOf(first.id));
  const paid = owing.filter(({ id }) => centsOf.has(id));
  const [bill] = paid;
  // Bills of another customer, or already paid ones, aren't in `owing`, so fewer are found than
  // were sent.
  if (!bill || paid.length < payments.length) throw refuse('PaymentBill.0742');
  // A locked bill can't be paid here, so it doesn't hold back the later ones.
  const isWhole = (older: Bill): boolean => older.isLocked || centsOf.get(older.id) === older.owed;
  for (const { inOrder, order, ...each } of paid) {
    // To pay bill 2 of a company that wants them in order, bill 1 must be paid in full in the same
    // request, unless it is locked.
    const skipsOlder = inOrder && !owing.every((older) => older.order >= order || isWhole(older));
    if (skipsOlder || !takes(each, centsOf.get(each.id) ?? 0)) throw refuse('Amount.invalid');
  }
  return {
    companyServiceName: bill.company.companyServiceName,
    serviceName: bill.serviceName,
    debtorCode: bill.debtorCode,
    bills: paid.map(({ id, dueDate, currency, owed, discount, collection }) => ({
      id,
      fee: collection === 'NO_DATA' ? '' : feeOf(id),
      dueDate,
      currency,
      owed,
      discount,
      cents: centsOf.get(id) ?? 0,
      isFree: collection !== 'COMPLETE',
    })),
  };
}

/** Whether an amount can be paid for a bill. Some companies don't accept a part of it. */
function takes(
  { collection, owed, isLocked, takesParts }: Pick<Bill, 'collection' | 'owed' | 'isLocked' | 'takesParts'>,
  cents: number,
): boolean {
  if (isLocked) return false;
  // A bill of 0 can be paid together with others.
  if (cents === 0) return owed === 0 && collection === 'COMPLETE';
  // Written this way round, it refuses NaN as well as negative amounts.
  if (!(cents > 0)) return false;
  // With 9070 cents owed, 9070 is accepted and 9071 is not; 5000 only if the bill takes parts or
  // isn't collected as "COMPLETE".
  return owed === 0 || cents === owed || (cents < owed && (takesParts || collection !== 'COMPLETE'));
}

/** Code on the printed bill. */
function feeOf(billId: string): string {
  // "A-B-C-12-1" becomes "A-0001".
  const parts = billId.split('-');
  return `${parts[0]}-${parts.at(-1)?.padStart(4, '0')}`;
}

/**
 * The proposed amount is capped at what is owed, so it shrinks after a part has been paid. The
 * debtor's name depends only on the length of the code.
 */
export const shownBill = (bill: Bill) => ({
  feeId: bill.id,
  fee: feeOf(bill.id),
  orderNumber: bill.order,
  expirationDate: bill.dueDate,
  expirationIndicator: bill.isLocked ? 'N' : 'S',
  successivePaymentIndicator: bill.inOrder ? 'S' : 'N',
  feePartialIndicator: bill.takesParts ? 'ADMIT' : 'NOT_ADMIT',
  collectionType: bill.collection,
  currency: CURRENCIES[bill.currency],
  total: fromCents(bill.owed),
  payableAmount: fromCents(Math.min(bill.proposed ?? bill.owed, bill.owed)),
  discount: fromCents(bill.discount),
  debtorName: DEBTORS[bill.debtorCode.length % DEBTORS.length],
});
