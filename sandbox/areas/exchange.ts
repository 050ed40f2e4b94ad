import type { Area, Call } from '../rules/call.ts';
import { companyRate, quote, reserve, sides, unlock, type Quote, type QuoteRequest } from '../rules/exchange.ts';
import { CURRENCIES, fromCents, toCents, type CurrencyCode, type Money } from '../rules/money.ts';
import { ownProduct } from '../rules/operations.ts';
import { refuse } from '../rules/refusal.ts';
import { arbitrationOf, GENERAL_RATE, WITHOUT_TICKETS } from '../rules/seed/exchange.ts';
import { afterCheck } from '../rules/tickets.ts';

/** Exchange between the accounts of a transfer. */
interface TransferQuote {
  readonly productChargeId: string;
  readonly destinationCurrency: CurrencyCode;
  readonly transactionAmount: string | number;
  readonly transactionCurrency: CurrencyCode;
  /** "CMX" for transfers abroad. */
  readonly transactionType: string;
  /** Whether the answer must say if the company has a better rate than others. */
  readonly checkIsBetter?: boolean;
}

interface Comparison {
  readonly previousExchangeRateType: 'sale' | 'purchase';
  readonly previousExchangeRate: { readonly currencyValue: string | number };
  readonly exchangeRateRequest: TransferQuote;
}

interface Side {
  readonly amount: string | number;
  readonly currency: CurrencyCode;
}

/** From the bank's point of view: the company gets `delivered` and pays `received`. */
interface Exchange {
  readonly delivered: Side;
  readonly received: Side;
  readonly companyId: string;
}

const soles = (rate: number | string) => ({ currencyCode: 'PEN', currencySymbol: 'S/', currencyValue: rate });
const money = ({ cents, currency }: Money) => ({
  currencyCode: currency,
  currencySymbol: CURRENCIES[currency].symbol,
  currencyValue: fromCents(cents),
});

const transferQuote = ({ side, rate, requested, total, adjustment, betterAny }: Quote) => ({
  [side]: soles(rate / 1000),
  requested: money(requested),
  total: money(total),
  adjustment,
  betterAny,
  hasTicket: false,
});

function askTransfer(call: Call, asked: TransferQuote): Quote {
  const { companyId, currency } = ownProduct(call, asked.productChargeId);
  const typed = { cents: toCents(asked.transactionAmount), currency: asked.transactionCurrency };
  return quote(call.world, { companyId, paid: currency.code, typed });
}

function exchangeRequest({ person, body }: Call): QuoteRequest {
  const { delivered, received, companyId } = body<Exchange>();
  if (!person.companyIds.includes(companyId)) throw refuse('Company.unknown', {}, 403);
  const typed = toCents(delivered.amount) > 0 ? delivered : received;
  return { companyId, paid: received.currency, typed: { cents: toCents(typed.amount), currency: typed.currency } };
}

function exchangeQuote(offered: Quote) {
  const { PEN, USD } = sides(offered);
  const both = [
    { amount: fromCents(USD), currency: 'USD' },
    { amount: fromCents(PEN), currency: 'PEN' },
  ];
  const isSale = offered.side === 'sale';
  const [delivered, received] = isSale ? both : both.reverse();
  return {
    delivered,
    received,
    operationType: isSale ? 'SALE' : 'BUY',
    exchangeRate: offered.rate / 1000,
    adjustment: offered.adjustment,
  };
}

/** Exchange rates, and the rates that a company can reserve for five minutes. */
export const exchange: Area = {
  'POST /user/api/exchange-rate': (call) => {
    const asked = call.body<TransferQuote>();
    if (asked.transactionType !== 'CMX') {
      const { betterAny, ...offered } = transferQuote(askTransfer(call, asked));
      return { ...offered, ...(asked.checkIsBetter && { betterAny }) };
    }
    const { companyId, currency } = ownProduct(call, asked.productChargeId);
    return {
      ...(currency.code === 'PEN' && { sale: soles(companyRate(call.world, companyId).sale / 1000) }),
      arbitrationSale: {
        currencyCode: 'USD',
        currencySymbol: '$',
        currencyValue: arbitrationOf(asked.transactionCurrency),
      },
      hasTicket: true,
    };
  },

  'POST /user/api/exchange-rate/USD': () => ({
    rates: [{ purchase: Number(GENERAL_RATE.purchase), sale: Number(GENERAL_RATE.sale) }],
  }),

  'POST /user/api/exchange-rate/company': ({ world, person, body }) => {
    const { companyID } = body<{ companyID: string }>();
    if (!person.companyIds.includes(companyID)) throw refuse('Company.unknown', {}, 403);
    const { purchase, sale, betterAny } = companyRate(world, companyID);
    const text = (rate: number) => soles((rate / 1000).toFixed(3));
    return { purchase: text(purchase), sale: text(sale), betterAny, hasTicket: companyID !== WITHOUT_TICKETS };
  },

  'POST /user/api/exchange-rate/special/{ticket}': (call) => {
    const ticket = call.param('ticket');
    const { companyID, productChargeId, originCurrency, ...asked } = call.body<
      Partial<TransferQuote> & { readonly companyID?: string; readonly originCurrency?: CurrencyCode }
    >();
    const charge = productChargeId ? ownProduct(call, productChargeId) : undefined;
    const { rate } = quote(call.world, {
      companyId: charge?.companyId ?? companyID ?? '',
      paid: originCurrency ?? charge?.currency.code ?? 'PEN',
      typed: { cents: toCents(asked.transactionAmount), currency: asked.transactionCurrency ?? 'PEN' },
      ticket,
    });
    afterCheck(call.world, ticket);
    const arbitrationRate = arbitrationOf(asked.transactionCurrency ?? '', ticket);
    // An account in dollars pays no soles.
    const isAbroad = charge?.currency.code === 'USD' && arbitrationRate;
    return { ...(!isAbroad && { currencyValue: rate / 1000 }), ...(arbitrationRate && { arbitrationRate }) };
  },

  'POST /transfer/api/transfer/own/cvd/exchange-rate': (call) => transferQuote(askTransfer(call, call.body())),

  'POST /transfer/api/transfer/own/cvd/reserve': (call) => {
    const offered = askTransfer(call, call.body());
    const { companyId } = ownProduct(call, call.body<TransferQuote>().productChargeId);
    return { ...transferQuote(offered), ...reserve(call.world, call.person, companyId, offered) };
  },

  'POST /transfer/api/transfer/own/cvd/compare': (call) => {
    const { previousExchangeRate, previousExchangeRateType, exchangeRateRequest } = call.body<Comparison>();
    const offered = askTransfer(call, exchangeRateRequest);
    const change = offered.rate - Math.round(Number(previousExchangeRate.currencyValue) * 1000);
    const isBetter = previousExchangeRateType === 'sale' ? change < 0 : change > 0;
    return { result: change === 0 ? 'SAME' : isBetter ? 'BETTER' : 'WORST', exchangeRate: transferQuote(offered) };
  },

  'POST /transfer/api/transfer/own/calculate': (call) => exchangeQuote(quote(call.world, exchangeRequest(call))),

  'POST /transfer/api/transfer/own/reserve': (call) => {
    const request = exchangeRequest(call);
    const offered = quote(call.world, request);
    return { ...exchangeQuote(offered), ...reserve(call.world, call.person, request.companyId, offered) };
  },

  'POST /transfer/api/transfer/own/unlock-reserve': ({ world, person, body }) => {
    unlock(world, person, body<{ companyId: string }>().companyId);
    return null;
  },
};
