import { approve } from '../rules/approval.ts';
import { billNumbered, billsOf, payBill, shownBill, takes, type Bill } from '../rules/bills.ts';
import type { Area, Call } from '../rules/call.ts';
import { constancy } from '../rules/constancy.ts';
import { companyRate, convert } from '../rules/exchange.ts';
import { inquire, line, requestNumbered } from '../rules/history.ts';
import { CURRENCIES, fromCents, toCents, total, type Money } from '../rules/money.ts';
import { operationsOf, ownProduct, receipt } from '../rules/operations.ts';
import type { Product } from '../rules/records.ts';
import { refuse } from '../rules/refusal.ts';
import { SERVICE_COMPANIES } from '../rules/seed/services.ts';
import { keptInWorld } from '../rules/world.ts';

interface FrequentPayment {
  readonly companyServiceCode: string;
  readonly sectorCode: string;
  readonly serviceCode: string;
  readonly debtorCode: string;
  readonly frequentPaymentName: string;
}

interface Save {
  readonly chargeProduct: { readonly idProduct: string };
  readonly destination: {
    readonly paymentList: readonly { readonly feeId: string; readonly payableAmount: unknown }[];
  };
  readonly details: { readonly requestName?: string };
}

const SEEDED = [
  ['003', '12345678', 'Agua del taller'],
  ['006', '1234567', 'Luz del taller'],
  ['020', '900011122', 'Celulares'],
] as const;

/** Per person, as they are listed without naming a company. */
const frequentsOf = keptInWorld(
  ({ ledger }) =>
    new Map(
      ledger.people.map(({ profile }) => [
        profile.id,
        SEEDED.map(
          ([companyServiceCode, debtorCode, frequentPaymentName], index): FrequentPayment & { frequentId: string } => ({
            frequentId: `${profile.id}${index}`,
            companyServiceCode,
            sectorCode: '01',
            serviceCode: '001',
            debtorCode,
            frequentPaymentName,
          }),
        ),
      ]),
    ),
);

const frequents = ({ world, person }: Call) => frequentsOf(world).get(person.profile.id) ?? [];

function withNames<T extends FrequentPayment>(frequent: T) {
  const company = SERVICE_COMPANIES.find((known) => known.companyServiceCode === frequent.companyServiceCode);
  const service = company?.services.find(({ serviceCode }) => serviceCode === frequent.serviceCode);
  return { ...frequent, companyServiceName: company?.companyServiceName, serviceName: service?.serviceName };
}

interface Part {
  readonly bill: Bill;
  readonly cents: number;
}

const sumIn = (parts: readonly Part[], currency: Money['currency']): number =>
  total(
    parts.filter(({ bill }) => bill.company.currency === currency),
    ({ cents }) => cents,
  );

function detailsOf(parts: readonly Part[], requestName: string) {
  const [first] = parts;
  return {
    paymentBill: { requestName },
    paymentBillDetails: [
      {
        companyServiceName: first?.bill.company.companyServiceName,
        serviceName: first?.bill.serviceName,
        debtorCode: first?.bill.debtorCode,
        solesAmount: fromCents(sumIn(parts, 'PEN')),
        dollarsAmount: fromCents(sumIn(parts, 'USD')),
        paymentBillDetailList: parts.map(({ bill, cents }) => ({
          feeCode: bill.company.pays === 'free' ? '' : shownBill(bill).fee,
          expirationDate: bill.dueDate,
          lateFeeDiscount: 0,
          currency: CURRENCIES[bill.company.currency],
          payMode: cents < bill.owed ? 'Parcial' : 'Total',
          totalAmount: fromCents(bill.owed || cents),
          paymentAmount: fromCents(cents),
          status: 'Procesado',
          reason: '',
          collectionType: bill.company.pays === 'free' ? '0' : '1',
        })),
      },
    ],
  };
}

/** Soles and dollars of the bills, taken from an account of either currency. */
function chargeFor(
  { world }: Call,
  charge: Product,
  parts: readonly Part[],
): { amount: Money; charged: number; rate?: number } {
  const [soles, dollars] = [sumIn(parts, 'PEN'), sumIn(parts, 'USD')];
  const own = charge.currency.code === 'PEN' ? 'PEN' : 'USD';
  const amount: Money = soles && !dollars ? { cents: soles, currency: 'PEN' } : { cents: dollars, currency: 'USD' };
  const isExchange = own === 'PEN' ? dollars > 0 : soles > 0;
  if (!isExchange) return { amount, charged: amount.cents };
  const { sale, purchase } = companyRate(world, charge.companyId);
  const rate = own === 'PEN' ? sale : purchase;
  const charged =
    convert({ cents: soles, currency: 'PEN' }, own, rate).cents +
    convert({ cents: dollars, currency: 'USD' }, own, rate).cents;
  return { amount: soles && dollars ? { cents: charged, currency: own } : amount, charged, rate };
}

function save(call: Call) {
  approve(call, 'password and token');
  const { chargeProduct, destination, details } = call.body<Save>();
  const charge = ownProduct(call, chargeProduct.idProduct);
  const parts = destination.paymentList.map(({ feeId, payableAmount }) => {
    const part = { bill: billNumbered(call.world, feeId), cents: toCents(payableAmount) };
    if (!takes(part.bill, part.cents)) throw refuse('Amount.invalid');
    return part;
  });
  if (parts.length === 0) throw refuse('Amount.invalid');
  const { rate, ...money } = chargeFor(call, charge, parts);
  const operation = operationsOf(call.world).enter(call.person, {
    kind: 'PAYMENT_SERVICE',
    charge,
    ...money,
    description: details.requestName,
    exchange: rate ? { side: charge.currency.code === 'PEN' ? 'sale' : 'purchase', rate } : undefined,
    details: detailsOf(parts, details.requestName ?? ''),
    whenDone: () => parts.forEach(({ bill, cents }) => payBill(call.world, bill, cents)),
  });
  return receipt(operation);
}

/** Bills of water, light, schools and whoever else takes money through the bank. */
export const payments: Area = {
  'POST /payment-bill/api/payment-bill/company-service': () => ({
    companyServices: SERVICE_COMPANIES.map(({ companyServiceCode, sectorCode, companyServiceName }) => ({
      companyServiceCode,
      sectorCode,
      companyServiceName,
    })),
  }),
  'POST /payment-bill/api/payment-bill/service': ({ body }) => {
    const { companyServiceCode } = body<FrequentPayment>();
    const company = SERVICE_COMPANIES.find((known) => known.companyServiceCode === companyServiceCode);
    return { services: company?.services ?? [] };
  },
  'POST /payment-bill/api/payment-bill/payments': ({ world, body }) => {
    const { companyServiceCode, serviceCode, debtorCode } = body<FrequentPayment>();
    const bills = billsOf(world, companyServiceCode, serviceCode, debtorCode);
    if (bills.length === 0) throw refuse('PaymentBill.0742');
    return { payments: bills.map(shownBill) };
  },

  'POST /payment-bill/api/payment-bill/frequent-operations': (call) => ({
    frequentPaymentListResponse: frequents(call).map(withNames),
  }),
  'POST /payment-bill/api/payment-bill/frequent-operation/save': (call) => {
    const list = frequents(call);
    list.push({ ...call.body<FrequentPayment>(), frequentId: `${call.person.profile.id}${call.world.now()}` });
    return null;
  },
  'POST /payment-bill/api/payment-bill/frequent-operation/{id}/delete': (call) => {
    const list = frequents(call);
    const index = list.findIndex(({ frequentId }) => frequentId === call.param('id'));
    if (index >= 0) list.splice(index, 1);
    return null;
  },

  'POST /payment-bill/api/authorization/payment-bill/save': save,

  'POST /query/api/payment-bill/historical/inquiry/batch': (call) => ({
    historicalPaymentBillResponse: inquire(call, ['PAYMENT_SERVICE']).map((operation) => {
      const {
        paymentBillDetails: [bill],
      } = operation.details as ReturnType<typeof detailsOf>;
      return { ...line(operation), solesAmount: bill?.solesAmount, dollarsAmount: bill?.dollarsAmount };
    }),
  }),
  'POST /query/api/payment-bill/historical/detail': (call) => {
    const { charge, exchange, details } = requestNumbered(call, call.body<{ requestNumber: string }>().requestNumber);
    const companyName = call.ledger.companies.find(({ id }) => id === charge.companyId)?.name;
    return {
      ...details,
      amount: exchange ? exchange.rate / 1000 : 0,
      symbol: 'S/',
      chargeProduct: {
        companyName,
        productName: charge.description,
        currency: charge.currency,
        account: charge.identifier,
      },
    };
  },
  'POST /query/api/payment-bill/report': () => null,
  'POST /query/api/payment-bill/report/constancy/share/base64': constancy,
};
