/*
 * Builds the bill payments in an account's history. `seedPayments` picks one of two shapes by
 * account: two payments of the same bill, or a full month whose times come from `thisMonth`. In
 * the full month, `payment` makes an ordinary order from the position in the list, and the entry
 * of SPECIAL for that position, if there is one, replaces some of its fields. `paidBill` and
 * `policy` are exported because signatures.ts builds its insurance request from them too.
 */
import type { CurrencyCode } from '../money.ts';
import type { Order, PaidBill } from '../order.ts';
import type { Person, Product } from '../records.ts';
import { thisMonth } from './this-month.ts';

/** An account with all special cases for histories. */
const BUSY_ACCOUNT = '200-3001234567';
/**
 * Must stay above 7, the highest position in SPECIAL, or the last special cases drop out of the
 * history.
 */
const COUNT_THIS_MONTH = 25;
/** Thousandths of a sol for a dollar. */
const RATE = 3758;

interface PastPayment extends Order {
  readonly creator: Person;
  readonly daysAgo: number;
  readonly waits?: 'PENDING';
  readonly reason?: string;
}

/** Company, service, customer code, name of the request and amount of a bill in cents. */
const USUAL = [
  ['LUZ DEL SUR', 'Recibo de luz', '1234567', 'Luz del taller', 48_230],
  ['SEDAPAL', 'Recibo de agua', '12345678', 'Agua del taller', 13_190],
  ['CLARO', 'Recibo móvil', '900011122', 'Celulares', 25_980],
  ['GAS NATURAL COSTAVERDE', 'Recibo de gas', '00556120', '', 30_440],
  ['MOVISTAR', 'Recibo de internet', '000402188', 'Internet de la tienda', 18_900],
] as const;

/**
 * The number only forms the fee code: 2 gives B0002. Callers that put two bills in one payment
 * pass different numbers to tell them apart.
 */
export const paidBill = (cents: number, currency: CurrencyCode = 'PEN', number = 1): PaidBill => ({
  id: '',
  fee: `B${String(number).padStart(4, '0')}`,
  dueDate: '2026-03-05',
  currency,
  owed: cents,
  discount: 0,
  cents,
  isFree: false,
});

/**
 * The index picks the company and raises the amount by 115 cents a step. Index 7 gives 7 % 5 = 2,
 * so CLARO, and 25_980 + 805 = 26_785 cents.
 */
function payment(charge: Product, creator: Person, daysAgo: number, index = 0): PastPayment {
  const [companyServiceName, serviceName, debtorCode, description, usual] = USUAL[index % USUAL.length] ?? USUAL[0];
  const cents = usual + index * 115;
  return {
    kind: 'PAYMENT_SERVICE',
    charge,
    creator,
    daysAgo,
    description,
    amount: { cents, currency: 'PEN' },
    charged: cents,
    service: { companyServiceName, serviceName, debtorCode, bills: [paidBill(cents)] },
  };
}

export const policy = (bills: readonly PaidBill[]) => ({
  companyServiceName: 'SEGUROS PALMASOLA',
  serviceName: 'Póliza vehicular',
  debtorCode: 'PV 88012',
  bills,
});
/**
 * RATE counts thousandths, hence the division: 18_500 dollar cents become 69_523 cents of a sol.
 */
const inSoles = (dollarCents: number): number => Math.round((dollarCents * RATE) / 1000);
const exchange = { side: 'sale', rate: RATE } as const;

/** By position in the list. The newest is 0. */
const SPECIAL: Readonly<Record<number, Partial<PastPayment>>> = {
  1: {
    waits: 'PENDING',
    description: 'Seguro de la flota',
    amount: { cents: 1_248_000, currency: 'PEN' },
    charged: 1_248_000,
    service: policy([paidBill(624_000), paidBill(624_000, 'PEN', 2)]),
  },
  3: {
    description: 'Seguro del camión',
    amount: { cents: 18_500, currency: 'USD' },
    charged: inSoles(18_500),
    exchange,
    service: policy([paidBill(18_500, 'USD')]),
  },
  5: {
    description: 'Seguro y trámite',
    amount: { cents: 4_500 + inSoles(9_000), currency: 'PEN' },
    charged: 4_500 + inSoles(9_000),
    exchange,
    service: policy([paidBill(4_500), paidBill(9_000, 'USD', 2)]),
  },
  7: { reason: 'La empresa de servicios no confirmó el pago' },
};

/** Payments of a company's main account: an electricity bill each month, or one month with many payments. */
export function seedPayments(charge: Product, creator: Person, now: number): PastPayment[] {
  if (charge.identifier !== BUSY_ACCOUNT) return [1.1, 31].map((daysAgo) => payment(charge, creator, daysAgo));
  // SPECIAL is spread last so that its fields win. A position without an entry spreads undefined,
  // which adds nothing.
  return thisMonth(COUNT_THIS_MONTH, now).map((daysAgo, index) => ({
    ...payment(charge, creator, daysAgo, index),
    ...SPECIAL[index],
  }));
}
