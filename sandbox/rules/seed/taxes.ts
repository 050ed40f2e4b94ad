import type { Order } from '../order.ts';
import type { Person, Product } from '../records.ts';
import { thisMonth } from './this-month.ts';

/** The main account of the company whose history has all special cases. */
const BUSY_ACCOUNT = '200-3001234567';
const COUNT_THIS_MONTH = 25;
const TAXES = ['IGV', 'Renta', 'EsSalud', 'ONP', 'Fraccionamiento'];

interface PastTax extends Order {
  readonly creator: Person;
  readonly daysAgo: number;
  readonly waits?: 'PENDING';
  readonly reason?: string;
}

/** The taxpayer for whom the numbers were made. */
export const TAXPAYER = {
  companyName: 'Compañía Textil Ñandú S.A.C.',
  identityDocument: { documentType: 'RUC', numberDocument: '20991800017' },
};

function tax(charge: Product, creator: Person, daysAgo: number, index = 0): PastTax {
  const cents = 125_000 + index * 1_310;
  return {
    kind: 'EXTERNAL_PAYMENT_SUNAT',
    charge,
    creator,
    daysAgo,
    description: TAXES[index % TAXES.length],
    details: { codeDebtor: `00000400${11250 + index}`, companyName: TAXPAYER.companyName },
    amount: { cents, currency: 'PEN' },
    charged: cents,
  };
}

/** By position in the list. The newest is 0. */
const SPECIAL: Readonly<Record<number, Partial<PastTax>>> = {
  2: { waits: 'PENDING', amount: { cents: 1_482_000, currency: 'PEN' }, charged: 1_482_000 },
  4: { reason: 'SUNAT no confirmó el pago' },
};

/** Taxes of a company: one a month, or one month with many. */
export function seedTaxes(charge: Product, creator: Person, now: number): PastTax[] {
  if (charge.identifier !== BUSY_ACCOUNT) return [1.2, 32].map((daysAgo) => tax(charge, creator, daysAgo));
  return thisMonth(COUNT_THIS_MONTH, now).map((daysAgo, index) => ({
    ...tax(charge, creator, daysAgo, index),
    ...SPECIAL[index],
  }));
}
