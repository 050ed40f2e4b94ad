/*
 * Enters the operations that send money: between own accounts, to third parties, to other banks,
 * abroad, and as a currency exchange. Each handler calls approve first, then finds the charge
 * account, works out what is charged and credited, and passes the order to enter, whose result
 * becomes the receipt. The two ways to another bank share otherBank, which adds the fee. Amounts
 * are whole cents and rates whole thousandths. Refusals are thrown while the terms are worked out,
 * before enter records anything.
 */
import { accountNumbered, digits } from '../rules/accounts.ts';
import { approve } from '../rules/approval.ts';
import type { Area, Call } from '../rules/call.ts';
import { companyRate, convert, quote, RATE_EXPIRED, redeem, sides, type Quote } from '../rules/exchange.ts';
import { keepFrequent } from '../rules/frequents.ts';
import { fromCents, toCents, type CurrencyCode, type Money } from '../rules/money.ts';
import { abroadNumber, operationsOf, ownProduct, receipt, signersFor, type Operation } from '../rules/operations.ts';
import { type Order } from '../rules/order.ts';
import type { Product } from '../rules/records.ts';
import { refuse } from '../rules/refusal.ts';
import { arbitrationOf } from '../rules/seed/exchange.ts';
import type { Target, WayAbroad } from '../rules/seed/frequents.ts';
import { holderOf } from '../rules/seed/recipients.ts';
import { useTicket } from '../rules/tickets.ts';
import { abroadFee, BCR_FEES, clearingFee } from '../rules/transfer-fees.ts';

const MINUTE_MS = 60_000;
const HOUR_MS = 60 * MINUTE_MS;

/**
 * One shape serves several requests, and each handler reads just its own part of destination:
 * idProduct for own accounts, accountNumber for third parties, cci for other banks. A request may
 * lack the other two, so don't read them in shared code.
 */
interface Save {
  readonly chargeProduct: { readonly idProduct: string };
  readonly destination: { readonly idProduct: string; readonly accountNumber: string; readonly cci: string };
  readonly transaction: {
    readonly amount: string | number;
    readonly currency: CurrencyCode;
    readonly ticketExchangeRate?: string | null;
    readonly frequentOperation?: { readonly name?: string } | null;
  };
  readonly details: {
    readonly description?: string;
    readonly useCVD?: boolean;
    readonly reserveId?: string;
    readonly movementType?: 'O' | 'B';
  };
}

/**
 * The charged cents are in the currency of the charge account, the credited cents in that of the
 * receiving side. No exchange means that nothing was converted. Callers split credited off,
 * because in an order it belongs inside credit.
 */
type Terms = Pick<Order, 'charged' | 'exchange'> & { readonly credited: number };

const typedOf = ({ transaction }: Save): Money => ({
  cents: toCents(transaction.amount),
  currency: transaction.currency,
});

/**
 * Both sums come from the offer, and the charge account decides which side is paid. With sides of
 * PEN 37120 and USD 10000, a soles account is charged 37120 and the target gets 10000; a dollar
 * account has it the other way round. The target must therefore hold the other currency.
 */
const quoted = (offered: Quote, charge: Product): Terms => {
  const { PEN, USD } = sides(offered);
  const [charged, credited] = charge.currency.code === 'PEN' ? [PEN, USD] : [USD, PEN];
  return { charged, credited, exchange: { side: offered.side, rate: offered.rate } };
};

/** The amounts that leave one account and arrive at the other. An exchange uses today's rate or a ticket's. */
function terms({ world }: Call, body: Save, charge: Product, arrives: CurrencyCode): Terms {
  const typed = typedOf(body);
  // Written as a negated comparison so that NaN is refused too; a test for zero or less would let
  // it through.
  if (!(typed.cents > 0)) throw refuse('Amount.invalid');
  const { code } = charge.currency;
  // All three currencies must agree to skip the exchange. Dollars typed for a transfer between two
  // soles accounts still need a rate, and then both sums are converted: USD 100.00 at 3712 gives
  // 37120 charged and 37120 credited.
  if (code === arrives && code === typed.currency) return { charged: typed.cents, credited: typed.cents };
  // An empty ticket counts as no ticket, just like null.
  const ticket = body.transaction.ticketExchangeRate || undefined;
  const { side, rate } = quote(world, { companyId: charge.companyId, paid: code, typed, ticket });
  const amountIn = (currency: CurrencyCode) => convert(typed, currency === 'PEN' ? 'PEN' : 'USD', rate).cents;
  return { charged: amountIn(code), credited: amountIn(arrives), exchange: { side, rate } };
}

function ownTerms(call: Call, body: Save, charge: Product, target: Product): Terms {
  const { useCVD, reserveId } = body.details;
  const typed = typedOf(body);
  // The number of signers depends on the amount, so the typed amount goes into the question.
  const isAlone = signersFor(call.ledger, call.person, charge.companyId, [typed]).length === 1;
  // When more signatures are needed, only the last signer reserves a rate.
  if (!useCVD || !isAlone) return terms(call, body, charge, target.currency.code);
  // A reserved rate that cannot be redeemed ends the request. Falling back to today's rate would
  // charge a sum that the user did not accept.
  const held = redeem(call.world, charge.companyId, reserveId, typed);
  if (!held) throw refuse('authorization.cvd.reserve.001', RATE_EXPIRED);
  return quoted(held, charge);
}

/** Other currencies go abroad by way of dollars. A ticket may have a better rate for that. */
function inDollars(body: Save): Save {
  const { cents, currency } = typedOf(body);
  // Without a rate for this currency and ticket the body goes on unchanged, which is also how an
  // amount that needs no such step passes through.
  const rate = arbitrationOf(currency, body.transaction.ticketExchangeRate ?? '');
  if (!rate) return body;
  // Builds a copy, because the caller still needs the typed amount and currency for the fee and
  // the record. With a rate of 1.1, EUR 100.00 becomes 11000 cents, so USD 110.00.
  return {
    ...body,
    transaction: { ...body.transaction, amount: fromCents(Math.round(cents * rate)), currency: 'USD' },
  };
}

/** Without these data the money would not arrive. */
function checkComplete({ destination: { iban, bank, intermediaryBank }, details: { beneficiary } }: WayAbroad): void {
  // The intermediary bank is optional, but once it is present its name, code and country are
  // needed as well. That makes five values to check with one bank and eight with two.
  const banks = [bank, intermediaryBank].filter((each) => each !== undefined);
  const needed = [iban, beneficiary.name, ...banks.flatMap(({ name, code, countryCode }) => [name, code, countryCode])];
  // Boolean also rejects empty strings, so a field that was sent but left blank counts as missing.
  if (!needed.every(Boolean)) throw refuse('Abroad.incomplete');
}

/**
 * The last step of each save. The stored amount is the one typed, not the converted one; the
 * charged sum comes with the order. The duplicate check compares a new request with both, so
 * neither may be dropped.
 */
function enter(call: Call, body: Save, order: Omit<Order, 'amount' | 'description'>, target?: Target) {
  const operation = operationsOf(call.world).enter(call.person, {
    ...order,
    amount: typedOf(body),
    description: body.details.description,
    ticket: body.transaction.ticketExchangeRate ?? undefined,
  });
  const { ticketExchangeRate, frequentOperation } = body.transaction;
  // The ticket is used up after the operation is entered. If entering throws, the ticket is still
  // there for another try.
  if (ticketExchangeRate) useTicket(call.world, ticketExchangeRate);
  // A frequent operation is kept only with a name that isn't empty and a target. The money
  // exchange passes no target, so it leaves none behind.
  if (frequentOperation?.name && target) {
    keepFrequent(call.world, { ...target, name: frequentOperation.name, charge: order.charge });
  }
  return operation;
}

/** To an account at another bank, either way. */
function otherBank(call: Call, way: Pick<Order, 'kind' | 'way' | 'details'> & { readonly fee: number }): Operation {
  const body = call.body<Save>();
  const charge = ownProduct(call, body.chargeProduct.idProduct);
  // The fee is in cents of the typed currency, while commission is in the currency of the charge
  // account. It is taken out here so that it doesn't reach the order unconverted.
  const { fee, ...order } = way;
  const account = digits(body.destination.cci);
  const { name, document } = holderOf(account);
  // The money arrives in the currency that was typed. The credited sum is dropped, as there is no
  // product in this bank to credit.
  const { credited, ...money } = terms(call, body, charge, body.transaction.currency);
  const { cents, currency } = typedOf(body);
  // The commission is what remains after the charged amount is taken from the converted sum. At
  // 3712, S/ 2,504.72 is 67476 cents and the sum with a fee of S/ 3.50 is 67571, so the commission
  // is 95, though the fee alone would round to 94. Without an exchange the fallback of 1000 stands
  // for a rate of one.
  const ownCurrency = charge.currency.code === 'PEN' ? 'PEN' : 'USD';
  // The user has read the sum before, so it is converted and rounded as one amount.
  const sum = convert({ cents: cents + fee, currency }, ownCurrency, money.exchange?.rate ?? 1000);
  return enter(
    call,
    body,
    {
      ...order,
      ...money,
      charge,
      commission: sum.cents - money.charged,
      recipient: { name, document, account },
    },
    { kind: 'third', account },
  );
}

/** Requests that send money. Their signature is checked before. */
export const transferSaves: Area = {
  'POST /transfer/api/authorization/transfer/own/save': (call) => {
    approve(call, 'password');
    const body = call.body<Save>();
    const charge = ownProduct(call, body.chargeProduct.idProduct);
    const target = ownProduct(call, body.destination.idProduct);
    const { credited, ...money } = ownTerms(call, body, charge, target);
    const credit = { product: target, cents: credited };
    // hasFixedRate is false whenever useCVD is set, even if ownTerms took the rate from terms
    // because more people must sign.
    const order = { kind: 'TRANSFER_OWN', charge, credit, hasFixedRate: !body.details.useCVD, ...money } as const;
    return receipt(enter(call, body, order, { kind: 'own', target }));
  },

  'POST /transfer/api/authorization/transfer/third/save': (call) => {
    approve(call, 'password and token');
    const body = call.body<Save>();
    const charge = ownProduct(call, body.chargeProduct.idProduct);
    const account = accountNumbered(call.ledger, body.destination.accountNumber);
    if (!account) throw refuse('Beneficiary.0153');
    // An account can be known without a product behind it. The order then has a recipient but no
    // credit.
    const { name, document, number, product } = account;
    const { credited, ...money } = terms(call, body, charge, account.currency);
    const order = {
      kind: 'TRANSFER_THIRD',
      charge,
      recipient: { name, document, account: number },
      credit: product && { product, cents: credited },
      ...money,
    } as const;
    return receipt(enter(call, body, order, { kind: 'third', account: number }));
  },

  'POST /transfer/api/authorization/transfer/cce/new/save': (call) => {
    approve(call, 'password and token');
    const body = call.body<Save>();
    const { movementType } = body.details;
    // Only 'B' is deferred; any other value, or none, is sent as immediate. The fee, the first
    // state and the duration all follow from this one flag: one minute for an immediate transfer,
    // two hours for a deferred one.
    const isDeferred = movementType === 'B';
    const { clearingHouse, own, total } = clearingFee(typedOf(body), !isDeferred);
    const operation = otherBank(call, {
      kind: 'TRANSFER_CCE_NEW',
      fee: total,
      way: isDeferred ? { state: 'ON_PROCESS', takes: 2 * HOUR_MS } : { state: 'TO_PROCESS', takes: MINUTE_MS },
      details: {
        intermediary: { code: 'CCE', name: 'Cámara de Compensación Electrónica' },
        movementType,
        commissionCCE: clearingHouse / 100,
        commissionQNO: own / 100,
      },
    });
    return receipt(operation);
  },

  'POST /transfer/api/authorization/transfer/bcr/save': (call) => {
    approve(call, 'password and token');
    const { currency } = call.body<Save>().transaction;
    const operation = otherBank(call, {
      kind: 'TRANSFER_BCR',
      fee: BCR_FEES[currency === 'PEN' ? 'PEN' : 'USD'],
      way: { state: 'TO_PROCESS', takes: HOUR_MS },
      details: { intermediary: { code: 'BCR', name: 'Banco Central de Reserva' } },
    });
    return receipt(operation);
  },

  'POST /transfer/api/authorization/transfer/abroad/save': (call) => {
    approve(call, 'password and token');
    const body = call.body<Save & WayAbroad>();
    const { destination, details } = body;
    const charge = ownProduct(call, body.chargeProduct.idProduct);
    // Runs before any rate is asked for, so an incomplete request leaves no trace.
    checkComplete(body);
    // Only the terms see the amount in dollars. The fee below and enter get the original body, so
    // the operation keeps the currency that the user typed.
    const { credited, ...money } = terms(call, inDollars(body), charge, 'USD');
    const { sale } = companyRate(call.world, charge.companyId);
    const order = {
      kind: 'TRANSFER_ABROAD',
      charge,
      ...money,
      commission: abroadFee(typedOf(body), charge.currency.code, sale),
      recipient: { name: details.beneficiary.name, document: '', account: destination.iban },
      way: { state: 'TO_PROCESS', takes: 24 * HOUR_MS },
      abroad: { destination, details },
    } as const;
    const operation = enter(call, body, order, { kind: 'abroad', save: { destination, details } });
    return { ...receipt(operation), identifier: abroadNumber(operation) };
  },

  'POST /transfer/api/authorization/transfer/money-exchange/save': (call) => {
    approve(call, 'password');
    const body = call.body<Save>();
    const charge = ownProduct(call, body.chargeProduct.idProduct);
    const target = ownProduct(call, body.destination.idProduct);
    // Unlike an own transfer, an exchange has no other source for its rate: without a valid
    // reservation it is refused.
    const held = redeem(call.world, charge.companyId, body.details.reserveId, typedOf(body));
    if (!held) throw refuse('MoneyExchange.006', RATE_EXPIRED);
    const { credited, ...money } = quoted(held, charge);
    const credit = { product: target, cents: credited };
    return receipt(enter(call, body, { kind: 'MONEY_EXCHANGE', charge, credit, ...money }));
  },
};
