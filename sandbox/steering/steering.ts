import { Hono, type Context } from 'hono';
import { getCookie } from 'hono/cookie';
import type { PersonTokens } from '../rules/records.ts';
import { resetWorld, WORLD_COOKIE, worldNamed, type Fault, type Outcome, type World } from '../rules/world.ts';

/** What a test can change. */
export interface Orders {
  /** New balances, by account number with hyphens. */
  readonly balances?: Readonly<Record<string, number>>;
  /** Moves the bank's clock forward. */
  readonly secondsLater?: number;
  /** How long new session tokens are valid, in seconds. */
  readonly tokenLife?: number;
  /** Whether the bank recognises the next selfies. */
  readonly knowsFaces?: boolean;
  /** Whether credits can be paid now. */
  readonly creditHours?: boolean;
  /** The state in which the next request stays. Empty: it continues normally. */
  readonly nextOutcome?: Outcome | '';
  /** Change of all dollar rates, in thousandths of a sol. */
  readonly dollarMoves?: number;
  /** State of a person's tokens, by the number for signing in. */
  readonly tokens?: Readonly<Record<string, Partial<PersonTokens>>>;
  readonly fault?: Fault;
}

function follow(
  world: World,
  {
    balances = {},
    secondsLater = 0,
    tokenLife,
    knowsFaces,
    creditHours,
    nextOutcome,
    dollarMoves,
    tokens = {},
    fault,
  }: Orders,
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
  if (nextOutcome !== undefined) world.nextOutcome = nextOutcome || undefined;
  world.dollarMoves = dollarMoves ?? world.dollarMoves;
  if (fault) world.faults.push(fault);
}

const isLocal = (address: string): boolean =>
  URL.canParse(address) && ['127.0.0.1', 'localhost', '[::1]'].includes(new URL(address).hostname);

/** Lets tests and the phone page control the bank. It also shows received requests, including passwords. */
export function createSteering(): Hono {
  const steering = new Hono();
  const name = (context: Context): string | undefined => getCookie(context, WORLD_COOKIE);
  // Other web pages can also send requests to this machine, even with a host name of their own.
  steering.use(async (context, next) => {
    const { url } = context.req;
    if (isLocal(url) && isLocal(context.req.header('origin') ?? url)) return next();
    return context.text('Only for pages of this machine', 403);
  });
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
