import { randomUUID } from 'node:crypto';
import type { CurrencyCode, Money } from './money.ts';
import type { Person } from './records.ts';
import { refuse } from './refusal.ts';
import {
  ARBITRATION,
  EXCHANGE_AT_WORK,
  EXCHANGES_USED_UP,
  GENERAL_RATE,
  TICKETS,
  USED_TICKETS,
} from './seed/exchange.ts';
import { keptInWorld, type World } from './world.ts';

/** The bank sells dollars, or it buys them. */
type Side = 'sale' | 'purchase';

/** How much better a preferential rate is, in thousandths of a sol. */
const TICKET_GAIN = 15;
const RESERVED_FOR = 300_000;
/** Cents of a dollar. */
const LEAST = 100;
const MOST = 100_000_000;

export interface Quote {
  readonly side: Side;
  /** Thousandths of a sol for one dollar. */
  readonly rate: number;
  /** The amount that was typed, moved to the bank's limits when it lay outside. */
  readonly requested: Money;
  /** The same money in the other currency. */
  readonly total: Money;
  readonly adjustment: 'LIMIT_MIN' | 'LIMIT_MAX' | 'NONE';
  readonly betterAny: boolean;
}

export interface QuoteRequest {
  readonly companyId: string;
  /** What the company pays with; it gets the other one. */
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

const stateOf = keptInWorld(() => ({
  reservations: new Map<string, Reservation>(),
  usedTickets: new Set(USED_TICKETS),
}));

const thousandths = (rate: string): number => Math.round(Number(rate) * 1000);

/** Into soles or dollars. Any third currency goes through dollars. */
export function convert({ cents, currency }: Money, to: 'PEN' | 'USD', rate: number): Money {
  if (currency === to) return { cents, currency };
  const arbitration = ARBITRATION[currency];
  if (arbitration) return convert({ cents: Math.round(cents * Number(arbitration)), currency: 'USD' }, to, rate);
  return { cents: Math.round(to === 'PEN' ? (cents * rate) / 1000 : (cents * 1000) / rate), currency: to };
}

/** What an amount is worth in cents of a sol, to compare it with a company's limits. */
export const inSoles = (money: Money): number => convert(money, 'PEN', thousandths(GENERAL_RATE.sale)).cents;

export function companyRate(world: World, companyId: string) {
  const rate = world.ledger.companies.find(({ id }) => id === companyId)?.rate;
  if (!rate) throw refuse('ExchangeRate.unavailable', {}, 503);
  const moved = (value: string): number => thousandths(value) + world.dollarMoves;
  return { purchase: moved(rate.purchase), sale: moved(rate.sale), betterAny: rate.betterAny };
}

export function quote(world: World, { companyId, paid, typed, ticket }: QuoteRequest): Quote {
  if (!(typed.cents > 0)) throw refuse('Amount.invalid');
  const side = paid === 'PEN' ? 'sale' : 'purchase';
  const { [side]: usual, betterAny } = companyRate(world, companyId);
  if (ticket) checkTicket(world, ticket);
  const gain = ticket ? TICKET_GAIN : 0;
  const rate = usual + (side === 'sale' ? -gain : gain);

  const dollars = convert(typed, 'USD', rate).cents;
  const limit = dollars < LEAST ? LEAST : dollars > MOST ? MOST : undefined;
  const own = typed.currency === 'PEN' ? 'PEN' : 'USD';
  const requested = limit ? convert({ cents: limit, currency: 'USD' }, own, rate) : typed;
  const total = convert(requested, typed.currency === 'PEN' ? 'USD' : 'PEN', rate);
  const adjustment = limit === undefined ? 'NONE' : limit === LEAST ? 'LIMIT_MIN' : 'LIMIT_MAX';
  return { side, rate, requested, total, adjustment, betterAny: betterAny || gain > 0 };
}

/** Both sides of an exchange, by currency. */
export function sides({ requested, total }: Quote): Readonly<Record<'PEN' | 'USD', number>> {
  const [soles, dollars] = requested.currency === 'PEN' ? [requested, total] : [total, requested];
  return { PEN: soles.cents, USD: dollars.cents };
}

/** Holds a rate for five minutes. A company has one reserved rate at a time, whoever asked for it. */
export function reserve(world: World, person: Person, companyId: string, offered: Quote) {
  const { reservations } = stateOf(world);
  const held = reservations.get(companyId);
  const isHeldByAnother = held && held.until > world.now() && held.person !== person;
  if (isHeldByAnother || companyId === EXCHANGE_AT_WORK) {
    throw refuse('MoneyExchange.003', {
      shortMessage: 'Hay un cambio de moneda en curso',
      message: 'Otro usuario de tu empresa está realizando un cambio de moneda. Inténtalo nuevamente en 5 minutos.',
    });
  }
  if (companyId === EXCHANGES_USED_UP) throw refuse('MoneyExchange.005');
  const reservation = { id: randomUUID(), person, quote: offered, until: world.now() + RESERVED_FOR };
  reservations.set(companyId, reservation);
  // With its zone, since the phone counts from it on its own clock.
  return { reserveId: reservation.id, timestampReserve: new Date(world.now()).toISOString() };
}

export const unlock = (world: World, companyId: string): boolean => stateOf(world).reservations.delete(companyId);

/** Texts of a refusal for a rate that is no longer held. */
export const RATE_EXPIRED = {
  shortMessage: 'El tipo de cambio expiró',
  message: 'Vuelve a cotizar para continuar con tu operación.',
};

/** The reserved rate for exactly this amount, which is thereby used; undefined when there is none any more. */
export function redeem(world: World, companyId: string, reserveId: unknown, typed: Money): Quote | undefined {
  const { reservations } = stateOf(world);
  const held = reservations.get(companyId);
  if (!held || held.id !== reserveId || held.until <= world.now()) return undefined;
  const isSame = [held.quote.requested, held.quote.total].some(
    ({ cents, currency }) => cents === typed.cents && currency === typed.currency,
  );
  if (!isSame) return undefined;
  reservations.delete(companyId);
  return held.quote;
}

export function checkTicket(world: World, ticket: string): void {
  if (!TICKETS.includes(ticket)) {
    throw refuse('Ticket.unknown', {
      shortMessage: 'Datos incorrectos',
      message: 'El número de ticket ingresado no existe.',
    });
  }
  if (stateOf(world).usedTickets.has(ticket)) {
    throw refuse('Ticket.V.1902', {
      shortMessage: 'Datos incorrectos',
      message: 'El número de ticket ingresado ya fue utilizado.',
    });
  }
}

export const useTicket = (world: World, ticket: string): unknown => stateOf(world).usedTickets.add(ticket);
