import { bankDay } from './bank-time.ts';
import { fromCents, total } from './money.ts';
import { operationsOf } from './operations.ts';
import type { Movement, Product } from './records.ts';
import { USUAL_MOVEMENTS } from './seed/movements.ts';
import { keptInWorld, type World } from './world.ts';

const DAY = 86_400_000;
const YEAR = 370;

/** When the bank opened, and what each account had moved in the year before. */
const pastOf = keptInWorld((world) => ({ openedAt: world.now(), accounts: new Map<Product, readonly Movement[]>() }));

/** Makes up a year, backwards from today's balance, in which no account was ever overdrawn. */
function pastYear(world: World, product: Product): readonly Movement[] {
  const { openedAt, accounts } = pastOf(world);
  const known = accounts.get(product);
  if (known) return known;
  const seed = Number(product.identifier.slice(-4));
  const recent = world.ledger.movements.filter((movement) => movement.product === product && movement.at >= openedAt);
  let balance = Math.max(0, (product.cents ?? 0) - total(recent, ({ cents }) => cents));
  const movements: Movement[] = [];
  for (let daysAgo = 0.2, index = seed; daysAgo < YEAR; daysAgo += 1 + ((index * 7) % 5), index += 3) {
    const [title, description, usual] = USUAL_MOVEMENTS[index % USUAL_MOVEMENTS.length] ?? ['', '', 0];
    const cents = usual > balance ? -usual : usual;
    balance -= cents;
    movements.push({
      product,
      cents,
      at: openedAt - daysAgo * DAY,
      title: cents === usual ? title : 'Pago a proveedor',
      description,
      operationNumber: String(300_000 + ((index * 7919) % 600_000)),
      channel: cents < 0 ? 'App Empresas' : 'Agencia',
    });
  }
  accounts.set(product, movements);
  return movements;
}

/** An account's movements between two days, newest first, each with the balance that it left behind. */
export function movementsOf(world: World, product: Product, startDate: string, endDate: string) {
  // Requests from before the bank opened are part of the past too.
  operationsOf(world);
  const all = [...pastYear(world, product), ...world.ledger.movements.filter((known) => known.product === product)];
  let balance = product.cents ?? 0;
  return all
    .map((movement, index) => ({ ...movement, index }))
    .sort((a, b) => b.at - a.at || b.index - a.index)
    .map(({ at, cents, title, description, operationNumber, channel }) => {
      const day = bankDay(at);
      const shown = {
        operationDate: day,
        processDate: day,
        operationNumber,
        title,
        description,
        channel,
        currency: { code: product.currency.code, symbol: product.currency.symbol },
        amount: fromCents(cents),
        contableBalance: fromCents(balance),
        type: cents < 0 ? 1 : 2,
      };
      balance -= cents;
      return shown;
    })
    .filter(({ operationDate }) => operationDate >= startDate && operationDate <= endDate);
}
