import { bankDay, noonOf } from './bank-time.ts';
import { fromCents, total } from './money.ts';
import { operationsOf } from './operations.ts';
import type { Movement, Product } from './records.ts';
import { RARE_PAST, USUAL_MOVEMENTS } from './seed/movements.ts';
import { keptInWorld, type World } from './world.ts';

const DAY_MS = 86_400_000;
const PAST_DAYS = 370;
/** Days until a movement is completed. The movements use these values in turn. */
const TAKES = [0, 0, 1, 0, 2];

/** When the bank was started, and the movements of each account in the year before. */
const pastOf = keptInWorld((world) => ({ openedAt: world.now(), accounts: new Map<Product, readonly Movement[]>() }));

/** Makes a year of movements, backwards from today's balance. The balance is never negative. */
function pastYear(world: World, product: Product): readonly Movement[] {
  const { openedAt, accounts } = pastOf(world);
  const known = accounts.get(product);
  if (known) return known;
  const seed = Number(product.identifier.slice(-4));
  const recent = world.ledger.movements.filter((movement) => movement.product === product && movement.at >= openedAt);
  let balance = Math.max(0, (product.cents ?? 0) - total(recent, ({ cents }) => cents));
  const movements: Movement[] = [];
  for (let daysAgo = 0.2, index = seed; daysAgo < PAST_DAYS; daysAgo += 1 + ((index * 7) % 5), index += 3) {
    const [title, description, usual] = USUAL_MOVEMENTS[index % USUAL_MOVEMENTS.length] ?? ['', '', 0];
    const cents = usual > balance ? -usual : usual;
    balance -= cents;
    const at = openedAt - daysAgo * DAY_MS;
    movements.push({
      product,
      cents,
      at,
      processedAt: Math.min(openedAt, at + (TAKES[index % TAKES.length] ?? 0) * DAY_MS),
      title: cents === usual ? title : 'Pago a proveedor',
      description,
      operationNumber: String(300_000 + ((index * 7919) % 600_000)),
      channel: cents < 0 ? 'App Empresas' : 'Agencia',
    });
  }
  const past = product.identifier === RARE_PAST.identifier ? withRareOnes(movements, product, openedAt) : movements;
  accounts.set(product, past);
  return past;
}

function withRareOnes(movements: readonly Movement[], product: Product, openedAt: number): Movement[] {
  const emptyMonth = bankDay(noonOf(openedAt, RARE_PAST.emptyMonth, 1)).slice(0, 7);
  const rare = RARE_PAST.movements.map(({ monthsAgo, day, ...movement }) => {
    const at = noonOf(openedAt, monthsAgo, day);
    const days = 'processedAfter' in movement ? movement.processedAfter : 0;
    return { ...movement, product, at, processedAt: at + days * DAY_MS, channel: 'Agencia' };
  });
  return [...movements.filter(({ at }) => !bankDay(at).startsWith(emptyMonth)), ...rare];
}

interface Period {
  readonly startDate: string;
  readonly endDate: string;
  /** Filters by the day on which movements were entered (true or missing) or completed. */
  readonly operationDate?: boolean;
}

/** An account's movements between two days, newest first, each with the balance after it. */
export function movementsOf(world: World, product: Product, { startDate, endDate, operationDate = true }: Period) {
  // Earlier requests are already part of these movements.
  operationsOf(world);
  const all = [...pastYear(world, product), ...world.ledger.movements.filter((known) => known.product === product)];
  let balance = product.cents ?? 0;
  const listed = all
    .map((movement, index) => ({ ...movement, index }))
    .sort((a, b) => b.at - a.at || b.index - a.index)
    .map(({ at, processedAt = at, cents, title, description, operationNumber, channel }) => {
      const shown = {
        operationDate: bankDay(at),
        processDate: bankDay(processedAt),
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
    });
  const dayOf = (movement: (typeof listed)[number]) => movement[operationDate ? 'operationDate' : 'processDate'];
  return listed
    .filter((movement) => dayOf(movement) >= startDate && dayOf(movement) <= endDate)
    .sort((a, b) => dayOf(b).localeCompare(dayOf(a)));
}
