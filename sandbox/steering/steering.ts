import { Hono, type Context } from 'hono';
import { getCookie } from 'hono/cookie';
import type { PersonTokens } from '../rules/records.ts';
import { resetWorld, WORLD_COOKIE, worldNamed, type Fault, type World } from '../rules/world.ts';

/** What a test can turn, by name. */
export interface Orders {
  /** Accounts by the number that people read, with their new balance. */
  readonly balances?: Readonly<Record<string, number>>;
  /** Moves the bank's clock forward. */
  readonly secondsLater?: number;
  /** Life of the next tokens, in seconds. */
  readonly tokenLife?: number;
  /** Whether the bank recognises the next selfies. */
  readonly knowsFaces?: boolean;
  /** Whether credits can be paid at this hour. */
  readonly creditHours?: boolean;
  /** Thousandths of a sol by which every dollar rate has moved since the bank opened. */
  readonly dollarMoves?: number;
  /** State of the tokens of the people who sign in with a number. */
  readonly tokens?: Readonly<Record<string, Partial<PersonTokens>>>;
  readonly fault?: Fault;
}

function follow(
  world: World,
  { balances = {}, secondsLater = 0, tokenLife, knowsFaces, creditHours, dollarMoves, tokens = {}, fault }: Orders,
): void {
  for (const [identifier, amount] of Object.entries(balances)) {
    const product = world.ledger.products.find((known) => known.identifier === identifier);
    if (!product) throw new Error(`No account ${identifier}`);
    product.cents = Math.round(amount * 100);
  }
  for (const [number, state] of Object.entries(tokens)) {
    const people = world.ledger.people.filter(({ signIn }) => signIn.number === number);
    if (!people.length) throw new Error(`Nobody signs in with ${number}`);
    for (const person of people) Object.assign(person, state);
  }
  world.clockAhead += secondsLater * 1000;
  world.sessions.tokenLife = tokenLife ?? world.sessions.tokenLife;
  world.knowsFaces = knowsFaces ?? world.knowsFaces;
  world.creditHours = creditHours ?? world.creditHours;
  world.dollarMoves = dollarMoves ?? world.dollarMoves;
  if (fault) world.faults.push(fault);
}

/** Tests and the phone page turn the bank's screws here. Requests are shown whole, secrets included, and only here. */
export function createSteering(): Hono {
  const steering = new Hono();
  const name = (context: Context): string | undefined => getCookie(context, WORLD_COOKIE);
  steering.post('/reset', (context) => {
    resetWorld(name(context));
    return context.body(null, 204);
  });
  steering.post('/orders', async (context) => {
    follow(worldNamed(name(context)), await context.req.json<Orders>());
    return context.body(null, 204);
  });
  steering.get('/received', (context) => context.json(worldNamed(name(context)).received));
  steering.onError((failure, context) => context.text(failure.message, 400));
  return steering;
}
