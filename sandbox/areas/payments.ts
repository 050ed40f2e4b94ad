/*
 * Answers the requests for paying bills: it lists companies, services and owed bills, keeps
 * frequent payments, enters a payment and shows past ones. A payment is approved, its account and
 * bills are looked up, the sum to charge is worked out, and the result is entered as an operation.
 * The history, detail and report requests later read such operations by their kind or request
 * number. The state lives in the world and the ledger that come with the call, not in this module.
 */
import { kindName } from '../rules/accounts.ts';
import { approve } from '../rules/approval.ts';
import { billsOf, serviceOf, shownBill, type Debtor } from '../rules/bills.ts';
import type { Area, Call } from '../rules/call.ts';
import { constancy } from '../rules/constancy.ts';
import { companyRate, convert } from '../rules/exchange.ts';
import { dropPayment, frequentPaymentsOf, keepPayment, type FrequentPayment } from '../rules/frequent-payments.ts';
import { inquire, line, requestNumbered } from '../rules/history.ts';
import { toCents, type Money } from '../rules/money.ts';
import { operationsOf, ownProduct, receipt } from '../rules/operations.ts';
import type { PaidService } from '../rules/order.ts';
import { amountsOf, centsIn, shownService } from '../rules/payment-details.ts';
import type { Product } from '../rules/records.ts';
import { mailReport } from '../rules/report.ts';
import { companyCoded, SERVICE_COMPANIES } from '../rules/seed/services.ts';

interface Save {
  readonly chargeProduct: { readonly idProduct: string };
  readonly destination: {
    readonly paymentList: readonly { readonly feeId: string; readonly payableAmount: unknown }[];
  };
  readonly details: { readonly requestName?: string };
}

/** Bills in soles or dollars, paid from an account in either currency. */
function chargeFor(
  { world }: Call,
  charge: Product,
  service: PaidService,
): { amount: Money; charged: number; rate?: number } {
  // A payment can hold bills in both currencies, so there is a total for each, in cents.
  const [soles, dollars] = [centsIn(service, 'PEN'), centsIn(service, 'USD')];
  // Every account that is not in soles is treated as a dollar account.
  const own = charge.currency.code === 'PEN' ? 'PEN' : 'USD';
  // With bills in both currencies this first holds only the dollars. The last return replaces it
  // with the whole sum in the account's currency.
  const amount: Money = soles && !dollars ? { cents: soles, currency: 'PEN' } : { cents: dollars, currency: 'USD' };
  // Only bills in the other currency need a rate. A payment with both currencies therefore has an
  // exchange from either kind of account.
  const isExchange = own === 'PEN' ? dollars > 0 : soles > 0;
  // Returning before the rate is read lets a company without one still pay bills in its account's
  // own currency.
  if (!isExchange) return { amount, charged: amount.cents };
  const { sale, purchase } = companyRate(world, charge.companyId);
  // A soles account has to buy dollars, for which the bank's sale rate counts; a dollar account
  // gives dollars away at the purchase rate.
  const rate = own === 'PEN' ? sale : purchase;
  const charged =
    convert({ cents: soles, currency: 'PEN' }, own, rate).cents +
    convert({ cents: dollars, currency: 'USD' }, own, rate).cents;
  // Bills of one currency keep their own amount beside the charged one. With 100 soles and 10
  // dollars, a soles account and a rate of 3.758, both amount and charged are 137.58 soles.
  return { amount: soles && dollars ? { cents: charged, currency: own } : amount, charged, rate };
}

function save(call: Call) {
  // The result is not used, so approval can stop a payment only by throwing. It has to come before
  // anything is entered.
  approve(call, 'password and token');
  const { chargeProduct, destination, details } = call.body<Save>();
  const charge = ownProduct(call, chargeProduct.idProduct);
  const service = serviceOf(
    call.world,
    destination.paymentList.map(({ feeId, payableAmount }) => ({ id: feeId, cents: toCents(payableAmount) })),
  );
  // The rate is taken out here so that only amount and charged are spread into the operation,
  // which keeps the rate under exchange.
  const { rate, ...money } = chargeFor(call, charge, service);
  // The side stored under exchange must follow the same choice as in chargeFor, sale for a soles
  // account and purchase for a dollar one, or the record would name the wrong side for its rate.
  const operation = operationsOf(call.world).enter(call.person, {
    kind: 'PAYMENT_SERVICE',
    charge,
    ...money,
    service,
    description: details.requestName,
    exchange: rate ? { side: charge.currency.code === 'PEN' ? 'sale' : 'purchase', rate } : undefined,
  });
  return receipt(operation);
}

/** Bills of companies such as water, electricity and schools. */
export const payments: Area = {
  'POST /payment-bill/api/payment-bill/company-service': () => ({
    companyServices: SERVICE_COMPANIES.map(({ companyServiceCode, sectorCode, companyServiceName }) => ({
      companyServiceCode,
      sectorCode,
      companyServiceName,
    })),
  }),
  'POST /payment-bill/api/payment-bill/service': ({ body }) => {
    const { companyServiceCode, sectorCode } = body<Debtor>();
    // An unknown company gives an empty list, not an error.
    return { services: companyCoded(companyServiceCode, sectorCode)?.services ?? [] };
  },
  'POST /payment-bill/api/payment-bill/payments': ({ world, body }) => ({
    payments: billsOf(world, body<Debtor>()).map(shownBill),
  }),

  'POST /payment-bill/api/payment-bill/frequent-operations': ({ world, person }) => ({
    frequentPaymentListResponse: frequentPaymentsOf(world, person),
  }),
  'POST /payment-bill/api/payment-bill/frequent-operation/save': ({ world, person, body }) =>
    keepPayment(world, person, body<FrequentPayment>()),
  'POST /payment-bill/api/payment-bill/frequent-operation/{id}/delete': ({ world, person, param }) =>
    dropPayment(world, person, param('id')),

  'POST /payment-bill/api/authorization/payment-bill/save': save,

  'POST /query/api/payment-bill/historical/inquiry/batch': (call) => ({
    historicalPaymentBillResponse: inquire(call, ['PAYMENT_SERVICE']).map((operation) => ({
      ...line(operation),
      ...(operation.service && amountsOf(operation.service)),
    })),
  }),
  'POST /query/api/payment-bill/historical/detail': (call) => {
    const operation = requestNumbered(call, call.body<{ requestNumber: string }>().requestNumber);
    // The default covers only a missing name, so the answer contains a text in either case.
    const { charge, exchange, service, description = '', end } = operation;
    const companyName = call.ledger.companies.find(({ id }) => id === charge.companyId)?.name;
    // The field called amount holds the exchange rate, not the sum paid. Rates are kept in
    // thousandths, so 3758 is shown as 3.758, and 0 means that nothing was exchanged.
    return {
      paymentBill: { requestName: description },
      paymentBillDetails: service
        ? [shownService(service, operationsOf(call.world).state(operation), end?.reason)]
        : [],
      amount: exchange ? exchange.rate / 1000 : 0,
      symbol: 'S/',
      chargeProduct: {
        companyName,
        productName: kindName(charge.type === 'IMPACS'),
        currency: charge.currency,
        account: charge.identifier,
      },
    };
  },
  'POST /query/api/payment-bill/report': mailReport,
  'POST /query/api/payment-bill/report/constancy/share/base64': constancy,
};
