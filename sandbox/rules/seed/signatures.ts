/*
 * Creates the orders that wait for signatures, all requested by user 1601 and assigned to other
 * users. People, accounts and recipients are looked up first, so the ledger must already hold its
 * people and products; if one is absent, the result is an empty list. `request` supplies the usual
 * fields of an order, and `exchange` builds on it for purchases of dollars.
 */
import type { Ledger } from '../ledger.ts';
import type { Person, Product } from '../records.ts';
import { VALENCIA } from './frequents.ts';
import { CLEARING_HOUSE, type PastOrder, recipient } from './operations.ts';
import { paidBill, policy } from './payments.ts';
import { ABROAD_OF_BANK, NEIGHBOURS } from './recipients.ts';

/** An inbox that needs a second page. */
const LONG_INBOX = 55;
/**
 * Counted from 1 in the order of creation. After the reversal, the 45th of 55 requests is the 11th
 * of the list.
 */
const EXCHANGE_AT = 45;
/** Thousandths of a sol for a dollar. */
const RATE = 3758;

/** Requests of one user, who signs none of them. Each names who has to. */
export function seedToSign(ledger: Ledger): PastOrder[] {
  const account = (identifier: string) => ledger.products.find((product) => product.identifier === identifier);
  // Names and ids are matched by position, so both lists must keep the same order.
  const [creator, rosa, julio, victor] = ['1601', '1001', '1002', '1006'].map((id) => ledger.person(id));
  const [yarns] = NEIGHBOURS;
  const [, buttons, carla] = ABROAD_OF_BANK;
  const [soles, dollars] = [account('200-3001234567'), account('200-3001234581')];
  const [suppliers, suppliersInDollars] = [account('200-3002200029'), account('200-3002200036')];
  const [mill, millInDollars] = [account('200-3005500018'), account('200-3005500025')];
  if (!creator || !rosa || !julio || !victor || !yarns || !buttons || !carla) return [];
  if (!soles || !dollars || !suppliers || !suppliersInDollars || !mill || !millInDollars) return [];

  // `more` is spread last and can also remove a default: orders without a recipient pass undefined
  // to drop the yarn supplier.
  const request = (
    signers: readonly Person[],
    charge: Product,
    cents: number,
    more: Partial<PastOrder> = {},
  ): PastOrder => ({
    kind: 'TRANSFER_THIRD',
    charge,
    creator,
    signers,
    daysAgo: 1,
    amount: { cents, currency: charge.currency.code },
    charged: cents,
    recipient: recipient(yarns),
    waits: 'PENDING',
    ...more,
  });
  // `cents` are soles, and dividing by the rate gives the dollars credited: 375_800 * 1000 / 3758
  // = 100_000.
  const exchange = (signers: readonly Person[], charge: Product, product: Product, cents: number): PastOrder =>
    request(signers, charge, cents, {
      kind: 'TRANSFER_OWN',
      description: 'Compra de dólares',
      recipient: undefined,
      credit: { product, cents: Math.round((cents * 1000) / RATE) },
      exchange: { side: 'sale', rate: RATE },
    });
  // One bill in soles and one in dollars. The request below charges both in soles: 45_000 + 33_822
  // = 78_822 cents.
  const bills = [paidBill(45_000), paidBill(9_000, 'USD', 2)];
  const long = Array.from({ length: LONG_INBOX }, (_, index) =>
    index === EXCHANGE_AT - 1
      ? exchange([rosa], suppliers, suppliersInDollars, 375_800)
      : request([rosa], suppliers, 12_000 + index * 150, { description: `Reparto ${index + 1}` }),
  );
  // All orders are one day old, so their age can't sort them and the order of this list matters.
  // The last one names two signers.
  return [
    // The newest number comes first in the inbox.
    ...long.reverse(),
    exchange([julio], mill, millInDollars, 751_600),
    request([rosa], soles, 1_260_000, {
      kind: 'TRANSFER_BCR',
      commission: 1_600,
      details: { intermediary: { code: 'BCR', name: 'Banco Central de Reserva' } },
      recipient: recipient(carla),
    }),
    request([rosa], dollars, 480_000, {
      kind: 'TRANSFER_ABROAD',
      commission: 3_000,
      recipient: { name: VALENCIA.details.beneficiary.name, document: '', account: VALENCIA.destination.iban },
      abroad: VALENCIA,
    }),
    request([rosa], soles, 94_000, { kind: 'TRANSFER_CCE', details: CLEARING_HOUSE, recipient: recipient(buttons) }),
    request([rosa], soles, 45_000 + Math.round((9_000 * RATE) / 1000), {
      kind: 'PAYMENT_SERVICE',
      recipient: undefined,
      exchange: { side: 'sale', rate: RATE },
      service: policy(bills),
    }),
    exchange([rosa, victor], soles, dollars, 1_127_400),
  ];
}
