import { bankDay } from './bank-time.ts';
import { CURRENCIES, fromCents } from './money.ts';
import { refuse } from './refusal.ts';
import { DEBTOR_REFUSALS, SERVICE_COMPANIES, type ServiceCompany } from './seed/services.ts';
import { keptInWorld, type World } from './world.ts';

const DEBTORS = ['Textiles Quillavanta', 'Rosa Montalvo', 'Almacén San Borjano', 'Julio Paredes'];

export interface Bill {
  readonly id: string;
  readonly order: number;
  readonly company: ServiceCompany;
  readonly serviceName: string;
  readonly debtorCode: string;
  readonly dueDate: string;
  /** Too late for the app: only the company itself takes it. */
  readonly isLocked: boolean;
  /** Cents still owed; 0 when the payer names the amount. */
  readonly owed: number;
}

/** Cents paid by bill. */
const paidOf = keptInWorld(() => new Map<string, number>());

/** What a customer code owes, made up from its digits, less what has been paid here. */
export function billsOf(world: World, companyCode: string, serviceCode: string, debtorCode: string): Bill[] {
  const company = SERVICE_COMPANIES.find(({ companyServiceCode }) => companyServiceCode === companyCode);
  const service = company?.services.find((known) => known.serviceCode === serviceCode);
  if (!company || !service) throw refuse('PaymentBill.0599');
  const refusal = DEBTOR_REFUSALS.find((digits) => debtorCode.endsWith(digits));
  if (refusal) throw refuse(`PaymentBill.${refusal}`);

  const seed = [...debtorCode].reduce((sum, letter) => (sum * 31 + letter.charCodeAt(0)) % 9973, 7);
  const count = company.pays === 'free' ? 1 : 2 + (seed % 4);
  const isLate = company.pays !== 'free' && debtorCode.endsWith('9');
  return Array.from({ length: count }, (_, index) => {
    const id = [companyCode, serviceCode, debtorCode, index + 1].join('-');
    const total = company.pays === 'free' ? 0 : 4_000 + ((seed * (index + 3)) % 240) * 65;
    return {
      id,
      order: index + 1,
      company,
      serviceName: service.serviceName,
      debtorCode,
      dueDate: bankDay(world.now(), 25 - index * 30 + (isLate ? 60 : 0)),
      isLocked: isLate && index === 0,
      owed: total - (paidOf(world).get(id) ?? 0),
    };
  })
    .filter(({ owed }) => company.pays === 'free' || owed > 0)
    .map((bill, index) => ({ ...bill, order: index + 1 }));
}

export function billNumbered(world: World, id: string): Bill {
  const [companyCode = '', serviceCode = '', ...rest] = id.split('-');
  const debtorCode = rest.slice(0, -1).join('-');
  const bill = billsOf(world, companyCode, serviceCode, debtorCode).find((known) => known.id === id);
  if (!bill) throw refuse('PaymentBill.0742');
  return bill;
}

/** Whether so much can be paid for a bill: less than all of it only where parts are admitted. */
export const takes = ({ company, owed, isLocked }: Bill, cents: number): boolean => {
  if (isLocked || !(cents > 0)) return false;
  return company.pays === 'free' || cents === owed || (company.pays === 'any' && cents < owed);
};

export const payBill = (world: World, { id }: Bill, cents: number): unknown =>
  paidOf(world).set(id, (paidOf(world).get(id) ?? 0) + cents);

export const shownBill = ({ id, order, company, dueDate, isLocked, owed, debtorCode }: Bill) => ({
  feeId: id,
  fee: `${company.companyServiceCode}-${id.slice(-1).padStart(4, '0')}`,
  orderNumber: order,
  expirationDate: dueDate,
  expirationIndicator: isLocked ? 'N' : 'S',
  successivePaymentIndicator: company.pays === 'in order' ? 'S' : 'N',
  feePartialIndicator: company.pays === 'any' ? 'ADMIT' : 'NOT_ADMIT',
  collectionType: company.pays === 'free' ? 'NO_DATA' : 'COMPLETE',
  currency: CURRENCIES[company.currency],
  total: fromCents(owed),
  payableAmount: fromCents(owed),
  discount: 0,
  debtorName: DEBTORS[debtorCode.length % DEBTORS.length],
});
