import { randomUUID } from 'node:crypto';
import type { CurrencyCode, Money } from './money.ts';
import type { Person } from './records.ts';
import { refuse } from './refusal.ts';
import { ARBITRATION, EXCHANGE_AT_WORK, EXCHANGES_USED_UP, GENERAL_RATE } from './seed/exchange.ts';
import { checkTicket } from './tickets.ts';
import { keptInWorld, type World } from './world.ts';

/** Whether the bank sells or buys dollars. */
type Side = 'sale' | 'purchase';

/** Advantage of a preferential rate, in thousandths of a sol. */
const TICKET_GAIN = 15;
const RESERVED_MS = 300_000;
/** Cents of a dollar. */
const MIN_DOLLAR_CENTS = 100;
const MAX_DOLLAR_CENTS = 100_000_000;

export interface Quote {
  readonly side: Side;
  /** Thousandths of a sol for one dollar. */
  readonly rate: number;
  /** The typed amount, changed to the bank's lower or upper limit if necessary. */
  readonly requested: Money;
  /** The same amount in the other currency. */
  readonly total: Money;
  readonly adjustment: 'LIMIT_MIN' | 'LIMIT_MAX' | 'NONE';
  readonly betterAny: boolean;
}

export interface QuoteRequest {
  readonly companyId: string;
  /** The currency that the company pays. It gets the other one. */
  readonly paid: CurrencyCode;
  readonly typed: Money;
  readonly ticket?: string | undefined;
}

interface Reservation {
  readonly id: string;
  readonly person: Person;
  readonly quote: Quote;
  readonly until: number;
}

const reservationsOf = keptInWorld(() => new Map<string, Reservation>());

const thousandths = (rate: string): number => Math.round(Number(rate) * 1000);

/** Converts to soles or dollars. Other currencies are first converted to dollars. */
export function convert({ cents, currency }: Money, to: 'PEN' | 'USD', rate: number): Money {
  if (currency === to) return { cents, currency };
  const arbitration = ARBITRATION[currency];
  if (arbitration) return convert({ cents: Math.round(cents * Number(arbitration)), currency: 'USD' }, to, rate);
  return { cents: Math.round(to === 'PEN' ? (cents * rate) / 1000 : (cents * 1000) / rate), currency: to };
}

/** Converts an amount to cents of a sol, to compare it with a company's limits. */
export const inSoles = (money: Money): number => convert(money, 'PEN', thousandths(GENERAL_RATE.sale)).cents;

export function companyRate(world: World, companyId: string) {
  const rate = world.ledger.companies.find(({ id }) => id === companyId)?.rate;
  if (!rate) throw refuse('ExchangeRate.unavailable');
  const moved = (value: string): number => thousandths(value) + world.dollarMoves;
  return { purchase: moved(rate.purchase), sale: moved(rate.sale), betterAny: rate.betterAny };
}

export function quote(world: World, { companyId, paid, typed, ticket }: QuoteRequest): Quote {
  if (!(typed.cents > 0)) throw refuse('Amount.invalid');
  const side = paid === 'PEN' ? 'sale' : 'purchase';
  const { [side]: usual, betterAny } = companyRate(world, companyId);
  if (ticket) checkTicket(world, ticket, { companyId, side });
  const gain = ticket ? TICKET_GAIN : 0;
  const rate = usual + (side === 'sale' ? -gain : gain);

  const dollars = convert(typed, 'USD', rate).cents;
  const limit =
    dollars < MIN_DOLLAR_CENTS ? MIN_DOLLAR_CENTS : dollars > MAX_DOLLAR_CENTS ? MAX_DOLLAR_CENTS : undefined;
  const own = typed.currency === 'PEN' ? 'PEN' : 'USD';
  const requested = limit ? convert({ cents: limit, currency: 'USD' }, own, rate) : typed;
  const total = convert(requested, typed.currency === 'PEN' ? 'USD' : 'PEN', rate);
  const adjustment = limit === undefined ? 'NONE' : limit === MIN_DOLLAR_CENTS ? 'LIMIT_MIN' : 'LIMIT_MAX';
  return { side, rate, requested, total, adjustment, betterAny: betterAny || gain > 0 };
}

/** Both amounts of an exchange, by currency. */
export function sides({ requested, total }: Quote): Readonly<Record<'PEN' | 'USD', number>> {
  const [soles, dollars] = requested.currency === 'PEN' ? [requested, total] : [total, requested];
  return { PEN: soles.cents, USD: dollars.cents };
}

/** Reserves a rate for five minutes. A company has only one reserved rate at a time. */
export function reserve(world: World, person: Person, companyId: string, offered: Quote) {
  const reservations = reservationsOf(world);
  const held = reservations.get(companyId);
  const isHeldByAnother = held && held.until > world.now() && held.person !== person;
  if (isHeldByAnother || companyId === EXCHANGE_AT_WORK) {
    throw refuse('MoneyExchange.003', {
      shortMessage: 'Hay un cambio de moneda en curso',
      message: 'Otro usuario de tu empresa está realizando un cambio de moneda. Inténtalo nuevamente en 5 minutos.',
    });
  }
  if (companyId === EXCHANGES_USED_UP) throw refuse('MoneyExchange.005');
  const reservation = { id: randomUUID(), person, quote: offered, until: world.now() + RESERVED_MS };
  reservations.set(companyId, reservation);
  return { reserveId: reservation.id, timestampReserve: new Date(world.now()).toISOString() };
}

/** Only who holds a rate can release it. */
export function unlock(world: World, person: Person, companyId: string): void {
  const reservations = reservationsOf(world);
  if (reservations.get(companyId)?.person === person) reservations.delete(companyId);
}

/** Error for a reserved rate that has expired. */
export const RATE_EXPIRED = {
  shortMessage: 'El tipo de cambio expiró',
  message: 'Vuelve a cotizar para continuar con tu operación.',
};

/** Uses up the reserved rate for exactly this amount. Gives `undefined` when there is none. */
export function redeem(world: World, companyId: string, reserveId: unknown, typed: Money): Quote | undefined {
  const reservations = reservationsOf(world);
  const held = reservations.get(companyId);
  if (!held || held.id !== reserveId || held.until <= world.now()) return undefined;
  const isSame = [held.quote.requested, held.quote.total].some(
    ({ cents, currency }) => cents === typed.cents && currency === typed.currency,
  );
  if (!isSame) return undefined;
  reservations.delete(companyId);
  return held.quote;
}
