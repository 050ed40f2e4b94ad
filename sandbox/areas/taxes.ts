/*
 * Answers the requests for taxes paid to SUNAT by number: the amount for a number, the payment
 * itself, and its history, detail, tracker and receipt. The amount is derived from the digits of
 * the number, both when it is looked up and again when it is paid, so the two requests agree. A
 * payment is entered as an operation that carries the number, and later requests search those
 * operations to see whether it is taken.
 */
import { approve } from '../rules/approval.ts';
import { bankTime } from '../rules/bank-time.ts';
import type { Area, Call } from '../rules/call.ts';
import { constancy } from '../rules/constancy.ts';
import { companyRate, convert } from '../rules/exchange.ts';
import { inquire, line, requestNumbered, tracker } from '../rules/history.ts';
import { CURRENCIES, fromCents, type Money, toCents } from '../rules/money.ts';
import { expiresAt, operationsOf, ownProduct, receipt } from '../rules/operations.ts';
import { refuse } from '../rules/refusal.ts';
import { TAXPAYER } from '../rules/seed/taxes.ts';
import type { World } from '../rules/world.ts';

/** SUNAT's payment numbers: one is unknown, one has expired, two are already paid. */
const REFUSED = ['1521', '1522', '1523', '1524'];

interface Save {
  readonly chargeCompany: { readonly idCompany: string };
  readonly chargeProduct: { readonly idProduct: string };
  readonly details: { readonly codeNPS: string; readonly description?: string; readonly businessName: string };
  readonly transaction: { readonly amount: unknown; readonly currency: string };
}

/** A number can be used only once, also while its payment waits for a signature. */
const isTaken = (world: World, nps: string): boolean =>
  operationsOf(world).all.some(
    (operation) =>
      operation.details?.['codeDebtor'] === nps &&
      (operation.end ? operation.end.state === 'PROCESSED' : world.now() < expiresAt(operation)),
  );

/** The number itself is the amount: in soles up to this length, in cents if it is longer. */
const SHORT_LENGTH = 4;
/**
 * Nine and exactly twelve more digits, tested after the leading zeros are gone. A shorter number
 * that starts with 9 is in soles.
 */
const IN_DOLLARS = /^9\d{12}$/;

/** The amount to pay for a number. Those in dollars start with 9. */
function owed({ world }: Call, nps: string): Money {
  const digits = nps.replace(/^0+/, '');
  const lastDigits = digits.slice(-SHORT_LENGTH);
  // Only the last four digits count, so 991521 is refused just like 1521.
  if (REFUSED.includes(lastDigits)) throw refuse(`sunat.api.${lastDigits}`);
  if (isTaken(world, nps)) throw refuse('sunat.api.1523');
  // Without the 9, the digits are cents: 9000000010000 is 10,000 cents, or 100 dollars.
  if (IN_DOLLARS.test(digits)) return { cents: Number(digits.slice(1)), currency: 'USD' };
  // The number 250 means 250 soles, or 25,000 cents, while 12345 means 12,345 cents, or 123.45
  // soles. A number of zeros only has no digits left and costs 1,000 soles.
  return { cents: digits.length > SHORT_LENGTH ? Number(digits) : (Number(digits) || 1_000) * 100, currency: 'PEN' };
}

function save(call: Call) {
  approve(call, 'password and token');
  const { chargeCompany, chargeProduct, details, transaction } = call.body<Save>();
  const { codeNPS, description, businessName } = details;
  const charge = ownProduct(call, chargeProduct.idProduct);
  // One company's tax must not be paid from another company's account.
  if (charge.companyId !== chargeCompany.idCompany) throw refuse('NotAllowed');
  // Works the amount out again and repeats the checks for refused and taken numbers, since another
  // payment may have used the number after it was looked up.
  const amount = owed(call, codeNPS);
  // The request must name the same sum and currency that the number stands for. Comparing in cents
  // avoids differences between ways of writing an amount.
  if (toCents(transaction.amount) !== amount.cents || transaction.currency !== amount.currency) {
    throw refuse('Amount.invalid');
  }
  const own = charge.currency.code === 'PEN' ? 'PEN' : 'USD';
  const side = own === 'PEN' ? 'sale' : 'purchase';
  // The rate is read only if the currencies differ. A company without a rate can therefore still
  // pay in its account's currency, and is refused only for an exchange.
  const exchange =
    own === amount.currency ? undefined : ({ side, rate: companyRate(call.world, charge.companyId)[side] } as const);
  // The number has to be stored under codeDebtor, because isTaken searches there. Under another
  // name, the same number could be paid twice.
  const operation = operationsOf(call.world).enter(call.person, {
    kind: 'EXTERNAL_PAYMENT_SUNAT',
    charge,
    amount,
    charged: exchange ? convert(amount, own, exchange.rate).cents : amount.cents,
    description,
    exchange,
    details: { codeDebtor: codeNPS, companyName: businessName },
  });
  return receipt(operation);
}

/**
 * Finds the operation for both the detail and the tracker.
 */
const asked = (call: Call) => requestNumbered(call, call.body<{ requestNumber: number }>().requestNumber);

/** Taxes that are paid to SUNAT with a number from its web page. */
export const taxes: Area = {
  'POST /external-payment/api/sunat/amount': (call) => {
    // A number that is taken or refused fails already here, before the user confirms anything.
    const { cents, currency } = owed(call, call.body<{ paymentId: string }>().paymentId);
    return { amount: fromCents(cents), currency, ...TAXPAYER };
  },
  'POST /external-payment/api/sunat/authorization/save': save,

  'POST /query/api/sunat/historical/inquiry': (call) => ({
    externalPayments: inquire(call, ['EXTERNAL_PAYMENT_SUNAT']).map(line),
  }),
  'POST /query/api/sunat/historical/detail': (call) => {
    const operation = asked(call);
    const { charge, amount, details, description, number, createdAt } = operation;
    // The stored details come first because they also have a companyName, that of the taxpayer.
    // The line after them replaces it with the name of the company whose account was charged.
    return {
      ...details,
      companyName: call.ledger.companiesOf(call.person).find(({ id }) => id === charge.companyId)?.name,
      orderNumber: receipt(operation).operationNumber,
      chargeAccount: {
        typeAccount: charge.type === 'IMPACS' ? 'Corriente' : 'Ahorros',
        currencyName: charge.currency.description,
        accountNumber: charge.identifier,
        productChargeId: charge.id,
      },
      transactionAmount: { amount: fromCents(amount.cents), currency: CURRENCIES[amount.currency] },
      requestNumber: number,
      requestDate: bankTime(createdAt),
      description: description ?? '',
    };
  },
  'POST /query/api/sunat/historical/tracker': (call) => tracker(call, asked(call)),
  'POST /query/api/sunat/constancy/share/base64': constancy,
};
