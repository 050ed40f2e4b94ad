/*
 * Builds the history of orders that exists when the bank starts. For a company with a suitable
 * person and an account in soles, it joins a fixed quarter of transfers with payments, taxes and,
 * where the accounts allow, own transfers and one abroad. Then it adds special transfers and
 * requests that wait for signatures, and sorts everything by age. Ages are relative to now, so the
 * history doesn't grow old. The ledger must already contain people and products, as missing ones
 * lead to fewer orders and not to an error.
 */
import type { Ledger } from '../ledger.ts';
import type { Kind, Order, Recipient } from '../order.ts';
import type { Person, Product } from '../records.ts';
import { VALENCIA } from './frequents.ts';
import { seedPayments } from './payments.ts';
import { seedTaxes } from './taxes.ts';
import { ABROAD_OF_BANK, NEIGHBOURS, type OutsideAccount } from './recipients.ts';
import { thisMonth } from './this-month.ts';

export interface PastOrder extends Order {
  readonly creator: Person;
  /**
   * Can be a fraction: 0.02 is about 29 minutes, 1.5 is 36 hours.
   */
  readonly daysAgo: number;
  /** Waits for its second signature, or has expired without it. */
  readonly waits?: 'PENDING' | 'LOCKED';
  /** Why the bank refused it. */
  readonly reason?: string;
  /** Who has to sign, when the company's own rule doesn't count. */
  readonly signers?: readonly Person[];
}

/**
 * Picks three fields, so that anything else an outside account has stays out of the order.
 */
export const recipient = ({ name, document, account }: OutsideAccount): Recipient => ({ name, document, account });

/** Transfers of every company in the last three months: kind, cents, description and days ago. */
const QUARTER: readonly (readonly [Kind, number, string, number])[] = [
  ['TRANSFER_THIRD', 185_000, 'Adelanto de hilos', 0.02],
  ['TRANSFER_CCE_NEW', 92_350, 'Factura F001-2231', 1],
  ['TRANSFER_THIRD', 420_000, 'Alquiler de local', 3],
  ['TRANSFER_CCE_NEW', 61_790, 'Botones y cierres', 6],
  ['TRANSFER_THIRD', 35_020, 'Movilidad', 11],
  ['TRANSFER_THIRD', 210_000, 'Adelanto de hilos', 17],
  ['TRANSFER_CCE_NEW', 148_800, 'Factura F001-2190', 24],
  ['TRANSFER_THIRD', 420_000, 'Alquiler de local', 33],
  ['TRANSFER_CCE_NEW', 77_415, 'Factura F001-2102', 41],
  ['TRANSFER_THIRD', 420_000, 'Alquiler de local', 64],
  ['TRANSFER_THIRD', 98_000, 'Mantenimiento', 71],
];

/**
 * The two commissions add up to 3.5, and the orders that carry this object have a commission of
 * 350 in cents. Change them together. The object is shared between orders, so spread it to vary a
 * field, as `unusual` does.
 */
export const CLEARING_HOUSE = {
  intermediary: { code: 'CCE', name: 'Cámara de Compensación Electrónica' },
  movementType: 'O',
  commissionCCE: 1,
  commissionQNO: 2.5,
} as const;

function quarterOf(charge: Product, creator: Person, now: number): PastOrder[] {
  // Histories open with this month, so the newest transfer lies in it, also in its first minutes.
  const [latest = 0] = thisMonth(1, now);
  return QUARTER.map(([kind, cents, description, daysAgo], index) => {
    const isOtherBank = kind === 'TRANSFER_CCE_NEW';
    // The first account of the other banks is left out, because the saved transfers treat it as
    // the company's own.
    const others = isOtherBank ? ABROAD_OF_BANK.slice(1) : NEIGHBOURS.slice(0, 2);
    // The index counts all rows, not those of one kind. For the neighbours, rows 0, 2, 4 and 10 go
    // to the first and rows 5, 7 and 9 to the second. An empty list gives undefined, and the order
    // then has no recipient.
    const other = others[index % others.length];
    // Two rows are special by position: row 0 is the one whose age is capped, and row 4,
    // 'Movilidad', is the refused one. A row inserted before them would move both effects to other
    // transfers.
    return {
      kind,
      charge,
      creator,
      daysAgo: index ? daysAgo : Math.min(daysAgo, latest),
      description,
      amount: { cents, currency: charge.currency.code },
      charged: cents,
      recipient: other && recipient(other),
      ...(isOtherBank && { commission: 350, details: CLEARING_HOUSE }),
      ...(index === 4 && { reason: 'La cuenta de destino no está disponible' }),
    };
  });
}

/** A transfer abroad, for companies with an account in dollars. */
const imports = (charge: Product, creator: Person): PastOrder => ({
  kind: 'TRANSFER_ABROAD',
  charge,
  creator,
  daysAgo: 1.5,
  description: 'Telas',
  amount: { cents: 245_000, currency: 'USD' },
  charged: 245_000,
  commission: 3_000,
  recipient: { name: VALENCIA.details.beneficiary.name, document: '', account: VALENCIA.destination.iban },
  abroad: VALENCIA,
});

/** Between two accounts of a company in the same currency. */
function ownTransfer(charge: Product, target: Product, creator: Person, daysAgo: number): PastOrder {
  // The same amount leaves one account and reaches the other, with no exchange, so both must have
  // the same currency. The target stands in `credit`, and there is no recipient.
  return {
    kind: 'TRANSFER_OWN',
    charge,
    creator,
    daysAgo,
    description: 'Fondo de reserva',
    amount: { cents: 150_000, currency: charge.currency.code },
    charged: 150_000,
    credit: { product: target, cents: 150_000 },
  };
}

/** Ways to send money that the other companies don't use. */
function unusual(ledger: Ledger): PastOrder[] {
  const creator = ledger.person('1001');
  const charge = ledger.products.find(({ identifier }) => identifier === '200-3001234567');
  const [, buttons, carla] = ABROAD_OF_BANK;
  const [, , imports] = NEIGHBOURS;
  // If one of them is missing, none of these transfers is created.
  if (!creator || !charge || !buttons || !carla || !imports) return [];
  // `more` comes last, so it can replace the kind and also the amount while `charged` stays in
  // soles.
  const request = (cents: number, daysAgo: number, to: OutsideAccount, more: Partial<PastOrder>): PastOrder => ({
    kind: 'TRANSFER_CCE_NEW',
    charge,
    creator,
    daysAgo,
    amount: { cents, currency: 'PEN' },
    charged: cents,
    recipient: recipient(to),
    ...more,
  });
  // The last transfer shows how an exchange fits together: rates are in thousandths, so 50_000
  // cents of dollars at 3758 cost 50_000 × 3.758 = 187_900 cents of soles, the sum charged.
  return [
    request(230_000, 8, buttons, {
      description: 'Factura F001-2218',
      commission: 350,
      details: { ...CLEARING_HOUSE, movementType: 'B' },
    }),
    request(860_000, 14, carla, {
      kind: 'TRANSFER_BCR',
      description: 'Compra de local',
      commission: 1_600,
      details: { intermediary: { code: 'BCR', name: 'Banco Central de Reserva' } },
    }),
    request(187_900, 20, imports, {
      kind: 'TRANSFER_THIRD',
      description: 'Agujas',
      amount: { cents: 50_000, currency: 'USD' },
      exchange: { side: 'sale', rate: 3758 },
    }),
  ];
}

/** Requests that wait for the signatures of the two people who sign together. */
function waiting(ledger: Ledger): PastOrder[] {
  const account = (identifier: string) => ledger.products.find((product) => product.identifier === identifier);
  const [rosa, victor] = [ledger.person('1001'), ledger.person('1006')];
  // The names follow the order of the identifiers: two accounts of C1, then one of C3.
  const [soles, dollars, logistics] = ['200-3001234567', '200-3001234581', '200-3003300014'].map(account);
  const [yarns, , imports] = NEIGHBOURS;
  const [, buttons] = ABROAD_OF_BANK;
  if (!rosa || !victor || !soles || !dollars || !logistics || !yarns || !imports || !buttons) return [];
  // Requests wait as 'PENDING' unless `more` says otherwise, as the expired one does with
  // 'LOCKED'.
  const request = (
    creator: Person,
    charge: Product,
    cents: number,
    daysAgo: number,
    to: OutsideAccount,
    more: Partial<PastOrder> = {},
  ): PastOrder => ({
    kind: 'TRANSFER_THIRD',
    charge,
    creator,
    daysAgo,
    amount: { cents, currency: charge.currency.code },
    charged: cents,
    recipient: recipient(to),
    waits: 'PENDING',
    ...more,
  });
  // Used for both sides of the exchange below. The factor 1000 undoes the thousandths of the rate:
  // 1_500_000 × 1000 / 3758 is 399_148.48, rounded to 399_148 cents of dollars.
  const exchanged = { cents: 1_500_000, rate: 3758 };
  // The purchase of dollars sets `recipient` to undefined after the spread, because `request`
  // always fills one in and this money stays in the company.
  return [
    request(victor, soles, 1_845_000, 1, yarns, { description: 'Hilo de algodón, lote 18' }),
    request(victor, soles, 1_230_050, 2, buttons, {
      kind: 'TRANSFER_CCE_NEW',
      commission: 350,
      details: CLEARING_HOUSE,
      description: 'Factura F001-2240',
    }),
    request(victor, dollars, 640_000, 3, imports, { description: 'Repuestos de telar' }),
    request(victor, logistics, 86_000, 4, yarns, { description: 'Uniformes' }),
    {
      ...request(victor, soles, exchanged.cents, 1, yarns, { kind: 'TRANSFER_OWN', description: 'Compra de dólares' }),
      recipient: undefined,
      credit: { product: dollars, cents: Math.round((exchanged.cents * 1000) / exchanged.rate) },
      exchange: { side: 'sale', rate: exchanged.rate },
    },
    request(rosa, soles, 2_100_000, 2, yarns, { description: 'Campaña de verano' }),
    request(rosa, soles, 1_050_000, 9, yarns, { description: 'Pedido anulado', waits: 'LOCKED' }),
    request(rosa, soles, 1_320_000, 45, yarns, { description: 'Pedido de noviembre' }),
  ];
}

/** Requests from before the start of the bank, oldest first. */
export function seedOperations(ledger: Ledger, now: number): PastOrder[] {
  const past = ledger.people.flatMap((person) =>
    person.companyIds.flatMap((companyId) => {
      // Several people can belong to one company. Only the first of them in the ledger creates its
      // history, otherwise it would appear once for each person. The role below is checked for
      // that same person, so the order of people matters.
      const isFirst = ledger.people.find((other) => other.companyIds.includes(companyId)) === person;
      const accounts = ledger.products.filter(
        ({ companyId: owner, type }) => owner === companyId && ['IMPACS', 'SAVINGS'].includes(type),
      );
      // The first two accounts in soles, in ledger order. For C1 these are the current account and
      // the savings; without a second one there are no own transfers.
      const [main, reserve] = accounts.filter(({ currency }) => currency.code === 'PEN');
      const dollars = accounts.find(({ currency }) => currency.code === 'USD');
      if (!isFirst || !main || !(person.profile.admin || person.profile.representativeLegal)) return [];
      const between = reserve ? [2, 35].map((daysAgo) => ownTransfer(main, reserve, person, daysAgo)) : [];
      const abroad = dollars ? [imports(dollars, person)] : [];
      return [
        ...quarterOf(main, person, now),
        ...seedPayments(main, person, now),
        ...seedTaxes(main, person, now),
        ...between,
        ...abroad,
      ];
    }),
  );
  // A larger `daysAgo` is older, so the descending order puts the rent from 64 days ago before the
  // one from 33.
  return [...past, ...unusual(ledger), ...waiting(ledger)].sort((a, b) => b.daysAgo - a.daysAgo);
}
