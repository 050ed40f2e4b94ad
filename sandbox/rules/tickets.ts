import { bankDay } from './bank-time.ts';
import { refuse } from './refusal.ts';
import { TICKETS, type Ticket } from './seed/exchange.ts';
import { keptInWorld, type World } from './world.ts';

const stateOf = keptInWorld(() => ({
  used: new Set(Object.keys(TICKETS).filter((number) => TICKETS[number]?.taken === 'before')),
  /** The day on which each ticket was assigned, so that the demo has valid ones every day. */
  assigned: new Map<string, string>(),
}));

/** A ticket is valid for one company and one direction, on the day of its assignment, and for one operation. */
export function checkTicket(world: World, number: string, { companyId, side }: Pick<Ticket, 'companyId' | 'side'>) {
  const { used, assigned } = stateOf(world);
  const ticket = TICKETS[number];
  if (ticket?.companyId !== companyId) throw refusal('Ticket.V.1900', 'no existe');
  if (used.has(number)) throw refusal('Ticket.V.1902', 'ya fue utilizado');
  if (ticket.side !== side) throw refusal('Ticket.V.1903', 'no corresponde a este tipo de operación');
  const today = bankDay(world.now());
  if (!assigned.has(number)) assigned.set(number, bankDay(world.now(), ticket.daysOld));
  if (assigned.get(number) !== today) throw refusal('Ticket.V.1901', 'ya venció');
}

const refusal = (code: string, why: string) =>
  refuse(code, { shortMessage: 'Datos incorrectos', message: `El número de ticket ingresado ${why}.` });

/** To call when the user has got the ticket's rate. */
export function afterCheck(world: World, number: string): void {
  if (TICKETS[number]?.taken === 'after the check') useTicket(world, number);
}

export const useTicket = (world: World, number: string): unknown => stateOf(world).used.add(number);
